import type { Vector3 } from "../engine/space/Vector3.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isInReach } from "../framework/geometry/isInReach.ts";

/** Metres */
const TOUCH = 1.7;

/** Whether somebody is so close that the player's blow meets it, on whichever side. */
export const touches = ({ transform }: GameEntity, place: Vector3): boolean => isInReach(place, transform.position, TOUCH);
