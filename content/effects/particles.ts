/*
 * Emitter settings for effects to take over into their own. Flames scale with the size they are
 * given: a height of 2 m gives speeds of 1.6 to 2.8 m/s.
 */
import { POWERS } from "./powers.ts";

const { fire, water } = POWERS;

/** Emitter settings that several effects share. Sizes are metres. */
export const flames = (width: number, height: number) =>
  ({
    max: 40,
    rate: 34,
    speed: [height * 0.8, height * 1.4],
    spread: 8,
    life: [0.4, 0.8],
    extent: [width, 0.1, width],
    colours: [fire.heart, fire.rim],
    picture: "flame",
    size: [0.75, 0.15],
  }) as const;

export const drops = {
  picture: "drop",
  direction: [0, -1, 0],
  speed: [1, 2],
  spread: 4,
  gravity: 4,
  size: [0.09, 0.06],
  colours: [water.heart, water.rim],
} as const;

/**
 * Alpha is 0 at both ends of a puff's life, so puffs neither pop up nor vanish abruptly.
 */
export const smoke = { blending: "normal", picture: "smoke", spin: 25, alpha: [0, 0], peak: 0.55, gravity: -0.1, size: [0.9, 2.2] } as const;
