/*
 * Assembles the recurring kinds of effect from glowing shapes, emitters and a light, coloured by
 * the heart and rim of one power. Every recipe creates its own `EffectFile` with a fixed or
 * computed length and returns it, so callers can chain more parts without touching other effects.
 * Times in the keyframes are seconds from the start and are matched by hand to that length:
 * whoever changes a length must move the last keys too.
 */
import { EffectFile } from "./EffectFile.ts";
import { beam, disc, ring, ripple, shell } from "./glowShapes.ts";
import type { Power } from "./powers.ts";

/** Templates that most powers use. Each returns an effect that can be extended before it is written. */

/** A short glow in the hand of a character who uses an item. */
export function inHand(name: string, { heart, rim }: Power): EffectFile {
  // Light gathers, then bursts. The first emitter has negative speeds along "out", so its motes
  // move inwards, at most 0.6 * 0.7 = 0.42 m, and grow on the way. The sparks wait until 0.6 s,
  // just after ring and light peak at 0.5 s. Both glows and the light reach 0 at 1.4 s, the length
  // of the effect.
  return new EffectFile(name, 1.4, false)
    .glow(
      ring(rim, 0.05, 0.4, 0.6),
      {
        turn: 180,
        scale: [
          [0, 0.1],
          [0.5, 1],
          [1.4, 0],
        ],
      },
      { rotation: [70, 0, 20] },
    )
    .glow(
      disc(heart, 0.28),
      {
        scale: [
          [0, 0],
          [0.4, 1.2],
          [1.4, 0],
        ],
      },
      { rotation: [90, 0, 0] },
    )
    .emit({
      max: 30,
      rate: 30,
      duration: 0.9,
      loop: false,
      direction: "out",
      speed: [-0.6, -0.3],
      life: [0.4, 0.7],
      extent: [0.9, 0.9, 0.9],
      colours: [rim, heart],
      size: [0.03, 0.09],
    })
    .emit({
      max: 18,
      rate: 0,
      burst: 18,
      delay: 0.6,
      duration: 0.1,
      loop: false,
      direction: "out",
      speed: [0.8, 1.6],
      gravity: 1.2,
      life: [0.4, 0.8],
      extent: [0.1, 0.1, 0.1],
      colours: [heart, rim],
      picture: "spark",
      size: [0.08, 0.02],
    })
    .light(rim, 2.4, 7, [
      [0, 0],
      [0.5, 1],
      [1.4, 0],
    ]);
}

/** A wave over the ground that affects all characters within `radius` metres. `gathering`: seconds until it starts. */
export function overGround(name: string, { heart, rim }: Power, radius: number, points = 6, gathering = 0): EffectFile {
  // The wave itself takes 1.6 s; gathering comes on top, so a gathering of 1 s gives 2.6 s.
  const length = gathering + 1.6;
  // Keys of a ring that stays small while the power gathers, sweeps out to `width` and then
  // collapses within 0.05 s. Times must ascend, so `end` has to exceed `start` + 0.1 and stay
  // below 1.55. For wave(0.1, 1.1, 5) without gathering: 0.1 at 0.1 s, 0.4 at 0.2 s, 5 at 1.1 s, 0
  // at 1.15 s.
  const wave = (start: number, end: number, width: number) =>
    [
      [0, 0],
      [gathering + start, 0.1],
      [gathering + start + 0.1, 0.4],
      [gathering + end, width],
      [gathering + end + 0.05, 0],
      [length, 0],
    ] as const;
  // Circle, beam and light swell during the gathering, while the burst is delayed until it ends.
  // The rim's ripple follows the heart's by 0.3 s at its widest and reaches 0.9 of the radius.
  // Burst speeds run from 3 to `radius` * 0.8, which ascends for radii above 3.75: a radius of 5
  // gives 3 to 4.
  return new EffectFile(name, length, false)
    .circle(
      rim,
      1.6,
      points,
      {
        turn: 120,
        scale: [
          [0, 0.2],
          [0.3 + gathering, 1],
          [1.2 + gathering, 1.15],
          [length, 0],
        ],
      },
      0.06,
    )
    .glow(ripple(heart), { scale: wave(0.1, 1.1, radius) }, { position: [0, 0.12, 0] })
    .glow(ripple(rim), { scale: wave(0.25, 1.4, radius * 0.9) }, { position: [0, 0.3, 0] })
    .glow(beam(rim, 0.5, 3, 0.9), {
      scale: [
        [0, 0],
        [0.2 + gathering, 1],
        [1 + gathering, 0.7],
        [length, 0],
      ],
    })
    .emit(
      {
        max: 80,
        rate: 0,
        burst: 80,
        delay: gathering,
        duration: 0.2,
        loop: false,
        direction: "out",
        speed: [3, radius * 0.8],
        drag: 0.5,
        life: [0.6, 1.3],
        shape: "ring",
        extent: [1, 0, 1],
        colours: [heart, rim],
        size: [0.5, 0.1],
      },
      { position: [0, 0.3, 0] },
    )
    .light(rim, 7, 15, [
      [0, 0],
      [0.15 + gathering, 1],
      [0.7 + gathering, 0.7],
      [length, 0],
    ]);
}

/** A lasting effect round a body. */
export function roundBody(name: string, { heart, rim }: Power, height = 1.7): EffectFile {
  // Made to repeat without a jump: the circle makes one full turn and the light returns to its
  // first value, 0.8, at 3 s. The haze is centred at half of `height`, 0.85 m for the default, and
  // fades in and out because its alpha is 0 at both ends.
  return new EffectFile(name, 3)
    .circle(rim, 0.75, 5, { turn: 360 })
    .emit(
      {
        max: 30,
        rate: 14,
        orbit: 120,
        shape: "ring",
        extent: [1.1, 0, 1.1],
        speed: [0.5, 1.1],
        spread: 5,
        life: [1, 1.6],
        colours: [heart, rim],
        size: [0.2, 0.04],
      },
      { position: [0, 0.1, 0] },
    )
    .emit(
      {
        max: 14,
        rate: 6,
        speed: [0.05, 0.2],
        extent: [0.7, height, 0.7],
        life: [0.8, 1.4],
        colours: [rim, rim],
        alpha: [0, 0],
        peak: 0.5,
        size: [0.6, 0.9],
      },
      { position: [0, height / 2, 0] },
    )
    .light(rim, 1.2, 6, [
      [0, 0.8],
      [0.7, 1.1],
      [1.3, 0.75],
      [2.2, 1.15],
      [3, 0.8],
    ]);
}

/** The impact of a power: a flash, sparks and smoke. `height`: metres above the origin. */
export function strike(name: string, { heart, rim }: Power, height = 1.1): EffectFile {
  // Everything is centred at `height`, with the light 0.3 m above. The flash is gone after 0.25 s
  // and the ring after 0.45 s; sparks fall, while the smoke drifts up. Smoke needs normal
  // blending: its near-black end colour would add next to nothing to the picture.
  return new EffectFile(name, 0.6, false)
    .glow(
      disc(heart, 1.1),
      {
        scale: [
          [0, 0.1],
          [0.08, 1.2],
          [0.25, 0],
        ],
      },
      { position: [0, height, 0], rotation: [90, 0, 0] },
    )
    .glow(
      ring(rim, 0.7, 1, 0.7),
      {
        scale: [
          [0, 0.1],
          [0.4, 1.5],
          [0.45, 0],
        ],
      },
      { position: [0, height, 0], rotation: [35, 0, 0] },
    )
    .emit(
      {
        max: 34,
        rate: 0,
        burst: 34,
        duration: 0.1,
        loop: false,
        direction: "out",
        speed: [2, 5],
        drag: 0.6,
        gravity: 4,
        life: [0.3, 0.7],
        extent: [0.2, 0.2, 0.2],
        colours: [heart, rim],
        picture: "spark",
        size: [0.3, 0.06],
      },
      { position: [0, height, 0] },
    )
    .emit(
      {
        max: 8,
        rate: 0,
        burst: 8,
        duration: 0.1,
        loop: false,
        direction: "out",
        speed: [0.2, 0.8],
        gravity: -0.4,
        life: [0.6, 1.1],
        colours: [rim, "#141018"],
        alpha: [0.5, 0],
        blending: "normal",
        picture: "smoke",
        size: [0.5, 1.2],
        spin: 40,
      },
      { position: [0, height, 0] },
    )
    .light(
      heart,
      4,
      9,
      [
        [0, 1],
        [0.12, 0.8],
        [0.6, 0],
      ],
      { position: [0, height + 0.3, 0] },
    );
}

/** A power that leaves a body. */
export function fading(name: string, { heart, rim }: Power): EffectFile {
  // The shell swells briefly to 1.15 and shrinks to nothing at 0.9 s, together with the light. The
  // motes all leave at once, spread over the height of a body, and negative gravity lifts them.
  return new EffectFile(name, 0.9, false)
    .glow(shell(rim, [0.6, 1, 0.6], [0, 1, 0]), {
      scale: [
        [0, 1],
        [0.3, 1.15],
        [0.9, 0],
      ],
    })
    .emit(
      {
        max: 36,
        rate: 0,
        burst: 36,
        duration: 0.1,
        loop: false,
        speed: [0.5, 1.6],
        gravity: -0.6,
        life: [0.5, 1.1],
        extent: [0.8, 1.7, 0.8],
        colours: [heart, rim],
        size: [0.2, 0.04],
      },
      { position: [0, 0.9, 0] },
    )
    .light(rim, 1.6, 5, [
      [0, 1],
      [0.9, 0],
    ]);
}
