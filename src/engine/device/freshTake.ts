/** How much faster or slower a play may be, and how many dB louder or fainter. */
const SPEED = 0.04;
const LEVEL = 1.5;

let plays = 0;

/** From -1 to 1; multiples of such a number never come near each other soon. */
const spread = (share: number) => ((plays * share) % 1) * 2 - 1;

/** What lives never sounds the same twice, though it was recorded once. */
export function freshTake(): { speed: number; gain: number } {
  plays++;
  return { speed: 1 + SPEED * spread(0.7549), gain: 10 ** ((LEVEL * spread(0.5698)) / 20) };
}
