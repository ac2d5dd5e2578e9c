import { RATE, type Sound } from "./kit/Sound.ts";

type Biquad = readonly [b0: number, b1: number, b2: number, a1: number, a2: number];

/** First filter of ITU-R BS.1770: a high shelf, as the head causes it. */
function headShelf(): Biquad {
  const warped = Math.tan((Math.PI * 1681.97) / RATE);
  const [high, middle, quality] = [10 ** (4 / 20), 10 ** (2 / 20), 0.7072];
  const scale = 1 + warped / quality + warped ** 2;
  return [
    (high + (middle * warped) / quality + warped ** 2) / scale,
    (2 * (warped ** 2 - high)) / scale,
    (high - (middle * warped) / quality + warped ** 2) / scale,
    (2 * (warped ** 2 - 1)) / scale,
    (1 - warped / quality + warped ** 2) / scale,
  ];
}

/** Second filter of ITU-R BS.1770: a high-pass, since ears hardly hear the lowest tones. */
function bassCut(): Biquad {
  const warped = Math.tan((Math.PI * 38.135) / RATE);
  const scale = 1 + warped / 0.5003 + warped ** 2;
  return [1, -2, 1, (2 * (warped ** 2 - 1)) / scale, (1 - warped / 0.5003 + warped ** 2) / scale];
}

const HEARING_FILTERS = [headShelf(), bassCut()];
/** Length of a measured moment, and time between two, in seconds. */
const WINDOW = 0.4;
const HOP = 0.05;

function filterForEar(samples: Float32Array): Float64Array {
  let heard = Float64Array.from(samples);
  for (const [b0, b1, b2, a1, a2] of HEARING_FILTERS) {
    let [x1, x2, y1, y2] = [0, 0, 0, 0];
    heard = heard.map((x) => {
      const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
      [x2, x1, y2, y1] = [x1, x, y1, y];
      return y;
    });
  }
  return heard;
}

const decibels = (power: number) => -0.691 + 10 * Math.log10(power + 1e-12);

/** Loudness of the loudest 0.4 s and of the whole sound, in LUFS. Shorter sounds are followed by silence. */
export function loudness(channels: readonly Sound[]): { loudest: number; whole: number } {
  const hop = Math.round(HOP * RATE);
  const hops: number[] = [];
  let length = 1;
  for (const channel of channels) {
    length = channel.samples.length;
    for (const [i, sample] of filterForEar(channel.samples).entries()) {
      const index = Math.floor(i / hop);
      hops[index] = (hops[index] ?? 0) + sample * sample;
    }
  }
  const wide = Math.round(WINDOW / HOP);
  const windows = hops.map((_, index) => hops.slice(index, index + wide).reduce((sum, part) => sum + part, 0) / (wide * hop));
  return { loudest: decibels(Math.max(...windows)), whole: decibels(hops.reduce((sum, part) => sum + part, 0) / length) };
}
