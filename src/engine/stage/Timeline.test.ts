/*
 * Tests how a timeline sets a picture's properties, sends its events and loops, by stepping the
 * ticks by hand instead of waiting. Most tests share the tracks below, which end at frame 25, and
 * run at 20 frames a second, so a frame lasts 50 ms.
 */
import { afterEach, expect, test } from "vitest";
import { ticks } from "../time/ticks.ts";
import { timer } from "../time/timer.ts";
import type { LayoutAnimation } from "./LayoutRecord.ts";
import { Picture } from "./Picture.ts";
import { Timeline } from "./Timeline.ts";

const tracks: LayoutAnimation["nodes"] = [
  {
    target: 3,
    keyframes: {
      x: [
        [0, 100, "linearNone"],
        [10, 200],
        [20, 300, "hold"],
        [25, 0],
      ],
      skin: [
        [0, "game/a.png"],
        [5, ""],
        [15, "game/b.png"],
      ],
      visible: [
        [0, true],
        [12, false],
        [20, true],
      ],
    },
  },
];

function make(nodes = tracks, frameRate = 20): [Timeline, Picture] {
  // These values are set before the timeline is built, because its constructor records them as the
  // ones that `resetNodes` restores.
  const picture = Object.assign(new Picture(), { x: 7, skin: "game/own.png" });
  return [new Timeline({ name: "ani1", frameRate, action: 0, nodes }, new Map([[3, picture]])), picture];
}

afterEach(() => timer.clearAll(undefined));

test("numbers are interpolated between key frames, other values jump", () => {
  const [timeline, picture] = make();
  const at = (frame: number) => {
    timeline.gotoAndStop(frame);
    return [picture.x, picture.skin, picture.visible];
  };
  expect(at(0)).toEqual([100, "game/a.png", true]);
  expect(at(4)).toEqual([140, "game/a.png", true]);
  expect(at(5)).toEqual([150, "", true]);
  // Halfway from frame 10 to 20. That key frame names no easing, so the curve is `quadOut`: 200 +
  // 100 * 0.75 = 275. Linear would give 250.
  expect(at(15)).toEqual([275, "game/b.png", false]);
  expect(at(24)).toEqual([300, "game/b.png", true]);
  // Frames beyond the end are limited to the last one, 25.
  expect(at(99)).toEqual([0, "game/b.png", true]);
  timeline.resetNodes();
  expect([picture.x, picture.skin, picture.visible]).toEqual([7, "game/own.png", true]);
});

test("a single run ends on the last frame with one event", async () => {
  const [timeline, picture] = make();
  const heard: string[] = [];
  timeline.on("complete", heard, () => heard.push("complete"));
  timeline.on("label", heard, (label: string) => heard.push(label));
  timeline.addLabel("changeImage", 6);
  // A start of null counts as frame 0.
  timeline.play(null, false);
  await ticks.stepMs(500);
  expect([timeline.frame, picture.x]).toEqual([10, 200]);
  // 1200 ms have passed, which is frame 24, one short of the end, so "complete" must not have been
  // sent yet.
  await ticks.stepMs(700);
  expect(heard).toEqual(["changeImage"]);
  await ticks.stepMs(500);
  expect(heard).toEqual(["changeImage", "complete"]);
  expect([timeline.isPlaying, picture.x]).toEqual([false, 0]);
});

test("a loop continues at frame 0 after the last frame", async () => {
  const [timeline] = make();
  timeline.play(20);
  await ticks.stepMs(5 * 50);
  expect(timeline.frame).toBe(25);
  // Frame 28 is reached by now. A loop has 26 frames, 0 to 25, so 28 % 26 = 2.
  await ticks.stepMs(3 * 50);
  expect(timeline.frame).toBe(2);
  timeline.stop();
  await ticks.stepMs(100);
  expect(timeline.frame).toBe(2);
});

test("labels between two ticks aren't skipped", async () => {
  const [timeline] = make(tracks, 120);
  const labels: string[] = [];
  timeline.on("label", labels, (label: string) => labels.push(label));
  for (let frame = 1; frame <= 6; frame++) timeline.addLabel(`${frame}`, frame);
  timeline.play();
  // Three ticks cover six frames here, so a tick has to send the labels of the frames it jumps
  // over as well.
  await ticks.step(3);
  expect(labels).toEqual(["1", "2", "3", "4", "5", "6"]);
  timeline.stop();
});

test("a listener may restart the timeline; without key frames it completes at once", async () => {
  const [timeline] = make([]);
  let runs = 0;
  timeline.on("complete", undefined, () => {
    // Works because the timeline stops before it sends "complete"; stopping afterwards would end
    // the new run.
    if (++runs < 3) timeline.play(0, false);
  });
  timeline.play(0, false);
  await ticks.step(4);
  expect([runs, timeline.isPlaying]).toEqual([3, false]);
});

test("a label on the last frame may restart the timeline", async () => {
  const [timeline] = make();
  let runs = 1;
  timeline.addLabel("end", 25);
  // The restart moves the start time, by which the timeline knows that the old run must not
  // complete.
  timeline.on("label", undefined, () => ++runs < 3 && timeline.play(0, false));
  timeline.play(0, false);
  await ticks.stepMs(2000);
  // The first run ends after 1250 ms, so at 2000 ms the second is still under way.
  expect([runs, timeline.isPlaying]).toEqual([2, true]);
  timeline.stop();
});

test("stops while the game is paused", async () => {
  const [timeline] = make();
  timeline.play();
  timer.pause();
  await ticks.stepMs(500);
  expect(timeline.frame).toBe(0);
  timer.resume();
  // The 500 ms of the pause don't count: 100 ms later it is at frame 2, not 12.
  await ticks.stepMs(100);
  expect(timeline.frame).toBe(2);
  timeline.stop();
});
