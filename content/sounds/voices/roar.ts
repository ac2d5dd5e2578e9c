import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/** A beast that opens its jaws; the slower, the bigger. */
export const roar = (speed: number): Sound => recording("monsterRoar", speed).highpass(200).to(1);
