import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { PlayerOrders } from "../play/PlayerOrders.ts";
import { HiddenPrey } from "./HiddenPrey.ts";

/** Distance from which hide points are marked, in metres. */
const MARKER_DISTANCE = 10;
/** Distance from which a fallen hider can be towed, in metres. */
const TOWING_DISTANCE = 3;

/** Updates the screen of the player's catcher: hide points, fallen hiders and buttons. */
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

  start(): void {
    matchTimer.frameLoop(1, this, this.look);
  }

  stop(): void {
    matchTimer.clear(this, this.look);
    this.match.gameViewMgr.showTractionBtn(false);
  }

  private look(): void {
    const { hidePoints, playerCampEntities, gameViewMgr: hud } = this.match;
    for (const hidePoint of hidePoints) hidePoint.showMarker(this.metresTo(hidePoint.checkPos) <= MARKER_DISTANCE);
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

  canTow({ stateSystem, transform }: GameEntity): boolean {
    return stateSystem.isFall && !stateSystem.isBeTreat && this.metresTo(transform.position) < TOWING_DISTANCE;
  }

  private metresTo(place: { x: number; y: number; z: number }): number {
    return Math.sqrt(this.player.transform.position.distanceToSquared(place));
  }
}
