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

/** Shares of the turn that are made in a tick: on the path, around another character, and for deaf catchers. */
const TURN_RATE = { onWay: 0.18, aside: 0.2, deaf: 0.05 };
/** Distance to a corner at which the turn begins, in metres. */
const CORNER_DISTANCE = 0.5;
/** Difference in height from which on the floor's height is looked up, in metres. */
const SLOPE_HEIGHT = 0.01;

/** Style of a walk. By default the character runs as usual. */
export interface WalkStyle {
  /** In metres a tick, negative. */
  speed?: number;
  clip?: AnimationEntry;
  aniSpeed?: number;
  /** Position to which it turns before the end. */
  facing?: Vector3 | undefined;
  /** The character that tows it. Only necessary if there are several. */
  puller?: GameEntity | undefined;
}

/** Stands still, and is pulled if it is towed. */
function rest(entity: GameEntity, { puller }: WalkStyle, clip: AnimationEntry): void {
  entity.stateSystem.isMove = false;
  entity.playAni(clip);
  const pull = pullOn(entity, puller);
  if (pull) entity.transform.translate(pull, false);
}

/** The step to the next point, with the pull and the slope of the floor. */
function stepTo(point: Vector3, place: Vector3, length: number, pull: Vector3 | undefined): Vector3 {
  const step = point.clone().sub(place);
  const rise = step.y / (step.length() || 1);
  step.setY(0).setLength(length);
  if (pull) step.add(pull);
  const floor = pull || Math.abs(point.y - place.y) > SLOPE_HEIGHT ? floorUnder(step.clone().add(place)) : undefined;
  if (floor === undefined) return step.setY(rise * length);
  const run = step.length();
  return step.setY(((floor - place.y) / (Math.hypot(floor - place.y, run) || 1)) * run);
}

/** Direction of the view: to the next point, or around the next corner if it is near. */
function viewFrom(place: Vector3, point: Vector3, path: PathFollower, distance: number, facing?: Vector3): Vector3 {
  const { nextPathDirection, nextPathLength = 0 } = path;
  if (distance >= CORNER_DISTANCE) return point.clone().sub(place);
  if (!nextPathDirection) return (facing ?? point).clone().sub(place);
  const beyond = Math.min(nextPathLength, 1) * (1 - distance);
  return point.clone().addScaledVector(nextPathDirection, beyond).sub(place);
}

/**
 * Moves a character along its path for one tick, around others and on stairs. Without a path it rests, and while it
 * drinks it stands. Returns true in the tick in which it reaches the end.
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
    faceAlong(transform, aside, isDeaf(entity) ? TURN_RATE.deaf : TURN_RATE.aside);
    return false;
  }

  const distance = Math.hypot(point.x - place.x, point.z - place.z);
  if (distance < length) {
    transform.position = point;
    path.changeToNext();
    return !path.curPathTargetPoint;
  }
  const wanted = stepTo(point, place, length, pull);
  // A towed character is beside its path, and may hit walls.
  const isBlocked = pull && entity.match.gameMgr.checkForwardCollision(wanted, place);
  const step = isBlocked ? stepOnFloor(place, wanted) : wanted;
  if (!step) return false;
  transform.translate(step, false);
  faceAlong(
    transform,
    viewFrom(place, point, path, distance, style.facing),
    isDeaf(entity) ? TURN_RATE.deaf : TURN_RATE.onWay,
  );
  return false;
}
