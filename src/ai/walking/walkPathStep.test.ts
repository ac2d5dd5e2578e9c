/*
 * Calls walkPathStep, directly or through bossMove, once per simulated tick on handmade paths, and
 * checks where the characters end up. The tick's duration is fixed, so that a speed of -0.06 means
 * 0.06 m a call. Collisions, overlaps and towing are set by hand, as no match loop runs.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { speedStep } from "../../framework/entity/speedStep.ts";
import { Vector3Ex } from "../../framework/geometry/Vector3Ex.ts";
import { PathFollower } from "../../framework/navigation/PathFollower.ts";
import { bossMove } from "./bossMove.ts";
import { walkPathStep } from "./walkPathStep.ts";

/** Distance from the middle to the edge of the floor, in metres. */
const EDGE_DISTANCE = 21;

/**
 * The first point is the start; the walk heads for the second at once.
 */
function pathAlong(...points: [x: number, z: number][]): PathFollower {
  const path = PathFollower.create();
  path.setPathPoints(points.map(([x, z]) => new Vector3Ex(x, 0, z)));
  return path;
}

function stand(entity: GameEntity, x: number, z: number): void {
  entity.transform.position = new Vector3(x, 0, z);
}

beforeAll(async () => {
  await openRoom();
  // With delta equal to speedStep, stepsOf returns 1 for a character that isn't deaf.
  vi.spyOn(matchTimer, "delta", "get").mockReturnValue(speedStep);
});

// The 200 ms tick counts as 33.33 ms, about two steps, hence 0.12 m. A deaf catcher makes a third
// of a step, 0.02 m.
test.each([
  ["a usual tick", speedStep, false, 0.06],
  ["a tick after a stall", 200, false, 0.12],
  ["a tick of a deaf catcher", speedStep, true, 0.02],
])("metres in %s", (_, ms, deaf, metres) => {
  const [catcher] = addHiders(1);
  catcher.attrSystem.hasBuff = (id) => deaf && id === 30302;
  // Lasts for one read, which stepsOf makes during bossMove; an earlier read would use it up.
  vi.spyOn(matchTimer, "delta", "get").mockReturnValueOnce(ms);
  const [from, velocity] = [new Vector3(), new Vector3()];
  // The frame rate of 1 / speedStep cancels the factor speedStep in bossMove, so -0.06 stays
  // metres a tick.
  bossMove(catcher, undefined, pathAlong([0, 0], [9, 0]), 0, 1 / speedStep, -0.06, from, velocity);
  expect(catcher.transform.position.x).toBeCloseTo(metres, 3);
  expect(velocity.x).toBeCloseTo(metres, 3);
});

test("the animation of a catcher that tows has the given speed", () => {
  const [catcher] = addHiders(1);
  const play = vi.spyOn(catcher, "playAni");
  bossMove(
    catcher,
    undefined,
    pathAlong([0, 0], [9, 0]),
    0,
    1 / speedStep,
    -0.06,
    new Vector3(),
    new Vector3(),
    undefined,
    -0.02,
  );
  const [clip, , , , , pace] = play.mock.lastCall ?? [];
  // The pace comes from the last argument, -0.02, and not from the walking speed of -0.06.
  expect([clip, pace]).toEqual([AnimationTable.monster.walk_qianyin, catcher.getRoleActAnimatorSpeed(-0.02)]);
});

test("a character turns before the corner, and ends on the last point, which is reported once", () => {
  const [hider] = addHiders(1);
  const path = pathAlong([0, 0], [2, 0], [2, 2]);
  const ends: number[] = [];
  let headingAtCorner = 0;
  // The 4 m take about 68 ticks. In the rest the path has no target, so nothing more may be
  // reported, and isMove becomes false.
  for (let i = 0; i < 90; i++) {
    if (walkPathStep(hider, path, { speed: -0.06 })) ends.push(i);
    if (path.pathPointNum === 3) headingAtCorner = hider.transform.rotationEuler.y;
  }
  // From 0.5 m before the corner viewFrom aims beyond it: at 0.2 m, at a point 0.8 m along the
  // next stretch.
  expect(headingAtCorner).toBeLessThan(70);
  expect(ends).toHaveLength(1);
  expect(hider.transform.position).toMatchObject({ x: 2, z: 2 });
  expect(hider.stateSystem.isMove).toBe(false);
});

test("two characters that meet head-on pass each other", () => {
  const [left, right] = addHiders(2);
  stand(left, -2, 0);
  stand(right, 2, 0);
  const paths = [pathAlong([-2, 0], [6, 0]), pathAlong([2, 0], [-6, 0])];
  for (let i = 0; i < 120; i++) {
    const touch = left.transform.position.distanceTo(right.transform.position) < 0.8;
    // Indices into allEntities: each character finds the other one there.
    left.overlapGroup = touch ? [1] : [];
    right.overlapGroup = touch ? [0] : [];
    [left, right].forEach((entity, k) => walkPathStep(entity, paths[k], { speed: -0.06 }));
  }
  // 120 ticks allow 7.2 m, and 5 m are needed, which leaves room for the detour. Head-on, wayPast
  // sends the left one to +z and the right one to -z.
  expect(left.transform.position.x).toBeGreaterThan(3);
  expect(right.transform.position.x).toBeLessThan(-3);
});

test("a character isn't avoided behind or on the next point; nobody steps off the floor", () => {
  const [walker, other] = addHiders(2);
  walker.overlapGroup = [1];
  const sideways = (from: number, to: number, blocker: number, z = 0) => {
    stand(walker, from, z);
    // Slightly off the line, so that the way past has a clear side, +z, without the head-on rule.
    stand(other, blocker, z - 0.01);
    walkPathStep(walker, pathAlong([from, z], [to, z]), { speed: -0.06 });
    return walker.transform.position.z - z;
  };
  expect(sideways(0, 5, -0.5)).toBe(0);
  // The squared distance from the other to the point is about 0.16, below the limit of 0.5.
  expect(sideways(0, 1, 0.6)).toBe(0);
  // Here it is about 0.56, but the point is nearer than the other character, which is thus behind
  // it.
  expect(sideways(0, 0.1, 0.85)).toBe(0);
  expect(sideways(0, 5, 0.5)).toBeGreaterThan(0.05);
  // A step aside of 0.057 m would end beyond the edge at 21, where there is no floor, so the
  // walker goes straight on.
  expect(sideways(0, 5, 0.5, 20.99)).toBe(0);
});

test("a towed character is pulled along, and slides along walls", () => {
  const checkForwardCollision = vi.fn(() => false);
  const [hider, catcher] = addHiders(2, matchOf({ checkForwardCollision }));
  Object.assign(hider.match.gameMgr.bossMonsterEntities, [catcher]);
  Object.assign(hider.stateSystem, { beTraction: true, pullSpeed: 0.02 });
  stand(catcher, 0, 5);
  walkPathStep(hider, undefined);
  // Half of pullSpeed, through the puller's tractionRatio1.
  expect(hider.transform.position.z).toBeCloseTo(0.01, 4);
  walkPathStep(hider, pathAlong([0, 0], [5, 0]), { speed: -0.06 });
  // The towed character's own speed is halved too, to 0.03 m along x, while the pull adds another
  // 0.01 m along z.
  expect(hider.transform.position).toMatchObject({ x: expect.closeTo(0.03, 3), z: expect.closeTo(0.02, 3) });
  // Makes walkPathStep send the wanted step through stepOnFloor.
  checkForwardCollision.mockReturnValue(true);
  stand(hider, EDGE_DISTANCE, 0);
  stand(catcher, EDGE_DISTANCE, 5);
  walkPathStep(hider, pathAlong([EDGE_DISTANCE, 0], [EDGE_DISTANCE + 5, 5]), { speed: -0.06 });
  expect(hider.transform.position.x).toBeCloseTo(EDGE_DISTANCE);
  // The path leads diagonally off the floor. Only the part along the edge remains, about 0.021 m
  // of walking and 0.01 m of pull.
  expect(hider.transform.position.z).toBeGreaterThan(0.02);
});
