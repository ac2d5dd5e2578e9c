import type { Sound } from "../kit/Sound.ts";
import { thud } from "./impacts.ts";

/** One beat: the big valves shut, then the small ones. */
export const heart = (): Sound => thud(58, 0.2).add(thud(76, 0.15), 0.27, 0.65).lowpass(800).to(1);
