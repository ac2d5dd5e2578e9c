import type { Sound } from "../kit/Sound.ts";
import { thud } from "./impacts.ts";

/** One beat: the big valves shut, then the small ones. */
export const heart = (): Sound =>
  thud(62, 0.2).add(thud(84, 0.15), 0.27, 0.65).highpass(75).boost(340, 0.7, 1.5).lowpass(900).to(1);
