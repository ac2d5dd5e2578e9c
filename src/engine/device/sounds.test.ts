import { beforeEach, expect, test, vi } from "vitest";
import { Node3D } from "../space/Node3D.ts";
import { ticks } from "../time/ticks.ts";
import { timer } from "../time/timer.ts";
import { loader } from "./loader.ts";

/** Web audio without a sound card: parameters jump to their targets. */
class Param {
  constructor(public value = 0) {}
  setTargetAtTime(value: number): void {
    this.value = value;
  }
}
class Part {
  readonly gain: Param;
  readonly frequency = new Param();
  readonly pan = new Param();
  next: Part | undefined;
  constructor(
    readonly context: object,
    options?: { gain?: number },
  ) {
    this.gain = new Param(options?.gain ?? 1);
  }
  connect(next: Part): Part {
    return (this.next = next);
  }
}
class Source extends Part {
  readonly buffer: { duration: number };
  readonly playbackRate: number;
  readonly start = vi.fn();
  readonly stop = vi.fn();
  constructor(context: object, options: { buffer: { duration: number }; playbackRate?: number }) {
    super(context);
    this.buffer = options.buffer;
    this.playbackRate = options.playbackRate ?? 1;
    started.push(this);
  }
  get volume(): number {
    return this.next!.gain.value;
  }
}
const started: Source[] = [];
const decodeAudioData = vi.fn(async () => ({ duration: 60 }));
const clock = { currentTime: 5, sampleRate: 44_100, state: "running", decodeAudioData };
for (const kind of ["Gain", "BiquadFilter", "StereoPanner", "DynamicsCompressor"]) vi.stubGlobal(`${kind}Node`, Part);
vi.stubGlobal("AudioBufferSourceNode", Source);
vi.stubGlobal("AudioContext", function () {
  return clock;
});
vi.stubGlobal("addEventListener", () => {});
const { sounds } = await import("./sounds.ts");
for (const url of ["lobby", "cards", "hide", "chase", "heart", "laugh", "far"])
  loader.put(url, "sound", new ArrayBuffer(1));

const wait = async (seconds: number) => {
  await ticks.step(3);
  clock.currentTime += seconds;
  await ticks.step(3);
};

beforeEach(() => void started.splice(0));

test("music resumes where it stopped, and playing the current piece again changes nothing", async () => {
  for (const [url, seconds] of [
    ["lobby", 70],
    ["cards", 30],
    ["lobby", 4],
    ["lobby", 4],
  ] as const) {
    sounds.playMusic(url);
    await wait(seconds);
  }
  sounds.stopMusic();
  await wait(1);
  // The fade takes a second more.
  expect(started.map(({ start }) => start.mock.lastCall)).toEqual([
    [0, 0],
    [0, 0],
    [0, 11],
  ]);
  expect(started.every(({ stop }) => stop.mock.calls.length === 1)).toBe(true);
});

test("a second piece covers the first, which returns afterwards; called back during its fade it isn't started twice", async () => {
  sounds.playMusic("hide");
  await wait(10);
  sounds.coverMusic("chase", 0.6);
  await wait(0.5);
  const [hide, chase] = started;
  const levels = [[hide.volume, chase.volume]];
  for (const volume of [0, 1, 0]) {
    sounds.coverMusic("chase", volume);
    await wait(0.5);
    levels.push([hide.volume, chase.volume]);
  }
  await wait(1);
  expect(levels).toEqual([
    [0.4, 0.6],
    [1, 0],
    [0, 1],
    [1, 0],
  ]);
  expect([started.length, hide.stop.mock.calls.length, chase.stop.mock.calls.length]).toEqual([2, 0, 1]);
  sounds.stopMusic();
});

test("endless sounds are silent while the game is paused", async () => {
  const heart = sounds.playSound("heart", { loops: 0 });
  await wait(0);
  const levels = [started[0].volume];
  for (const change of ["pause", "resume"] as const) {
    timer[change]();
    await wait(0);
    levels.push(started[0].volume);
  }
  heart.stop();
  expect(levels).toEqual([1, 0, 1]);
});

test("an approaching sound grows louder; one out of reach isn't loaded", async () => {
  const camera = new Node3D();
  Object.assign(sounds, { scene: { activeCamera: camera } });
  await wait(0);
  decodeAudioData.mockClear();
  const walker = new Node3D();
  const manner = { place: walker.transform, reach: (metres: number) => Math.max(0, 1 - metres / 20) };
  const levels: number[] = [];
  for (const [x, url] of [
    [30, "far"],
    [15, "laugh"],
    [5, ""],
  ] as const) {
    walker.transform.position = { x, y: 0, z: 0 };
    if (url) sounds.playSound(url, manner);
    await wait(0);
    levels.push(started[0]?.volume);
  }
  expect(levels).toEqual([undefined, 0.5, 1.5]);
  expect(decodeAudioData).toHaveBeenCalledTimes(1);
  sounds.scene = undefined;
});

test("voices vary with each play", async () => {
  for (let i = 0; i < 20; i++) sounds.playSound("laugh", { isVaried: true });
  await wait(0);
  const plays = started.map(({ playbackRate, volume }) => [playbackRate, volume]);
  for (const [i, [speed, volume]] of plays.entries()) {
    expect(speed).toBeCloseTo(1, 1);
    expect(volume).toBeCloseTo(1, 0);
    for (const [other, level] of plays.slice(i + 1, i + 4))
      expect(Math.hypot(speed - other, volume - level)).toBeGreaterThan(0.01);
  }
});

test("heartbeats and steps are ducked while a cry begins, unless it is hardly audible", async () => {
  const heart = sounds.playSound("heart", { loops: 0 });
  await wait(0);
  const levels: number[] = [];
  for (const volume of [0.1, 1]) {
    sounds.playSound("laugh", { ducksOthers: true, reach: () => volume });
    await wait(0);
    sounds.playSound("cards", { isDucked: true });
    await wait(0.5);
    levels.push(started[0].volume, started.at(-1)!.volume);
  }
  await wait(1);
  levels.push(started[0].volume);
  heart.stop();
  expect(levels).toEqual([1, 1, 0.4, 0.4, 1]);
});
