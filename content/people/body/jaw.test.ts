import { Vector3 } from "three";
import { expect, test } from "vitest";
import { MONSTER } from "../rig/builds.ts";
import { makeRig } from "../rig/makeRig.ts";
import { Body } from "./Body.ts";
import { headSize } from "./head.ts";
import { openMouthWeights } from "./jaw.ts";
import { Skin } from "./Skin.ts";

const body = new Body(makeRig(MONSTER), new Skin());
const { middle, height, wide, deep } = headSize(body);
const mouth = { at: -0.6, wide: 0.4 };

/** Weight of the jaw at a point of the face: x and y as shares of half the head, and z ahead of its middle. */
const jawWeight = (aside: number, up: number, ahead: number, isLower: boolean): number =>
  openMouthWeights(body, mouth, isLower)(new Vector3(aside * wide, middle.y + up * height * 0.5, middle.z + ahead * deep), 0, 0)[1]?.[1] ?? 0;

test("an opening jaw moves the lower lip and the chin, and nothing else", () => {
  expect(jawWeight(0, -0.6, 0.9, true), "lower lip").toBeCloseTo(1);
  expect(jawWeight(0, -0.9, 0.8, true), "chin").toBeCloseTo(1);
  expect(jawWeight(0, -0.6, 0.9, false), "upper lip").toBeCloseTo(0);
  expect(jawWeight(0.42, -0.1, 0.8, false), "eye").toBeCloseTo(0);
  expect(jawWeight(0, -0.8, -0.8, true), "nape").toBeCloseTo(0);
  // Both halves meet in the corners, without a hole in the cheek.
  expect(jawWeight(0.45, -0.6, 0.7, true)).toBeCloseTo(jawWeight(0.45, -0.6, 0.7, false), 1);
});
