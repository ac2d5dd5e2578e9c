import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { PlayerOrders } from "../play/PlayerOrders.ts";
import { HiddenPrey } from "./HiddenPrey.ts";

/** Metres from which places to hide are marked, and from which hiders can be towed. */
const MARKS = 10;
const HOOK = 3;

/** Shows the player's catcher where one can hide, who lies where, when it can tow somebody, and when it is busy. */
export class PreyWatch {
  private readonly hidden: HiddenPrey;
  private readonly deeds: PlayerOrders;
  private isBusy = false;

  constructor(
    private readonly match: Match,
    private readonly player: GameEntity,
  ) {
    this.hidden = new HiddenPrey(match);
    this.deeds = new PlayerOrders(player);
  }

  /** Looks around in each tick, from now on. */
  start(): void {
    matchTimer.frameLoop(1, this, this.look);
  }

  stop(): void {
    matchTimer.clear(this, this.look);
    this.match.gameViewMgr.showTractionBtn(false);
  }

  private look(): void {
    const { hidePoints, playerCampEntities, gameViewMgr: hud } = this.match;
    for (const hidePoint of hidePoints) hidePoint.showMarker(this.metresTo(hidePoint.checkPos) <= MARKS);
    playerCampEntities.forEach((hider, i) =>
      hud.updateFallIndicationPos(i, this.player, hider, hider.stateSystem.isFall),
    );
    this.hidden.look();
    this.tellDeeds();
    hud.showTractionBtn(playerCampEntities.some((hider) => this.canTow(hider)));
  }

  private tellDeeds(): void {
    const isBusy = this.deeds.isActing;
    if (isBusy !== this.isBusy) this.match.gameViewMgr.dimDeeds(isBusy);
    this.isBusy = isBusy;
  }

  private canTow({ stateSystem, transform }: GameEntity): boolean {
    return stateSystem.isDown && !stateSystem.isBeTreat && this.metresTo(transform.position) < HOOK;
  }

  private metresTo(place: { x: number; y: number; z: number }): number {
    return Math.sqrt(this.player.transform.position.distanceToSquared(place));
  }
}
