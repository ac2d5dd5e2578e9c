import type { Vector3 } from "../../engine/space/Vector3.ts";
import { type AnimationEntry, AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { PathFollower } from "../../framework/navigation/PathFollower.ts";
import { floorUnder } from "./floorUnder.ts";
import { isDeaf } from "./isDeaf.ts";
import { pullOn } from "./pullOn.ts";
import { stepAside } from "./stepAside.ts";
import { stepOnFloor } from "./stepOnFloor.ts";
import { stepsOf } from "./stepsOf.ts";

/** Shares of a turn that are made in one tick: on the way, round somebody, and by who is deaf. */
const TURN = { onWay: 0.18, aside: 0.2, deaf: 0.05 };
/** Metres before a corner at which the turn into it begins. */
const CORNER = 0.5;
/** Metres of height that don't count as a slope. */
const LEVEL = 0.01;

/** How a character goes. What is left out is its usual run. */
export interface WalkStyle {
  /** Metres a tick, below 0. */
  speed?: number;
  clip?: AnimationEntry;
  aniSpeed?: number;
  /** What it turns to right before the end. */
  facing?: Vector3 | undefined;
  /** Who drags it while it is dragged; known without it, too, unless there are several. */
  puller?: GameEntity | undefined;
}

/** Stands, and drifts towards who drags it. */
function rest(entity: GameEntity, { puller }: WalkStyle, clip: AnimationEntry): void {
  entity.stateSystem.isMove = false;
  entity.playAni(clip);
  const pull = pullOn(entity, puller);
  if (pull) entity.transform.translate(pull, false);
}

/** The straight step, drawn towards who drags the character, and up and down with the floor. */
function stepTo(point: Vector3, place: Vector3, length: number, pull: Vector3 | undefined): Vector3 {
  const step = point.clone().sub(place);
  const rise = step.y / (step.length() || 1);
  step.setY(0).setLength(length);
  if (pull) step.add(pull);
  const floor = pull || Math.abs(point.y - place.y) > LEVEL ? floorUnder(step.clone().add(place)) : undefined;
  if (floor === undefined) return step.setY(rise * length);
  const run = step.length();
  return step.setY(((floor - place.y) / (Math.hypot(floor - place.y, run) || 1)) * run);
}

/** Where to look: at the next point, wherever somebody drags it, but round the corner as soon as one is near. */
function viewFrom(place: Vector3, point: Vector3, path: PathFollower, distance: number, facing?: Vector3): Vector3 {
  const { nextPathDirection, nextPathLength = 0 } = path;
  if (distance >= CORNER) return point.clone().sub(place);
  if (!nextPathDirection) return (facing ?? point).clone().sub(place);
  const beyond = Math.min(nextPathLength, 1) * (1 - distance);
  return point.clone().addScaledVector(nextPathDirection, beyond).sub(place);
}

/**
 * Takes a character one tick further along its path: round others who stand in its way, up and down stairs, and turning
 * early into corners. Without a way it rests, as `restClip` shows, and who drinks stands. True in the tick in which it reaches the end.
 */
export function walkPathStep(
  entity: GameEntity,
  path: PathFollower | undefined,
  style: WalkStyle = {},
  restClip = AnimationTable.role.stand,
): boolean {
  if (entity.stateSystem.isDrink) {
    entity.stateSystem.isMove = false;
    return false;
  }
  const point = path?.curPathTargetPoint;
  if (!point) {
    rest(entity, style, restClip);
    return false;
  }
  const pull = pullOn(entity, style.puller);
  const speed = (style.speed ?? entity.getSpeed()) * (pull ? entity.roleData.cfg.tractionRatio1 : 1);
  entity.stateSystem.isMove = true;
  entity.playAniAtPace(style.clip ?? AnimationTable.role.run, style.aniSpeed ?? entity.getRoleActAnimatorSpeed(speed));

  const { transform } = entity;
  const place = transform.position;
  const length = -speed * stepsOf(entity);
  const aside = stepAside(entity, place, point, length);
  if (aside) {
    transform.translate(aside, false);
    faceAlong(transform, aside, isDeaf(entity) ? TURN.deaf : TURN.aside);
    return false;
  }

  const distance = Math.hypot(point.x - place.x, point.z - place.z);
  if (distance < length) {
    transform.position = point;
    path.changeToNext();
    return !path.curPathTargetPoint;
  }
  const wanted = stepTo(point, place, length, pull);
  // Who is dragged leaves the way: it slides along the walls there.
  const isBlocked = pull && entity.match.gameMgr.checkForwardCollision(wanted, place);
  const step = isBlocked ? stepOnFloor(place, wanted) : wanted;
  if (!step) return false;
  transform.translate(step, false);
  faceAlong(transform, viewFrom(place, point, path, distance, style.facing), isDeaf(entity) ? TURN.deaf : TURN.onWay);
  return false;
}
