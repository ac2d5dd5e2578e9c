import type { Body } from "../body/Body.ts";
import { plain } from "../body/cloth.ts";
import { addArm, addFoot, addHand, addLeg, SIDES, type Foot, type Hand } from "../body/limbs.ts";
import type { Swatch } from "../body/Skin.ts";

export interface LimbSet {
  sleeve: Swatch;
  /** Five radii from the shoulder to the wrist, in metres. */
  arm: readonly number[];
  /** The bare arm below a short sleeve. */
  bare?: { paint: Swatch; arm: readonly number[]; sleeveTo: number };
  hand: Hand;
  leg: Swatch;
  /** Radii from the hip to the ankle. */
  thigh: readonly number[];
  foot: Foot;
}

/** Adds both arms and both legs in the same clothes. */
export function addLimbs(body: Body, set: LimbSet): void {
  const sole = body.skin.add(12, 12, plain("#241a19"));
  for (const [side] of SIDES) {
    if (set.bare) addArm(body, side, set.bare.paint, set.bare.arm, 1, set.bare.sleeveTo - 0.1);
    addArm(body, side, set.sleeve, set.arm, set.bare?.sleeveTo ?? 1);
    addHand(body, side, set.hand);
    addLeg(body, side, set.leg, set.thigh);
    addFoot(body, side, { sole, ...set.foot });
  }
}
