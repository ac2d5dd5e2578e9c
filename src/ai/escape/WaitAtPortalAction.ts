import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { PortalAction } from "./PortalAction.ts";

/** Metres from the portal with a catcher near, whom it leads away from there. */
const AWAY = 12;
/** Metres from which a catcher makes it move, and metres of detour that a metre more between them is worth. */
const CAUTION = 9;
const DETOUR = 0.5;
/** Metres between two who wait. */
const ROOM = 2;

/** Waits at the portal until the gate opens, and dodges the catchers there. */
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
      return Math.min(2 * CAUTION, ...danger) - DETOUR * place.distanceTo(own);
    };
    const places = this.placesAround(near.length ? AWAY : undefined).filter((place) => !this.isTaken(place));
    const present = this.place ?? own;
    // Who has helped somebody elsewhere comes back.
    if (!places.length || present.distanceTo(this.portal) < AWAY + ROOM) places.unshift(present);
    return (this.place = places.reduce((best, place) => (value(place) > value(best) ? place : best)));
  }

  protected override style(): WalkStyle {
    return { facing: this.portal };
  }

  private isTaken(place: Vector3): boolean {
    const { hiderEntities } = this.match.gameMgr;
    const others = hiderEntities.filter((hider) => hider !== this.entity && !hider.stateSystem.isOut);
    return others.some(({ transform }) => transform.position.distanceTo(place) < ROOM);
  }

  private isNear({ transform }: GameEntity): boolean {
    return transform.position.distanceTo(this.entity.transform.position) < CAUTION;
  }
}
