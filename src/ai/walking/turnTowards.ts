import type { Transform } from "../../engine/space/Transform.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";

/** Share of the turn that is made in a tick. */
const TURN_RATE = 0.18;

/** Turns a character gradually to an object. */
export function turnTowards({ transform }: GameEntity, { position }: Transform): void {
  faceAlong(transform, position.sub(transform.position), TURN_RATE);
}
