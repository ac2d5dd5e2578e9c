import type { Instrument } from "../score.ts";
import { orchestra } from "./orchestra.ts";

const comb = orchestra("Music Box");

/** The tooth for e5 has been bent, and nobody has mended it. */
const bent = (frequency: number) => (Math.abs(frequency - 659.3) < 5 ? frequency * 0.988 : frequency);

export const musicBox: Instrument = (frequencies, seconds) => comb(frequencies.map(bent), seconds);
