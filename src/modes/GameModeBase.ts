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

/** What all kinds of match have in common: the player's controls, and the way to the results. */
export abstract class GameModeBase implements GameMode {
  readonly controls: PlayerControls;
  private result: SettledMatch | undefined;

  constructor(readonly match: Match) {
    this.controls = new PlayerControls(match);
    match.listen(EventName.GO_AWAY, this, this.onGoAway);
    match.listen(EventName.GAME_END, this, this.onGameEnd);
  }

  abstract startGame(): void;

  /** The first call decides who has won. */
  onGameEnd(won: boolean): void {
    const { match } = this;
    if (match.curPhase === MatchPhase.end) return;
    match.curPhase = MatchPhase.end;
    // Then everybody gets up.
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

  /** Whether the player's side has won, as soon as nothing more can happen. The results are shown seconds later. */
  protected get outcome(): boolean | undefined {
    return this.match.roleEntity.stateSystem.isClear || undefined;
  }

  /** What the match brings the player is given at the first call, and the result stays as it is then. */
  private conclude(won: boolean): SettledMatch {
    if (this.result) return this.result;
    this.settle(won);
    this.result = settleMatch(this.match, summariseMatch(this.match, won));
    return this.result;
  }

  /** Who closes the game when a match is decided has played it to the end. */
  protected onGoAway(): void {
    if (this.outcome !== undefined) this.conclude(this.outcome);
  }

  /** What a kind of match still has to settle, before its result is written. */
  protected settle(_won: boolean): void {}

  private showResult(won: boolean): void {
    const { match } = this;
    const { screens, gameViewMgr } = match;
    screens.closeUIWithoutAny(ScreenTable.GameView);
    // What woke in the same tick as the end may have begun something new.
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
