/*
 * Feeds made-up frame times to the shared quality object and reads back the resulting level. That
 * object keeps its level and samples between calls, so the steps build on each other and their
 * order matters.
 */
import { expect, test } from "vitest";
import { storage } from "../engine/device/storage.ts";
import { AppConfig } from "./AppConfig.ts";
import { pictureQuality } from "./pictureQuality.ts";

/** Simulates frames with an interval in ms, some of them slow. */
const play = (count: number, ms: number) => {
  // Every fifth frame takes four times as long, so at 33 ms the mean is 52.8 ms, but the median
  // stays at 33 and the quality holds.
  for (let i = 0; i < count; i++) pictureQuality.addFrame(i % 5 ? ms : ms * 4);
};
const state = () => [pictureQuality.pixels, AppConfig.IS_CHEAP_PHONE];
const visit = () => pictureQuality.watch();

test("quality drops only on slow devices, and each visit tries a better level again", () => {
  storage.set("s_pictureStep", "broken");
  visit();
  play(1000, 17);
  play(1000, 33);
  expect(state()).toEqual([2, false]);
  play(50, 50);
  expect(state()).toEqual([1.4, false]);
  play(1000, 300);
  expect(state()).toEqual([1, true]);
  visit();
  expect(state()).toEqual([1.4, false]);
  visit();
  expect(state()).toEqual([2, false]);
});
