import { grantRewards } from "../account/grantRewards.ts";
import { UmengPlatform } from "../account/UmengPlatform.ts";
import { UserData } from "../account/UserData.ts";
import { debugLog } from "../core/debugLog.ts";
import { Music } from "../core/Music.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { reportError } from "../engine/base/reportError.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { HudService } from "../framework/match/HudService.ts";
import { MatchPhase } from "../framework/match/MatchPhase.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import type { PlayerService } from "../framework/match/PlayerService.ts";
import type { ScreenService } from "../framework/match/ScreenService.ts";
import type { PlayerIconInfo } from "../framework/records/PlayerIconInfo.ts";
import type { GameMode, GameModes } from "./GameMode.ts";
import { Match } from "./Match.ts";
import { notices } from "./notices.ts";
import { openNamedPlace } from "./openNamedPlace.ts";
import type { Participants } from "./Participants.ts";
import { serverClock } from "./serverClock.ts";

/** Numbers of matches that are reported. */
const MILESTONES = new Set([1, 2, 3, 4, 5, 10, 20]);

/** Called at the start of a match. `count` is its number since the page was opened. */
function trackStageEvent(count: number): void {
  if (MILESTONES.has(count)) UmengPlatform.onceTrackEvent(`stage_${count}`);
}

/** The next match's kind, map and participants, and the present or last match. */
export class GameMgr {
  /** Maps of the guided first match, and of all others. */
  static readonly guideMap = 100;
  static readonly matchMap = 105;
  static readonly instance = new GameMgr();

  mapId = GameMgr.matchMap;
  /** Set at the start of the game. */
  modes!: GameModes;
  screens: ScreenService = UIManager;
  player: PlayerService = UserData.instance;
  gameViewMgr: HudService | undefined;
  participants: Participants | undefined;
  match: Match | undefined;
  mode: GameMode | undefined;
  private pattern: PatternType = PatternType.Normal;

  /** The participants, which exist after `initRoleMsg`. */
  get cast(): Participants {
    return this.participants!;
  }

  /** The player's character in the next, present or last match. */
  get roleData(): PlayerIconInfo | undefined {
    return this.participants?.roleData;
  }

  get roleEntity(): GameEntity | undefined {
    return this.match?.roleEntity;
  }

  get curPhase(): MatchPhase {
    return this.match?.curPhase ?? MatchPhase.idle;
  }

  /** Called when the match screen has been opened. */
  init(hud?: HudService): void {
    this.gameViewMgr = hud ?? this.gameViewMgr;
    serverClock.start();
  }

  changePattern(kind: PatternType = PatternType.Normal): void {
    this.pattern = kind;
  }

  isPattern(kind: PatternType): boolean {
    return this.pattern === kind;
  }

  /** Chooses the participants of the next match. Called before it is loaded. */
  initRoleMsg(): void {
    this.clearPlayerDatas();
    this.participants = this.modes[this.pattern].chooseParticipants(this.player);
  }

  /** Starts the loaded match. Returns false if there is a match already, or if it can't be set up. */
  startGame(kind: PatternType = this.pattern): boolean {
    if (this.curPhase === MatchPhase.game) {
      debugLog("a match runs already");
      return false;
    }
    this.changePattern(kind);
    this.player.actGameTimes++;
    if (!this.player.isnoviciate) trackStageEvent(this.player.gameTimes + 1);
    this.resetData();
    try {
      this.beginMatch(kind);
    } catch (error) {
      reportError(this, error);
      this.leaveMatch();
      return false;
    }
    SoundMgr.instance.stopBGM();
    if (kind === PatternType.Guide) SoundMgr.instance.playBGM(Music.Hide);
    return true;
  }

  /** Called after the results, or when a match couldn't start. */
  leaveMatch(): void {
    this.mode?.leaveMatch();
    this.resetData();
    this.gameViewMgr?.showWorld(undefined);
  }

  /** Removes the last match, even if the player hasn't left it. */
  resetData(): void {
    this.match?.end();
    this.mode = this.match = undefined;
  }

  /**
   * Opens a place by its name in the tables. Returns false and shows a tip if that is impossible. `done` is called
   * when the place is visible, so that screens below it can be closed.
   */
  openViewByName(name: string, done?: () => void, caller?: unknown, selectRoleId?: number): boolean {
    const choose = (kind: PatternType) => {
      this.mapId = GameMgr.matchMap;
      this.changePattern(kind);
    };
    return openNamedPlace(name, { choose, done: done?.bind(caller), selectRoleId });
  }

  private beginMatch(kind: PatternType): void {
    const hud = this.gameViewMgr!;
    hud.hideAll();
    hud.setPattern(kind);
    const { mapId, screens, player } = this;
    const leave = () => this.leaveMatch();
    const match = new Match({
      kind,
      mapId,
      participants: this.cast,
      hud,
      screens,
      player,
      grant: grantRewards,
      showNotice: notices.show,
      leave,
    });
    this.match = match;
    player.gameStartTime = matchTimer.now;
    hud.showWorld(match.mapMgr.scene3d);
    this.mode = new this.modes[kind](match);
    this.mode.startGame();
  }

  private clearPlayerDatas(): void {
    const { playerDatas = [], bossDatas = [], monsterDatas = [], callRoBotDatas = [] } = this.participants ?? {};
    for (const info of [...playerDatas, ...bossDatas, ...monsterDatas, ...callRoBotDatas]) info.recover();
    this.participants = undefined;
  }
}
