import type { Build } from "./makeRig.ts";

/** Proportions of the hiders' skeleton, 1.62 m tall. */
export const HIDER: Build = {
  hip: 0.84,
  hipWidth: 0.082,
  thigh: 0.385,
  calf: 0.375,
  torso: 0.43,
  neck: 0.045,
  head: 0.33,
  shoulder: 0.15,
  upperArm: 0.235,
  forearm: 0.215,
  hand: 0.15,
  foot: 0.2,
};

/** Proportions of the hunters' skeleton, 2.2 m tall when it stands straight. */
export const MONSTER: Build = {
  hip: 1.08,
  hipWidth: 0.12,
  thigh: 0.5,
  calf: 0.48,
  torso: 0.66,
  neck: 0.1,
  head: 0.36,
  shoulder: 0.24,
  upperArm: 0.4,
  forearm: 0.4,
  hand: 0.27,
  foot: 0.3,
};
