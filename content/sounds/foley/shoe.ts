import { swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { noise } from "../kit/noise.ts";
import type { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { thud } from "./impacts.ts";

/** Leather sole on a flagstone: heel, then the ball of the foot, with a little grit. */
export function shoe(): Sound {
  const roll = dice.between(0.055, 0.085);
  const heel = thud(dice.between(95, 125), 0.09).add(strike("stone", dice.between(420, 620), 1.1), 0, 0.55);
  const ball = strike("stone", dice.between(700, 950), 1.6).add(
    noise(0.05)
      .bandpass(2600, 0.7)
      .gain(swell(0.008, 0.004, 0.038))
      .to(0.35),
  );
  const grit = noise(0.09)
    .map((sample) => sample ** 7)
    .bandpass(dice.between(3200, 4800), 0.8)
    .gain(swell(0.02, 0.02, 0.05));
  return heel
    .add(ball, roll, dice.between(0.35, 0.6))
    .add(grit.to(1), roll * 0.7, dice.between(0.08, 0.3))
    .to(1);
}
