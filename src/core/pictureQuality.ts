import { storage } from "../engine/device/storage.ts";
import { ticks } from "../engine/time/ticks.ts";
import { AppConfig } from "./AppConfig.ts";

/** From the finest picture to the cheapest. `pixels`: how many along a side 3D scenes draw for each of the page. */
const STEPS = [
  { pixels: 2, isCheap: false },
  { pixels: 1.4, isCheap: false },
  { pixels: 1, isCheap: true },
] as const;

/** Key in local storage: the step that the last visit ended with. */
const STEP = "s_pictureStep";
/** ms of play that are judged together, and how many pictures must have come in them. */
const JUDGED = 3000;
const FEWEST = 6;
/** ms between two pictures. A phone that saves its battery shows one every 33 ms. */
const SLOW = 36;

let step = 0;
let times: number[] = [];

function take(next: number): void {
  step = next;
  AppConfig.IS_CHEAP_PHONE = STEPS[step].isCheap;
  storage.set(STEP, String(step));
}

/** Makes the picture cheaper when the device can't keep up, without anybody choosing it. */
export const pictureQuality = {
  /** Whether a match runs: only then pictures are judged. */
  isPlaying: (): boolean => false,

  get pixels(): number {
    return STEPS[step].pixels;
  },

  /** Watches how fast pictures come. Each visit begins one step finer than the last one ended. */
  watch(): void {
    const last = Number(storage.get(STEP)) || 0;
    take(Math.min(STEPS.length, Math.max(1, last)) - 1);
    ticks.add("draw", this, () => this.isPlaying() && this.judge(ticks.frameTime));
  },

  /** `time`: ms since the last picture. */
  judge(time: number): void {
    times.push(time);
    if (times.length < FEWEST || times.reduce((sum, each) => sum + each, 0) < JUDGED) return;
    // Half of them: single slow ones have other reasons.
    const middle = times.sort((a, b) => a - b)[times.length >> 1];
    times = [];
    if (middle > SLOW && step < STEPS.length - 1) take(step + 1);
  },
};
