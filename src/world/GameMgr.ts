import { grantRewards } from "../account/grantRewards.ts";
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
import { trackStageEvent } from "./trackStageEvent.ts";

/** What is played next, and on which map; and the match that runs, or has just ended. */
export class GameMgr {
  /** Maps of the guided first match, and of all others. */
  static readonly guideMap = 100;
  static readonly matchMap = 105;
  static readonly instance = new GameMgr();

  mapId = GameMgr.matchMap;
  /** Handed in by who starts the game. */
  modes!: GameModes;
  screens: ScreenService = UIManager;
  player: PlayerService = UserData.instance;
  gameViewMgr: HudService | undefined;
  participants: Participants | undefined;
  match: Match | undefined;
  mode: GameMode | undefined;
  private pattern: PatternType = PatternType.Normal;

  /** `participants`, from `initRoleMsg` on. */
  get cast(): Participants {
    return this.participants!;
  }

  /** The player's own character in the coming, running or last match. */
  get roleData(): PlayerIconInfo | undefined {
    return this.participants?.roleData;
  }

  /** The one whom the player moves. */
  get roleEntity(): GameEntity | undefined {
    return this.match?.roleEntity;
  }

  get curPhase(): MatchPhase {
    return this.match?.curPhase ?? MatchPhase.idle;
  }

  /** Called whenever the match screen has been opened, with its facade. */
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

  /** Draws who takes part in the coming match. Called before it is loaded. */
  initRoleMsg(): void {
    this.clearPlayerDatas();
    this.participants = this.modes[this.pattern].chooseParticipants(this.player);
  }

  /** Called when everything is loaded. False when a match runs already, or can't be set up: then nothing is left of it. */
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

  /** After the results, or when a match couldn't begin. */
  leaveMatch(): void {
    this.mode?.leaveMatch();
    this.resetData();
    this.gameViewMgr?.showWorld(undefined);
  }

  /** Nothing is left of the last match, not even one that nobody has left. */
  resetData(): void {
    this.match?.end();
    this.mode = this.match = undefined;
  }

  /**
   * Opens what a table names as the way to something. False, with a tip, when that can't be. `done` is called when the
   * place is there: who closes what lies below it earlier shows the lobby for a moment.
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
