import { path, swell } from "../../kit/curves.ts";
import { noise } from "../../kit/noise.ts";
import { saw, tone } from "../../kit/tone.ts";
import type { Instrument } from "../score.ts";
import { strings } from "./strings.ts";

/** Long bows that overlap. */
export const longBow =
  (bright: number): Instrument =>
  (frequencies, seconds) => {
    const rise = Math.min(0.9, seconds * 0.35);
    return strings(frequencies, seconds + 0.6, bright).gain(swell(rise, seconds - rise, 0.6));
  };

/** Short bows that bite. */
export const shortBow =
  (bright: number): Instrument =>
  (frequencies, seconds) => {
    const held = Math.min(0.16, seconds * 0.8);
    const bite = noise(0.03)
      .bandpass(2200, 0.7)
      .gain(path([0, 1], [0.03, 0]));
    return strings(frequencies, held + 0.09, bright)
      .gain(path([0, 0], [0.012, 1], [held, 0.45], [held + 0.09, 0]))
      .add(bite, 0, 0.12);
  };

/** The bow trembles on the string. */
export const tremolo =
  (bright: number): Instrument =>
  (frequencies, seconds) =>
    longBow(bright)(frequencies, seconds).gain((time) => 0.55 + 0.45 * Math.abs(Math.sin(time * 2 * Math.PI * 6.5)));

/** One violin that slides into its notes and enjoys them. */
export const violin: Instrument = (frequencies, seconds) => {
  const note = frequencies[0];
  const sound = tone(
    seconds + 0.1,
    (time) => {
      const vibrato = 0.009 * Math.min(1, Math.max(0, (time - 0.15) * 3)) * Math.sin(2 * Math.PI * 5.4 * time);
      return note * (1 - 0.055 * Math.exp(-time * 26) + vibrato);
    },
    saw,
  );
  const bow = swell(0.07, seconds - 0.12, 0.15);
  const air = noise(seconds + 0.1)
    .bandpass(3800, 0.7)
    .gain(0.02);
  return sound
    .lowpass(3600)
    .boost(460, 3, 1)
    .boost(980, 3, 0.7)
    .boost(2700, 1.5, 0.9)
    .add(air)
    .gain(bow)
    .to(1);
};
