import { expect, test, vi } from "vitest";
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
class Sounding {
  readonly gain: Param;
  readonly frequency = new Param();
  readonly pan = new Param();
  readonly buffer = { duration: 60 };
  readonly start = vi.fn();
  readonly stop = vi.fn();
  constructor(readonly context: object, options?: { gain?: number }) {
    this.gain = new Param(options?.gain ?? 1);
    made.push(this);
  }
  connect<T>(next: T): T {
    return next;
  }
}
const made: Sounding[] = [];
const clock = { currentTime: 5, sampleRate: 44_100, state: "running", decodeAudioData: async () => ({ duration: 60 }) };
for (const kind of ["Gain", "BiquadFilter", "StereoPanner", "DynamicsCompressor", "AudioBufferSource"]) vi.stubGlobal(`${kind}Node`, Sounding);
vi.stubGlobal("AudioContext", function () {
  return clock;
});
vi.stubGlobal("addEventListener", () => {});
const { sounds } = await import("./sounds.ts");
for (const url of ["lobby.mp3", "cards.mp3", "heart.mp3"]) loader.put(url, "sound", new ArrayBuffer(1));

test("music that comes back goes on where it was left", async () => {
  for (const [url, seconds] of [["lobby.mp3", 70], ["cards.mp3", 30], ["lobby.mp3", 0]] as const) {
    sounds.playMusic(url);
    await ticks.step();
    clock.currentTime += seconds;
  }
  const begins = made.filter(({ start }) => start.mock.calls.length).map(({ start }) => start.mock.lastCall);
  expect(begins).toEqual([[0, 0], [0, 0], [0, 10]]);
});

test("what sounds without end rests while the game is paused", async () => {
  const heart = sounds.playSound("heart.mp3", 0);
  await ticks.step();
  const { gain } = made.at(-1)!;
  const levels = [gain.value];
  for (const change of ["pause", "resume"] as const) {
    timer[change]();
    await ticks.step(3);
    levels.push(gain.value);
  }
  heart.stop();
  expect(levels).toEqual([1, 0, 1]);
});
