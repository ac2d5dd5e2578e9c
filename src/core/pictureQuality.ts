import { storage } from "../engine/device/storage.ts";
import { ticks } from "../engine/time/ticks.ts";
import { AppConfig } from "./AppConfig.ts";

/** Quality levels from best to worst. `pixels`: resolution of 3D scenes in pixels per CSS pixel. */
const LEVELS = [
  { pixels: 2, isCheap: false },
  { pixels: 1.4, isCheap: false },
  { pixels: 1, isCheap: true },
] as const;

/** Key in local storage for the last level. */
const LEVEL_KEY = "s_pictureStep";
/** Playing time for each decision, in ms. */
const SAMPLE_TIME = 3000;
/** Minimum number of frames for a decision. */
const MIN_FRAMES = 6;
/** Median frame time from which the quality drops, in ms. Phones that save battery have 33 ms. */
const MAX_FRAME_TIME = 36;

let step = 0;
let times: number[] = [];

function setLevel(next: number): void {
  step = next;
  AppConfig.IS_CHEAP_PHONE = LEVELS[step].isCheap;
  storage.set(LEVEL_KEY, String(step));
}

/** Reduces the picture quality on slow devices. */
export const pictureQuality = {
  /** Whether a match is running. Frame times count only then. */
  isPlaying: (): boolean => false,

  get pixels(): number {
    return LEVELS[step].pixels;
  },

  /** Starts measuring, one level better than at the end of the last visit. */
  watch(): void {
    const last = Number(storage.get(LEVEL_KEY)) || 0;
    setLevel(Math.min(LEVELS.length, Math.max(1, last)) - 1);
    ticks.add("draw", this, () => this.isPlaying() && this.addFrame(ticks.frameTime));
  },

  /** `time`: time since the last frame in ms. */
  addFrame(time: number): void {
    times.push(time);
    if (times.length < MIN_FRAMES || times.reduce((sum, each) => sum + each, 0) < SAMPLE_TIME) return;
    // The median ignores single slow frames.
    const middle = times.sort((a, b) => a - b)[times.length >> 1];
    times = [];
    if (middle > MAX_FRAME_TIME && step < LEVELS.length - 1) setLevel(step + 1);
  },
};
