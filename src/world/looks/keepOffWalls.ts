import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const { AllWall, Backdrop, CameraStop, CameraWall1, Obstacle } = CollisionGroups;

/**
 * Least distance from the middle of a body to walls, in metres. The player's needs more: the camera stands behind it.
 */
const CLEARANCE = { standing: 0.65, lying: 1.1, player: 1.1, hunter: 1.5 } as const;
/** Distance that a body keeps from furniture while it moves off a wall, in metres. */
const FURNITURE_CLEARANCE = 0.4;
/** Height above the feet at which walls are looked for, in metres. */
const HIP_HEIGHT = 0.9;
/** Directions in which walls are looked for. */
const SIDES = [new Vector3(1, 0, 0), new Vector3(-1, 0, 0), new Vector3(0, 0, 1), new Vector3(0, 0, -1)];
/** Time in which a body moves most of the way off a wall, in ms. */
const LEAVING_TIME = 60;
/** Time in which a body returns most of the way to its place, in ms. */
const RETURN_TIME = 700;

/** Length of the free part of a way, in metres. */
function freeOn(from: Vector3, way: Vector3, things: number): number {
  const { succeeded, point } = RayCastQueue.instance.rayCastFromTo(from, way.clone().add(from), AllWall, things);
  return succeeded ? point.distanceTo(from) : way.length();
}

/** From a body's place to the nearest one with so much room on all sides. */
function wayOff(hips: Vector3, room: number): Vector3 {
  const way = new Vector3();
  for (const side of SIDES)
    way.addScaledVector(side, freeOn(hips, side.clone().setLength(room), CameraWall1 | CameraStop | Backdrop) - room);
  const length = way.length();
  return length
    ? way.setLength(
        Math.max(0, freeOn(hips, way.clone().setLength(length + FURNITURE_CLEARANCE), Obstacle) - FURNITURE_CLEARANCE),
      )
    : way;
}

function clearanceOf({ isMainRole, roleData, stateSystem }: GameEntity): number {
  if (isMainRole) return CLEARANCE[roleData.type === EntityType.Boss ? "hunter" : "player"];
  return CLEARANCE[stateSystem.isFall ? "lying" : "standing"];
}

/** Moves a character's body away from walls for the eye. The match uses its real position. */
export function keepOffWalls(entity: GameEntity): void {
  const { animator, transform } = entity;
  if (!animator?.lean) return;
  const aside = new Vector3();
  const hips = new Vector3();
  let seenAt = -Infinity;

  animator.lean.aside = () => {
    const passed = matchTimer.now - seenAt;
    if (passed <= 0) return aside;
    seenAt = matchTimer.now;
    transform.readPosition(hips);
    hips.y += HIP_HEIGHT;
    const wish = wayOff(hips, clearanceOf(entity));
    return aside.lerp(wish, 1 - Math.exp(-passed / (wish.lengthSq() > aside.lengthSq() ? LEAVING_TIME : RETURN_TIME)));
  };
}
