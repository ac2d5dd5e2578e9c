/** Largest change of the playback rate. */
const SPEED_RANGE = 0.04;
/** Largest change of the volume, in dB. */
const GAIN_RANGE = 1.5;

let plays = 0;

/** Low-discrepancy sequence from -1 to 1: successive values are never close. */
const spread = (share: number) => ((plays * share) % 1) * 2 - 1;

/** Playback rate and gain that vary a little with each play. */
export function randomVariation(): { speed: number; gain: number } {
  plays++;
  return { speed: 1 + SPEED_RANGE * spread(0.7549), gain: 10 ** ((GAIN_RANGE * spread(0.5698)) / 20) };
}
