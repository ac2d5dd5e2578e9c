import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { floorUnder } from "../walking/floorUnder.ts";
import { stepAlong } from "../walking/stepAlong.ts";
import { pushBack } from "./pushBack.ts";

/** Metres in a tick. */
const STEP = 0.03;
/** Metres from the middle of a hide point to where its sides end. */
const DOOR = 0.8;
/** Radians by which it turns aside there, and metres that it needs. */
const ASIDE = 1.1;
const ROOM = 1.8;
const UP = fixedVector(0, 1, 0);

/** Who was struck in a hide point falls out of its door, and past whoever stands there. */
export class TumbleOut {
  private readonly begin: Vector3;
  private aside: Vector3 | undefined;

  /** `way`: out of the door. */
  constructor(
    private readonly entity: GameEntity,
    private readonly way: Vector3,
    private readonly striker: GameEntity | undefined,
  ) {
    this.begin = entity.transform.position;
  }

  /** Called in each tick. */
  advance(): void {
    const { entity, begin } = this;
    const { position } = entity.transform;
    pushBack(entity);
    const way = position.distanceTo(begin) < DOOR ? this.way : (this.aside ??= this.findWayPast(position));
    stepAlong(entity, way, STEP);
  }

  /** To the side where there is floor, and more room. */
  private findWayPast(place: Vector3): Vector3 {
    const sides = [-ASIDE, ASIDE].map((angle) => this.way.clone().setY(0).normalize().applyAxisAngle(UP, angle));
    const striker = this.striker?.sp?.transform.position ?? place;
    const room = (side: Vector3) => {
      const end = place.clone().addScaledVector(side, ROOM);
      return floorUnder(end) === undefined ? 0 : end.distanceTo(striker);
    };
    return room(sides[0]) > room(sides[1]) ? sides[0] : sides[1];
  }
}
