import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isSameFloor } from "../framework/geometry/isSameFloor.ts";
import { VectorMath } from "../framework/geometry/VectorMath.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import { eyesOf, seesPlace } from "./hasFreeView.ts";

/** Metres from the middle of a hide point at which a blade meets its boards, and degrees to either side. */
const REACH = 3;
const ASIDE = 75;
/** Metres from which a blow meets them in any case: a leap may end between them. */
const TOUCH = 1.45;
/** Metres above its floor. */
const MIDDLE = 1;

/** The hide point that a character would strike: of several beside each other the nearest. */
export function hidePointAhead(entity: GameEntity): HidePointObject | undefined {
  const { forward, position } = entity.transform;
  const isTouched = ({ checkPos }: HidePointObject) => checkPos.distanceTo(position) < TOUCH;
  const isAhead = ({ checkPos }: HidePointObject) =>
    isSameFloor(checkPos.y, position.y) && VectorMath.sectorRangeDectect(forward, position, checkPos, REACH, ASIDE);
  const isSeen = ({ checkPos, camera }: HidePointObject) => {
    // Who stands beside it has its boards before the eyes, and sees only what is before its door, and on either side.
    const middle = checkPos.clone().setY(checkPos.y + MIDDLE);
    const { forward, right } = camera.transform;
    const round = [forward, right, right.clone().negate()].map((way) => middle.clone().add(way));
    return [middle, ...round].some((place) => seesPlace(eyesOf(entity), place));
  };
  const metres = ({ checkPos }: HidePointObject) => checkPos.distanceTo(position);
  return entity.match.gameMgr.hidePoints
    .filter((point) => isTouched(point) || (isAhead(point) && isSeen(point)))
    .sort((a, b) => metres(a) - metres(b))[0];
}
