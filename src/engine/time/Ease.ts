/** Easing function: `time` goes from 0 to `duration`, the result from `begin` to `begin + change`. */
export type EaseCurve = (time: number, begin: number, change: number, duration: number) => number;

/** Creates an easing function from a curve between 0 and 1. */
const curve =
  (shape: (share: number) => number): EaseCurve =>
  (time, begin, change, duration) =>
    begin + change * (duration > 0 ? shape(time / duration) : 1);

const power = (exponent: number) => (share: number) => share ** exponent;
const out = (shape: (share: number) => number) => (share: number) => 1 - shape(1 - share);
const inOut = (shape: (share: number) => number) => (share: number) =>
  share < 0.5 ? shape(share * 2) / 2 : 1 - shape(2 - share * 2) / 2;

/** Overshoot of the "back" curves, about 10 %. */
const BACK_OVERSHOOT = 1.70158;
const back = (share: number) => share * share * ((BACK_OVERSHOOT + 1) * share - BACK_OVERSHOOT);
const sine = (share: number) => 1 - Math.cos((share * Math.PI) / 2);
const expo = (share: number) => (share === 0 ? 0 : 2 ** (10 * (share - 1)));

function bounceOut(share: number): number {
  if (share < 1 / 2.75) return 7.5625 * share ** 2;
  if (share < 2 / 2.75) return 7.5625 * (share - 1.5 / 2.75) ** 2 + 0.75;
  if (share < 2.5 / 2.75) return 7.5625 * (share - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (share - 2.625 / 2.75) ** 2 + 0.984375;
}

export const Ease = {
  linear: curve((share) => share),
  quadOut: curve(out(power(2))),
  cubicIn: curve(power(3)),
  cubicOut: curve(out(power(3))),
  cubicInOut: curve(inOut(power(3))),
  sineInOut: curve(inOut(sine)),
  expoOut: curve(out(expo)),
  backIn: curve(back),
  backOut: curve(out(back)),
  bounceOut: curve(bounceOut),
} satisfies Record<string, EaseCurve>;
