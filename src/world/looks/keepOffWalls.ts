import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const { AllWall, Backdrop, CameraStop, CameraWall1, Obstacle } = CollisionGroups;

/** Metres from a body's middle to any wall: hats and arms reach so far, and heads of those who lie there. Behind the player the camera needs room, too, most behind a broad hunter. */
const ROOM = { stands: 0.65, lies: 1.1, player: 1.1, hunter: 1.5 } as const;
/** Metres that it keeps from furniture while it gives way. */
const ELBOW = 0.4;
/** Metres above the feet where it feels for walls, to four sides. */
const HIPS = 0.9;
const SIDES = [new Vector3(1, 0, 0), new Vector3(-1, 0, 0), new Vector3(0, 0, 1), new Vector3(0, 0, -1)];
/** ms in which most of the way is gone: away from a wall, and back. */
const AWAY = 130;
const BACK = 700;

/** Metres that are free on a way, at most its length. */
function freeOn(from: Vector3, way: Vector3, things: number): number {
  const { succeeded, point } = RayCastQueue.instance.rayCastFromTo(from, way.clone().add(from), AllWall, things);
  return succeeded ? point.distanceTo(from) : way.length();
}

/** How far somebody has to go aside so that there is room all round. */
function wayOff(hips: Vector3, room: number): Vector3 {
  const way = new Vector3();
  for (const side of SIDES) way.addScaledVector(side, freeOn(hips, side.clone().setLength(room), CameraWall1 | CameraStop | Backdrop) - room);
  const length = way.length();
  return length ? way.setLength(Math.max(0, freeOn(hips, way.clone().setLength(length + ELBOW), Obstacle) - ELBOW)) : way;
}

function roomOf({ isMainRole, roleData, stateSystem }: GameEntity): number {
  if (isMainRole) return ROOM[roleData.type === EntityType.Boss ? "hunter" : "player"];
  return ROOM[stateSystem.isFall ? "lies" : "stands"];
}

/** Draws a body so far beside its place that it isn't in a wall: everybody can go near walls, however large. Only for the eye. */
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
    hips.y += HIPS;
    const wish = wayOff(hips, roomOf(entity));
    return aside.lerp(wish, 1 - Math.exp(-passed / (wish.lengthSq() > aside.lengthSq() ? AWAY : BACK)));
  };
}
