import type { Instrument } from "../score.ts";
import { orchestra } from "./orchestra.ts";

const comb = orchestra("Music Box");

/** The note e5 is out of tune. */
const bent = (frequency: number) => (Math.abs(frequency - 659.3) < 5 ? frequency * 0.988 : frequency);

export const musicBox: Instrument = (frequencies, seconds) => comb(frequencies.map(bent), seconds);
