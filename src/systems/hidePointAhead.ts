import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isSameFloor } from "../framework/geometry/isSameFloor.ts";
import { VectorMath } from "../framework/geometry/VectorMath.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import { eyesOf, seesPlace } from "./hasFreeView.ts";

/** Distance from which a blow hits a hide point, in metres. */
const STRIKING_DISTANCE = 3;
/** Angle to either side within which it hits, in degrees. */
const STRIKING_ANGLE = 75;
/** Distance from which a blow hits in any direction, in metres. */
const CONTACT_DISTANCE = 1.45;
/** Height of a hide point's middle above the floor, in metres. */
const MIDDLE_HEIGHT = 1;

/** The nearest hide point that a character's blow would hit. */
export function hidePointAhead(entity: GameEntity): HidePointObject | undefined {
  const { forward, position } = entity.transform;
  const isTouched = ({ checkPos }: HidePointObject) => checkPos.distanceTo(position) < CONTACT_DISTANCE;
  const isAhead = ({ checkPos }: HidePointObject) =>
    isSameFloor(checkPos.y, position.y) &&
    VectorMath.sectorRangeDectect(forward, position, checkPos, STRIKING_DISTANCE, STRIKING_ANGLE);
  const isSeen = ({ checkPos, camera }: HidePointObject) => {
    // Its own boards may hide its middle, so points before and beside its door count, too.
    const middle = checkPos.clone().setY(checkPos.y + MIDDLE_HEIGHT);
    const { forward, right } = camera.transform;
    const round = [forward, right, right.clone().negate()].map((way) => middle.clone().add(way));
    return [middle, ...round].some((place) => seesPlace(eyesOf(entity), place));
  };
  const metres = ({ checkPos }: HidePointObject) => checkPos.distanceTo(position);
  return entity.match.gameMgr.hidePoints
    .filter((point) => isTouched(point) || (isAhead(point) && isSeen(point)))
    .sort((a, b) => metres(a) - metres(b))[0];
}
