import type { Transform } from "../../engine/space/Transform.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";

/** Share of the turn that is made in one tick. */
const TURN = 0.18;

/** Turns a character where it stands, little by little, to what it deals with. */
export function turnTowards({ transform }: GameEntity, { position }: Transform): void {
  faceAlong(transform, position.sub(transform.position), TURN);
}
