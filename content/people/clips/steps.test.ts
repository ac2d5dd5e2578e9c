import { expect, test } from "vitest";
import type { ClipPlan } from "../motion/ClipPlan.ts";
import { solvePose } from "../motion/solvePose.ts";
import { HIDER, MONSTER } from "../rig/builds.ts";
import { makeRig } from "../rig/makeRig.ts";
import { hiderRun, HIDER_MOVING } from "./hiderMoving.ts";
import { lunge } from "./lunge.ts";
import { MONSTER_BLOWS } from "./monsterBlows.ts";
import { monsterWalk } from "./monsterClips.ts";
import { PUPPET } from "./puppet.ts";

const named = (clips: readonly ClipPlan[], name: string): ClipPlan => {
  const found = clips.find((clip) => clip.name === name);
  if (!found) throw new Error(name);
  return found;
};

test.each([
  ["a hider's run", HIDER, hiderRun(1), 3.88, 1],
  ["a small hider's run", HIDER, hiderRun(0.9), 3.88, 0.9],
  ["sneaking", HIDER, named(HIDER_MOVING, "walk_squat"), 1.34, 1],
  ["a puppet's walk", HIDER, named(PUPPET, "puppet_walk"), 3.29, 1],
  ["a hunter's chase", MONSTER, monsterWalk(1), 3, 1],
  ["a creature's chase", MONSTER, monsterWalk(0.66, { period: 0.9 }), 3, 0.66],
])("feet don't slide: %s", (_, build, clip, speed, size) => {
  const rig = makeRig(build);
  const length = clip.length / 1000;
  const ball = (time: number): { y: number; z: number } => {
    const foot = solvePose(rig, clip.poseAt(time)).get("Bip001 L Toe0");
    return { y: (foot?.at.y ?? 0) * size, z: (foot?.at.z ?? 0) * size };
  };
  // The time with a flat sole: from a quarter to nine tenths of the contact.
  const [from, to] = [length * 0.07, length * 0.2];
  const [start, end] = [ball(from), ball(to)];
  expect((start.z - end.z) / (to - from) / speed).toBeCloseTo(1, 1);
  expect(Math.abs(start.y - end.y)).toBeLessThan(0.03);
});

test("the feet of a leaping hunter don't slide, also after the end of the leap", () => {
  const [speed, end] = [1.9, 1.05];
  const { poseAt } = lunge(MONSTER_BLOWS[2001], speed, end);
  const rig = makeRig(MONSTER);
  const ground = (side: string, time: number): number => (solvePose(rig, poseAt(time)).get(`Bip001 ${side} Toe0`)?.at.z ?? 0) + speed * Math.min(time, end);
  for (const [side, from, to] of [["L", 0.56, 0.8], ["R", 0.24, 0.42], ["R", 0.92, 1.2]] as const) expect(ground(side, to)).toBeCloseTo(ground(side, from), 1);
  expect(ground("L", 0.6) - ground("L", 0)).toBeGreaterThan(1);
});
