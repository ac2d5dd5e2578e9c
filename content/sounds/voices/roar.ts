import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/** Roar of a beast. A lower speed makes it bigger. */
export const roar = (speed: number): Sound => recording("monsterRoar", speed).highpass(200).to(1);
