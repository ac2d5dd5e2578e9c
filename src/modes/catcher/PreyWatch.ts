import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { Advice } from "./Advice.ts";
import { ButtonHints } from "./ButtonHints.ts";
import { CircleHint } from "./CircleHint.ts";
import { HiddenPrey } from "./HiddenPrey.ts";
import { HitNews } from "./HitNews.ts";
import { LurkHint } from "./LurkHint.ts";

/** Squared metres from which hiders can be towed. */
const HOOK = 9;

/** Shows the player's catcher where somebody hides, who lies where, and when it can tow somebody. */
export class PreyWatch {
  private readonly hints: readonly { look(): void }[];

  constructor(
    private readonly match: Match,
    private readonly player: GameEntity,
  ) {
    const advice = new Advice(match);
    this.hints = [
      new CircleHint(match, advice),
      new LurkHint(match, advice),
      new ButtonHints(match, advice),
      new HitNews(match),
      new HiddenPrey(match),
    ];
  }

  /** Looks around in each tick, from now on. */
  start(): void {
    matchTimer.frameLoop(1, this, this.look);
  }

  stop(): void {
    matchTimer.clear(this, this.look);
  }

  private look(): void {
    const { playerCampEntities, gameViewMgr: hud } = this.match;
    playerCampEntities.forEach((hider, i) => hud.updateFallIndicationPos(i, this.player, hider, hider.stateSystem.isFall));
    for (const hint of this.hints) hint.look();
    hud.showTractionBtn(playerCampEntities.some((hider) => this.canTow(hider)));
  }

  private canTow({ stateSystem, transform }: GameEntity): boolean {
    return stateSystem.isDown && !stateSystem.isBeTreat && this.distanceSq(transform.position) < HOOK;
  }

  private distanceSq(place: { x: number; y: number; z: number }): number {
    return this.player.transform.position.distanceToSquared(place);
  }
}
