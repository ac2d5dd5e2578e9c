import type { Sound } from "../kit/Sound.ts";
import { thud } from "./impacts.ts";

/** One beat: the big valves shut, then the small ones. */
export const heart = (): Sound => thud(46, 0.22).add(thud(62, 0.16), 0.27, 0.65).lowpass(190).to(1);
