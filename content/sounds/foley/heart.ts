import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/** Where a phone can play a heart (Hz). */
const RIBS = 850;

/** One recorded beat, as it is heard in one's own ears. */
export function heartbeat(): Sound {
  const beat = recording("heart");
  const ribs = beat.gain((time) => Math.sin(2 * Math.PI * RIBS * time)).to(1);
  return beat.drive(2).highpass(110).add(ribs, 0, 0.65).to(1);
}
