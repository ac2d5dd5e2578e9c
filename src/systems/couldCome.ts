import { isSameFloor } from "../framework/geometry/isSameFloor.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { realWay } from "./memory/realWay.ts";

/** Metres of way from another floor. */
const STAIRS = 25;

/** Whether a hunter could soon be there: on the same floor, or by stairs close by. */
export function couldCome({ transform: { position: from } }: GameEntity, { transform: { position: to } }: GameEntity): boolean {
  return isSameFloor(from.y, to.y) || realWay(from, to) < STAIRS;
}
