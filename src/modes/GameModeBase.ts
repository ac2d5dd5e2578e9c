import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { MatchPhase } from "../framework/match/MatchPhase.ts";
import type { GameMode } from "../world/GameMode.ts";
import type { Match } from "../world/Match.ts";
import { PlayerControls } from "./play/PlayerControls.ts";
import { type SettledMatch, settleMatch } from "./result/settleMatch.ts";
import { summariseMatch } from "./result/summariseMatch.ts";

/** Base class of all kinds of match: the player's controls, and the end with its results. */
export abstract class GameModeBase implements GameMode {
  readonly controls: PlayerControls;
  private result: SettledMatch | undefined;

  constructor(readonly match: Match) {
    this.controls = new PlayerControls(match);
    match.listen(EventName.GO_AWAY, this, this.onGoAway);
    match.listen(EventName.GAME_END, this, this.onGameEnd);
  }

  abstract startGame(): void;

  /** Ends the match. Only the first call counts. */
  onGameEnd(won: boolean): void {
    const { match } = this;
    if (match.curPhase === MatchPhase.end) return;
    match.curPhase = MatchPhase.end;
    // Before the characters are reset, since the result depends on their states.
    this.conclude(won);
    GlobalEvents.instance.event(EventName.removeThis);
    match.items.recovery();
    for (const entity of match.allEntities) {
      entity.attrSystem.removeAllBuff();
      entity.mind.reset();
      entity.setPause(true);
    }
    match.halt();
    matchTimer.frameOnce(1, match, () => this.showResult(won));
  }

  leaveMatch(): void {
    this.match.gameViewMgr.showView(false);
  }

  /** Whether the player has won, as soon as it is decided. The results are shown later. */
  protected get outcome(): boolean | undefined {
    return this.match.roleEntity.stateSystem.isClear || undefined;
  }

  /** Creates the result at the first call, and gives the player the rewards. */
  private conclude(won: boolean): SettledMatch {
    if (this.result) return this.result;
    this.settle(won);
    this.result = settleMatch(this.match, summariseMatch(this.match, won));
    return this.result;
  }

  /** A decided match counts, even if the player closes the game before its end. */
  protected onGoAway(): void {
    if (this.outcome !== undefined) this.conclude(this.outcome);
  }

  /** Called before the result is created. */
  protected settle(_won: boolean): void {}

  private showResult(won: boolean): void {
    const { match } = this;
    const { screens, gameViewMgr } = match;
    screens.closeUIWithoutAny(ScreenTable.GameView);
    // Waits that ended in this tick may have begun something new.
    match.halt();
    this.controls.removeRockerControl();
    this.controls.removeCameraControl();
    SoundMgr.instance.stopEffects();
    gameViewMgr.hideAll();
    const result = this.conclude(won);
    GlobalEvents.instance.event(EventName.MOVESOUND_END);
    SoundMgr.instance.stopBGM();
    const closeCb = () => void screens.openUI(ScreenTable.FinishView, result);
    const catcher = match.bossMonsterEntities[0]?.roleData.cfg.id;
    screens.openUI(ScreenTable.CGView, { win: result.isWin, isBossPattern: result.isBossMode, catcher, closeCb });
  }
}
