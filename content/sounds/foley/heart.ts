import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/** A heartbeat. Phones play only its added copy at six times the speed, which begins softly so that it doesn't knock. */
export function heartbeat(): Sound {
  const knock = recording("heart", 6).gain((time) => 1 - Math.exp(-time / 0.012));
  return recording("heart").drive(2).highpass(110).add(knock, 0, 0.8).to(1);
}
