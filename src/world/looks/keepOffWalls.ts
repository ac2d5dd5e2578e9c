import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { RoomBehind } from "./RoomBehind.ts";

const { AllWall, Backdrop, CameraStop, CameraWall1, Obstacle } = CollisionGroups;
const WALLS = CameraWall1 | CameraStop | Backdrop;

/** Bones that end up in walls first, and metres by which hats, hair and what hands hold reach further. */
const LIMBS = { "Bip001 Head": 0.32, "Bip001 L Hand": 0.3, "Bip001 R Hand": 0.3, "Bip001 L Foot": 0.1, "Bip001 R Foot": 0.1 } as const;
/** Metres from a body's middle to any wall: behind its back the camera needs room. Seen at the height of its hips. */
const ROOM = 0.65;
const HIPS = 0.9;
const SIDES = [[1, 0], [-1, 0], [0, 1], [0, -1]] as const;
/** The same from the player's own legs to tables and the like, also to their corners, and where that is seen. */
const STRIDE = 0.6;
const KNEES = 0.45;
const CORNERS = [...SIDES, ...[1, -1].flatMap((x) => [1, -1].map((z) => [x * Math.SQRT1_2, z * Math.SQRT1_2] as const))];
/** Metres that it keeps from tables and the like while it gives way to a wall: else it would stand in those. */
const ELBOW = 0.4;
/** Metres that a body is drawn beside its place at most. */
const FARTHEST = 0.9;
/** Metres from a wall to a hider and a catcher whom the camera follows. */
const BEHIND = { hider: 1.25, catcher: 1.45 } as const;
/** The same for who has just come out of a place to hide, and metres that it may have gone since: else its head would fill the picture. */
const COMES_OUT = 2;
const STAYS = 0.5;
/** Ticks from one time that it feels for walls to the next. */
const PAUSE = 2;
/** ms in which most of the way is gone: away from a wall, and back. Arms that swing mustn't rock the body. Nobody looks for longer than the last. */
const AWAY = 25;
const LONGEST = 100;
const BACK = 700;

/** From a body's middle to what reaches furthest, at the same height. */
const from = new Vector3();
const to = new Vector3();
const limb = new Vector3();

/** Metres that a body has to go towards each side: east, west, north, south. */
type Needs = [number, number, number, number];

/** How far somebody who reaches from `from` to `to` is in a wall, added to what else it needs. */
function feel(needs: Needs, walls: number): void {
  const { succeeded, point, normal } = RayCastQueue.instance.rayCastFromTo(from, to, AllWall, walls);
  if (!succeeded) return;
  const depth = normal.dot(point.sub(to));
  const [x, z] = [normal.x * depth, normal.z * depth];
  needs[0] = Math.max(needs[0], x);
  needs[1] = Math.max(needs[1], -x);
  needs[2] = Math.max(needs[2], z);
  needs[3] = Math.max(needs[3], -z);
}

/** Metres that the camera needs behind the player's character. */
function roomBehind({ match, stateSystem }: GameEntity, comesOut: boolean): number {
  if (stateSystem.isHide) return 0;
  if (comesOut) return COMES_OUT;
  return match.gameMgr.isPattern(PatternType.CatcherIII) ? BEHIND.catcher : BEHIND.hider;
}

/**
 * Draws a body so far beside its place that neither head nor hands are in a wall: everybody can go near walls, however large. Only
 * for the eye.
 */
export function keepOffWalls(entity: GameEntity): void {
  const { animator, roleBone } = entity;
  if (!animator?.lean) return;
  const limbs = Object.entries(LIMBS).flatMap(([name, further]) => {
    const bone = roleBone.getBone(name);
    return bone ? [{ bone, further }] : [];
  });
  const kept: Needs = [0, 0, 0, 0];
  const way = new Vector3();
  const behind = new RoomBehind();
  const place = new Vector3();
  const needs: Needs = [0, 0, 0, 0];
  /** Where it came out of a place to hide, and has gone from since. */
  let left: Vector3 | undefined;
  /** Metres that the camera needed at the last look. */
  let before = 0;
  let seenAt = -Infinity;
  let felt = 0;

  function feelTo(sides: readonly (readonly [x: number, z: number])[], height: number, room: number, things: number): void {
    from.set(place.x, place.y + height, place.z);
    if (RayCastQueue.instance.isClear(from, room, AllWall, things)) return;
    for (const [x, z] of sides) {
      to.set(x * room, 0, z * room).add(from);
      feel(needs, things);
    }
  }

  function feelAround(): void {
    needs.fill(0);
    const { isBeHit, isFall, isPulledUp } = entity.stateSystem;
    // Who reels from a blow, or lies at full length, ends up in banisters and furniture, too.
    const walls = isBeHit || isFall || isPulledUp ? WALLS | Obstacle : WALLS;
    for (const { bone, further } of limbs) {
      bone.transform.readPosition(limb);
      from.set(place.x, limb.y, place.z);
      to.copy(limb).sub(from);
      to.multiplyScalar(1 + further / Math.max(0.01, to.length())).add(from);
      feel(needs, walls);
    }
    feelTo(SIDES, HIPS, ROOM, WALLS);
    if (entity.isMainRole && !entity.stateSystem.isHide) feelTo(CORNERS, KNEES, STRIDE, Obstacle);
    from.set(place.x, place.y + KNEES, place.z);
    SIDES.forEach((side, i) => (needs[i] = roomTowards(side, needs[i])));
  }

  function roomTowards([x, z]: readonly [x: number, z: number], need: number): number {
    if (need === 0) return 0;
    to.set(x, 0, z).multiplyScalar(need + ELBOW).add(from);
    const { succeeded, point } = RayCastQueue.instance.rayCastFromTo(from, to, AllWall, Obstacle);
    return succeeded ? Math.max(0, point.distanceTo(from) - ELBOW) : need;
  }

  animator.lean.aside = () => {
    const passed = matchTimer.now - seenAt;
    if (passed <= 0 || !entity.sp) return way;
    seenAt = matchTimer.now;
    entity.transform.readPosition(place);
    if (felt++ % PAUSE === 0 || passed > LONGEST) feelAround();
    const [away, back] = [1 - Math.exp(-passed / AWAY), 1 - Math.exp(-passed / BACK)];
    needs.forEach((need, side) => (kept[side] += (need - kept[side]) * (need > kept[side] ? away : back)));
    way.set(kept[0] - kept[1], 0, kept[2] - kept[3]).clampLength(0, FARTHEST);
    if (!entity.isMainRole) return way;
    const { cameOutAt } = entity.stateSystem;
    if (!cameOutAt || place.distanceTo(cameOutAt) > STAYS) left = cameOutAt;
    const room = roomBehind(entity, cameOutAt !== left);
    // Nobody sees yet who comes out of a place to hide: it is there at once, and so is the camera.
    const { x, z } = behind.step(place, room, room === COMES_OUT && before !== room ? Infinity : Math.min(passed, LONGEST));
    before = room;
    return way.set(Math.abs(x) > Math.abs(way.x) ? x : way.x, 0, Math.abs(z) > Math.abs(way.z) ? z : way.z);
  };
}
