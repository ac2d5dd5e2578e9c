/*
 * Runs `watchVideo` against one replaced advert channel per outcome. Input must be blocked at
 * once, and by the end there must be exactly one answer and free input.
 */
import { afterEach, expect, test, vi } from "vitest";
import { playInNode } from "../../../tests/playInNode.ts";
import { platform } from "../../account/platform.ts";
import { stage } from "../../engine/stage/stage.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { watchVideo } from "./watchVideo.ts";

type Channel = typeof platform.createRewardedVideoAd;

afterEach(() => vi.restoreAllMocks());

// In the case that answers twice the failure comes first, and a promise settles only once, so the
// later success is ignored.
test.each<[string, Channel, boolean]>([
  ["shows it to the end", (done) => done(true), true],
  ["is left early", (done) => done(false), false],
  ["has none", (_done, failed) => failed?.(), false],
  ["answers twice", (done, failed) => (failed?.(), done(true)), false],
  [
    "breaks",
    () => {
      throw new Error("no adverts");
    },
    false,
  ],
  ["never answers", () => undefined, false],
])("a channel that %s", async (_, channel, watched) => {
  await playInNode.open();
  playInNode.newPlayer();
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(platform, "createRewardedVideoAd").mockImplementation(channel);
  const answers: boolean[] = [];
  // Not awaited, because time moves only with the ticks below and a silent channel would never let
  // the test go on.
  void watchVideo().then((answer) => answers.push(answer));
  expect(stage.inputEnabled).toBe(false);
  // 200 s lie beyond the 180 s timeout, which turns a silent channel into false.
  await ticks.stepMs(200_000);
  expect([answers, stage.inputEnabled]).toEqual([[watched], true]);
});
