import { beforeEach, expect, test, vi } from "vitest";
import { Node3D } from "../space/Node3D.ts";
import { ticks } from "../time/ticks.ts";
import { timer } from "../time/timer.ts";
import { loader } from "./loader.ts";

/** Sound without a sound card: parameters jump to where they are sent. */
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
    begun.push(this);
  }
  get volume(): number {
    return this.next!.gain.value;
  }
}
const begun: Source[] = [];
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

const pass = async (seconds: number) => {
  await ticks.step(3);
  clock.currentTime += seconds;
  await ticks.step(3);
};

beforeEach(() => void begun.splice(0));

test("music that comes back goes on where it was left, and who asks for what plays already changes nothing", async () => {
  for (const [url, seconds] of [
    ["lobby", 70],
    ["cards", 30],
    ["lobby", 4],
    ["lobby", 4],
  ] as const) {
    sounds.playMusic(url);
    await pass(seconds);
  }
  sounds.stopMusic();
  await pass(1);
  // It was heard for a second more while it faded.
  expect(begun.map(({ start }) => start.mock.lastCall)).toEqual([
    [0, 0],
    [0, 0],
    [0, 11],
  ]);
  expect(begun.every(({ stop }) => stop.mock.calls.length === 1)).toBe(true);
});

test("a second piece comes over the first, which goes on when it ends; called back before it is gone it isn't heard twice", async () => {
  sounds.playMusic("hide");
  await pass(10);
  sounds.coverMusic("chase", 0.6);
  await pass(0.5);
  const [hide, chase] = begun;
  const levels = [[hide.volume, chase.volume]];
  for (const volume of [0, 1, 0]) {
    sounds.coverMusic("chase", volume);
    await pass(0.5);
    levels.push([hide.volume, chase.volume]);
  }
  await pass(1);
  expect(levels).toEqual([
    [0.4, 0.6],
    [1, 0],
    [0, 1],
    [1, 0],
  ]);
  expect([begun.length, hide.stop.mock.calls.length, chase.stop.mock.calls.length]).toEqual([2, 0, 1]);
  sounds.stopMusic();
});

test("what sounds without end rests while the game is paused", async () => {
  const heart = sounds.playSound("heart", { loops: 0 });
  await pass(0);
  const levels = [begun[0].volume];
  for (const change of ["pause", "resume"] as const) {
    timer[change]();
    await pass(0);
    levels.push(begun[0].volume);
  }
  heart.stop();
  expect(levels).toEqual([1, 0, 1]);
});

test("who laughs while coming nearer grows louder; what is too far away isn't even fetched", async () => {
  const camera = new Node3D();
  Object.assign(sounds, { scene: { activeCamera: camera } });
  await pass(0);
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
    await pass(0);
    levels.push(begun[0]?.volume);
  }
  expect(levels).toEqual([undefined, 0.5, 1.5]);
  expect(decodeAudioData).toHaveBeenCalledTimes(1);
  sounds.scene = undefined;
});

test("what lives never sounds the same twice", async () => {
  for (let i = 0; i < 20; i++) sounds.playSound("laugh", { isAlive: true });
  await pass(0);
  const plays = begun.map(({ playbackRate, volume }) => [playbackRate, volume]);
  for (const [i, [speed, volume]] of plays.entries()) {
    expect(speed).toBeCloseTo(1, 1);
    expect(volume).toBeCloseTo(1, 0);
    for (const [other, level] of plays.slice(i + 1, i + 4))
      expect(Math.hypot(speed - other, volume - level)).toBeGreaterThan(0.01);
  }
});

test("hearts and steps step back while a cry begins, unless it is hardly heard", async () => {
  const heart = sounds.playSound("heart", { loops: 0 });
  await pass(0);
  const levels: number[] = [];
  for (const volume of [0.1, 1]) {
    sounds.playSound("laugh", { isTelling: true, reach: () => volume });
    await pass(0);
    sounds.playSound("cards", { yields: true });
    await pass(0.5);
    levels.push(begun[0].volume, begun.at(-1)!.volume);
  }
  await pass(1);
  levels.push(begun[0].volume);
  heart.stop();
  expect(levels).toEqual([1, 1, 0.4, 0.4, 1]);
});
