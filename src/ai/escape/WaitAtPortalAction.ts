import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { PortalAction } from "./PortalAction.ts";

/** Distance from the portal at which hiders wait while a catcher is near, in metres. */
const DODGING_DISTANCE = 12;
/** Distance at which a hider dodges a catcher, in metres. */
const CATCHER_DISTANCE = 9;
/** Metres of distance to the catchers that a metre of way costs. */
const WAY_COST = 0.5;
/** Distance between two waiting hiders, in metres. */
const HIDER_DISTANCE = 2;

/** Waits at the portal until the gate opens, and dodges catchers. */
export class WaitAtPortalAction extends PortalAction {
  protected override readonly renewal = 20;
  private place: Vector3 | undefined;

  override enter(): void {
    this.place = undefined;
  }

  protected override goal(): Vector3 {
    const own = this.entity.transform.position;
    const near = this.match.gameMgr.monsterCampEntities.filter((catcher) => !catcher.isPause && this.isNear(catcher));
    if (this.place && !near.length) return this.place;
    const value = (place: Vector3) => {
      const danger = near.map(({ transform }) => transform.position.distanceTo(place));
      return Math.min(2 * CATCHER_DISTANCE, ...danger) - WAY_COST * place.distanceTo(own);
    };
    const places = this.placesAround(near.length ? DODGING_DISTANCE : undefined).filter(
      (place) => !this.isTaken(place),
    );
    const present = this.place ?? own;
    // The hider may also stay where it is, unless it is far from the portal.
    if (!places.length || present.distanceTo(this.portal) < DODGING_DISTANCE + HIDER_DISTANCE) places.unshift(present);
    return (this.place = places.reduce((best, place) => (value(place) > value(best) ? place : best)));
  }

  protected override style(): WalkStyle {
    return { facing: this.portal };
  }

  private isTaken(place: Vector3): boolean {
    const { hiderEntities } = this.match.gameMgr;
    const others = hiderEntities.filter((hider) => hider !== this.entity && !hider.stateSystem.isOut);
    return others.some(({ transform }) => transform.position.distanceTo(place) < HIDER_DISTANCE);
  }

  private isNear({ transform }: GameEntity): boolean {
    return transform.position.distanceTo(this.entity.transform.position) < CATCHER_DISTANCE;
  }
}
