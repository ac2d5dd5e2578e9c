import type { SwingSettings } from "../../src/engine/space/SwingSettings.ts";
import { placed } from "../gltf/placed.ts";
import { addCard, card } from "./card.ts";
import { EffectFile, shape } from "./EffectFile.ts";
import { comet, flash, ring } from "./glowShapes.ts";
import { POWERS } from "./powers.ts";
import { sectorOf } from "./sectorOf.ts";

const { hunger, shadow, cleansing } = POWERS;

/** Time from the start of an attack effect to its hit, in seconds. */
const HIT_TIME = 0.3;
const EFFECT_LENGTH = 0.9;
/** Height of a victim's chest above the origin of its hit effect, in metres. That origin is 0.8 m above the floor. */
const CHEST_HEIGHT = 0.3;
/** Distance from a victim's chest to its hit effect, towards the attacker, in metres. */
const CHEST_DISTANCE = 0.04;
const burst = { rate: 0, duration: 0.1, loop: false } as const;
const atHit = { ...burst, delay: HIT_TIME + 0.02 } as const;

/** Radius of a body in metres. A blow hits when its sector covers the centre of the victim. */
const BODY_RADIUS = 0.25;
/** Share of a trail's length that glows. */
const TRAIL_SHARE = 0.62;

interface Sweep extends Partial<SwingSettings> {
  /** Metres above the floor. */
  height?: number;
  /** Degrees by which it slopes from the right down to the left. */
  slant?: number;
}

/** The trail of a weapon from right to left, over just the sector that the skill hits. */
const sweep = (skill: number, edge: string, trail: string, { height = 1.15, slant = 14, ...rest }: Sweep = {}) => {
  const { reach, behind, angle } = sectorOf(skill);
  const tip = BODY_RADIUS / Math.sin((angle * Math.PI) / 180) - behind;
  const radius = reach - BODY_RADIUS - tip;
  return [
    { delay: HIT_TIME - 0.04, time: 0.08, fade: 0.2, follows: true, arc: [-angle, angle], radius, width: radius * TRAIL_SHARE, colours: [edge, trail], ...rest },
    { position: [0, height, tip], rotation: [0, 0, -slant] },
  ] as const;
};

/** Streaks along the direction of the cut. */
const cutSparks = (colours: readonly [string, string], amount = 20) =>
  [
    {
      ...atHit,
      max: amount,
      burst: amount,
      direction: [0.9, -0.15, 0.45],
      speed: [3, 8],
      spread: 24,
      gravity: 4,
      life: [0.12, 0.3],
      colours,
      picture: "soft",
      size: [0.05, 0.02],
      stretch: 0.07,
    },
    { position: [0, 1.15, 1.8] },
  ] as const;

/** Longest flight of a thrown card, in seconds. */
const FLIGHT_TIME = 1.2;
/** Keyframes of the scale of a card's tail. */
const TAIL_SCALE = [
  [0, 0.05],
  [0.1, 1],
  [FLIGHT_TIME, 1],
] as const;

/** Keyframes of a scale that is `size` from one second to another, and otherwise 0. */
const visibleBetween = (from: number, to: number, size: number) =>
  [
    [0, 0],
    [from, 0],
    [from + 0.06, size],
    [to - 0.04, size],
    [to, 0],
    [EFFECT_LENGTH, 0],
  ] as const;

/** Opaque splinters of something that breaks. */
const chips = (colours: readonly [string, string], size = 0.1) =>
  ({
    ...burst,
    max: 16,
    burst: 16,
    direction: "out",
    speed: [1.2, 3],
    gravity: 6,
    life: [0.4, 0.8],
    extent: [0.2, 0.4, 0.2],
    colours,
    alpha: [1, 0.6],
    blending: "normal",
    picture: "leaf",
    size: [size, size * 0.7],
    spin: 500,
  }) as const;

/** The moment of a hit: a star for three frames, and streaks that fly away from it. */
const impact = (name: string, colour: string, length = 0.8) =>
  new EffectFile(name, length, false)
    .glow(
      flash(colour, 1.9),
      {
        scale: [
          [0, 0.6],
          [0.03, 1],
          [0.08, 0.75],
          [0.13, 0],
          [length, 0],
        ],
      },
      { position: [0, CHEST_HEIGHT, CHEST_DISTANCE], rotation: [-90, 0, 0] },
    )
    .emit(
      { ...burst, max: 16, burst: 16, direction: "out", speed: [3, 7], drag: 0.97, gravity: 4, life: [0.12, 0.32], extent: [0.3, 0.3, 0.3], colours: ["#fff6e0", colour], picture: "soft", size: [0.055, 0.015], stretch: 0.07 },
      { position: [0, CHEST_HEIGHT, CHEST_DISTANCE] },
    )
    .light(colour, 3, 5, [
      [0, 1],
      [0.06, 1],
      [0.24, 0],
      [length, 0],
    ]);

/** A gash before the victim's chest, from the attacker's upper right to the lower left. `slant`: degrees. */
const gash = (slant: number, delay: number, edge: string, trail: string, rest: Partial<SwingSettings> = {}) => {
  const [radius, turn] = [1.5, (slant * Math.PI) / 180];
  return [
    { delay, time: 0.06, fade: 0.34, arc: [slant - 24, slant + 24], radius, width: 0.17, colours: [edge, trail], ...rest },
    { position: [-radius * Math.sin(turn), CHEST_HEIGHT - radius * Math.cos(turn), CHEST_DISTANCE], rotation: [-90, 0, 0] },
  ] as const;
};

/** Red gashes. `slants`: degrees of each. */
function cuts(name: string, slants: readonly number[]): EffectFile {
  const effect = impact(name, hunger.heart);
  for (const [i, slant] of slants.entries()) effect.swing(...gash(slant, 0.02 + i * 0.1, "#ffe0d0", "#ff1c30"));
  return effect.emit({ ...chips(["#a01424", "#4a0810"], 0.07), picture: "soft", spin: 0, speed: [2, 5], stretch: 0.05 }, { position: [0, CHEST_HEIGHT, 0] });
}

/** Stars that circle over the head. `again`: repeats as long as the effect is shown. */
const stars = (name: string, amount: number, again = false) =>
  impact(name, "#ffe070").emit(
    {
      ...burst,
      ...(again && { loop: true, duration: 1.1 }),
      max: amount * (again ? 2 : 1),
      burst: amount,
      orbit: 260,
      shape: "ring",
      extent: [0.7, 0, 0.7],
      speed: [0, 0.05],
      life: [1, 1.5],
      colours: ["#fff0a0", "#ffb020"],
      picture: "spark",
      size: [0.42, 0.24],
    },
    { position: [0, 0.85, 0] },
  );

/** Cards and scraps of cloth that flutter down. */
function cards(name: string, chest: number): EffectFile {
  const effect = impact(name, hunger.heart, 1);
  for (const [i, x] of [-0.42, 0.36, 0.05].entries())
    effect.solid(
      card(i % 2 ? "spade" : "heart"),
      {
        turn: 300 - i * 420,
        rise: [
          [0, 0.2],
          [0.15, 0.35],
          [1, -0.9],
        ],
        scale: [
          [0, 0.4],
          [0.85, 0.4],
          [1, 0],
        ],
      },
      { position: [x, chest, 0.15 * i], rotation: [40 * i - 30, 0, 30 - 25 * i] },
    );
  return effect.emit(chips(["#e8dcc0", "#b8a888"], 0.1), { position: [0, chest, 0] });
}

/**
 * Attacks of the hunters. `_attack_01` belongs to the attacker and begins when the weapon is raised; `_attack_hit`
 * appears on the victim. Creatures share all but the first with their masters. 4000 stands for all puppets.
 */
export const BLOWS: Record<string, () => EffectFile> = {
  r_2001_attack_01: () =>
    new EffectFile("r_2001_attack_01", EFFECT_LENGTH, false).swing(...sweep(200101, "#ffcf8a", "#ff3a18")).emit(...cutSparks(["#fff0c0", "#ff5a20"], 24)),
  r_2001_attack_hit: () => cuts("r_2001_attack_hit", [40]),
  // From the right and back from the left, as wide as the sector that it hits.
  r_2001_skill: () =>
    new EffectFile("r_2001_skill", EFFECT_LENGTH, false)
      .swing({ delay: 0.22, time: 0.14, fade: 0.26, arc: [-72, 66], radius: 2.9, width: 1.2, colours: ["#ffe6b0", "#e01c24"] }, { position: [0, 1.25, 0], rotation: [0, 0, -12] })
      .swing({ delay: 0.52, time: 0.14, fade: 0.3, arc: [72, -66], radius: 3, width: 1.3, colours: ["#ffe6b0", "#ff3a18"] }, { position: [0, 1.1, 0], rotation: [0, 0, 12] }),
  r_2001_skill_hit: () => cuts("r_2001_skill_hit", [-20, 25]),

  // Her rosary: a thin lash with a dark trail.
  r_2002_attack_01: () =>
    new EffectFile("r_2002_attack_01", EFFECT_LENGTH, false)
      .swing(...sweep(200201, "#d8c0ff", "#4a1cc0", { slant: 28, width: 0.6 }))
      .swing(...sweep(200201, "#d8c0ff", "#4a1cc0", { slant: -28, width: 0.6 }))
      .emit(...cutSparks(["#ffe9a0", "#8a5af0"], 18)),
  r_2002_attack_hit: () => {
    const effect = impact("r_2002_attack_hit", shadow.heart, 1.2);
    // The rings of a bell: thin waves, one after the other.
    for (const wave of [0, 0.12, 0.24])
      effect.glow(
        ring(shadow.heart, 0.9, 1, 0.7),
        {
          scale: [
            [0, 0],
            [wave + 0.01, 0.1],
            [wave + 0.28, 0.7],
            [wave + 0.3, 0],
            [1.2, 0],
          ],
        },
        { position: [0, CHEST_HEIGHT, CHEST_DISTANCE], rotation: [90, 0, 0] },
      );
    return effect.emit({ ...chips(["#7a4630", "#4a2618"], 0.07), picture: "soft" }, { position: [0, CHEST_HEIGHT, 0] });
  },

  r_2003_attack_01: () =>
    new EffectFile("r_2003_attack_01", EFFECT_LENGTH, false)
      .swing(...sweep(200301, "#fff2c8", "#e02848"))
      .emit(
        { ...chips(["#ffd060", "#e02040"], 0.09), ...atHit, burst: 22, max: 22, direction: [0.5, 0.1, 1], spread: 44, speed: [1.5, 5], drag: 0.9, gravity: 3, life: [0.5, 1.1] },
        { position: [0.1, 1.2, 1.8] },
      ),
  r_2003_attack_hit: () => stars("r_2003_attack_hit", 7),
  r_2003_skill_hit: () => stars("r_2003_skill_hit", 7, true),

  // One flat, spinning card. Three of them fly at once.
  r_2004_attack_bullet: () =>
    new EffectFile("r_2004_attack_bullet", FLIGHT_TIME)
      .solid(shape().within(placed([0, 0, 0], [-90, 0, 0], 0.8), (it) => addCard(it, "heart")), { turn: -2400 * FLIGHT_TIME }, { rotation: [6, 0, 24] })
      .glow(comet("#ff2a3c", 0.24, 1.5), { scale: TAIL_SCALE }, { position: [0, 0, 0.1], rotation: [0, 0, 24] })
      .glow(comet("#ffd8b0", 0.05, 0.9), { scale: TAIL_SCALE }, { position: [0, 0.01, 0.1], rotation: [0, 0, 24] }),
  r_2004_attack_hit: () => cards("r_2004_attack_hit", CHEST_HEIGHT),
  // On the floor, where the hidden card lay.
  r_2004_skill_hit: () =>
    cards("r_2004_skill_hit", 1.1).emit({
      ...burst,
      max: 40,
      burst: 40,
      speed: [1, 3],
      spread: 14,
      life: [0.4, 0.8],
      extent: [0.8, 0.1, 0.8],
      colours: ["#ffd27a", "#ff4a12"],
      picture: "flame",
      size: [0.5, 0.1],
    }),

  // Five threads, one from each finger, strike together.
  r_2005_attack_01: () =>
    new EffectFile("r_2005_attack_01", EFFECT_LENGTH, false)
      .swing(...sweep(200501, "#fff4d8", "#c89050", { width: 0.5, blades: 5, apart: 0.14, fade: 0.3 }))
      .emit(...cutSparks(["#fff4d8", "#c89050"], 12)),
  // Threads that wind round the victim and tighten.
  r_2005_attack_hit: () =>
    impact("r_2005_attack_hit", "#ffe8b0", 1)
      .swing({ delay: 0.02, time: 0.2, fade: 0.5, arc: [-200, 160], radius: 0.5, width: 0.07, colours: ["#fff4d8", "#c89050"], blades: 4, apart: 0.2 }, { position: [0, CHEST_HEIGHT - 0.15, 0], rotation: [0, 0, 9] })
      .swing({ delay: 0.08, time: 0.2, fade: 0.5, arc: [200, -160], radius: 0.46, width: 0.07, colours: ["#fff4d8", "#c89050"], blades: 3, apart: 0.24 }, { position: [0, CHEST_HEIGHT - 0.1, 0], rotation: [0, 0, -12] }),

  r_2006_skill_hit: () =>
    impact("r_2006_skill_hit", hunger.heart, 1.2).emit(
      { ...chips(["#c01830", "#5a0814"], 0.13), max: 40, burst: 40, picture: "drop", spin: 0, extent: [0.7, 0.3, 0.7], speed: [0.3, 1.2] },
      { position: [0, 0.9, 0] },
    ),

  r_2008_attack_01: () =>
    new EffectFile("r_2008_attack_01", EFFECT_LENGTH, false).swing(...sweep(200801, "#eafff6", "#10c090")).emit(...cutSparks(["#e8fff8", "#2aba98"], 24)),
  r_2008_attack_hit: () =>
    impact("r_2008_attack_hit", "#8affd8")
      .emit(
        {
          ...burst,
          max: 22,
          burst: 22,
          direction: "out",
          speed: [1.5, 4],
          gravity: 8,
          life: [0.3, 0.6],
          colours: ["#fff4c0", "#ff9030"],
          picture: "spark",
          size: [0.12, 0.03],
        },
        { position: [0, CHEST_HEIGHT, 0] },
      )
      .emit({ ...chips([cleansing.heart, cleansing.rim], 0.1), picture: "drop", spin: 0 }, { position: [0, CHEST_HEIGHT + 0.2, 0] }),

  // The victim seems to turn to glass: splinters hang in the air.
  r_2008_skill_hit: () =>
    impact("r_2008_skill_hit", shadow.heart, 1.2).emit(
      {
        ...burst,
        max: 36,
        burst: 36,
        direction: "out",
        speed: [0.6, 1.6],
        drag: 0.95,
        life: [0.9, 1.3],
        extent: [0.5, 1.5, 0.5],
        colours: ["#f0e8ff", shadow.heart],
        picture: "spark",
        size: [0.34, 0.1],
      },
      { position: [0, 0, 0] },
    ),

  r_3001_attack_01: () =>
    new EffectFile("r_3001_attack_01", EFFECT_LENGTH, false)
      .swing(...sweep(300101, "#ffe8d0", "#f05a30", { height: 0.8 }))
      .emit(...cutSparks(["#ffe8d0", "#f05a30"], 10)),
  // Its scream: rings that widen towards the victim.
  r_3002_attack_01: () => {
    const effect = new EffectFile("r_3002_attack_01", EFFECT_LENGTH, false);
    for (const [i, start] of [0.16, 0.21, 0.26, 0.31].entries())
      effect.glow(ring(shadow.heart, 0.8, 1, 0.7), { scale: visibleBetween(start, start + 0.16, 0.2 + i * 0.14) }, { position: [0, 0.95 + i * 0.08, 0.6 + i * 0.45], rotation: [90, 0, 0] });
    // The air that the scream carries along.
    return effect.emit(
      { ...atHit, duration: 0.3, rate: 70, max: 40, burst: 16, direction: [0, 0.2, 1], spread: 14, speed: [6, 11], drag: 0.94, life: [0.16, 0.3], extent: [0.2, 0.2, 0.1], colours: ["#fff0f4", shadow.heart], picture: "soft", size: [0.07, 0.16], stretch: 0.08 },
      { position: [0, 0.9, 0.5] },
    );
  },
  // A stilt strikes from above and raises dust.
  r_3003_attack_01: () =>
    new EffectFile("r_3003_attack_01", EFFECT_LENGTH, false)
      .swing(...sweep(300301, "#fff2ea", "#d82030", { height: 0.9, slant: 40 }))
      .emit({ ...chips(["#8a7a64", "#4a4238"], 0.3), picture: "smoke", ...atHit, gravity: 0.5, speed: [0.4, 1.2] }, { position: [0, 0.2, 1.9] }),
  r_3004_attack_01: () =>
    new EffectFile("r_3004_attack_01", EFFECT_LENGTH, false).swing(...sweep(300401, "#ffe0d8", "#e01830", { height: 0.85, slant: 4 })).emit(...cutSparks(["#ffe0d8", "#e01830"], 14)),
  r_3005_attack_01: () =>
    new EffectFile("r_3005_attack_01", EFFECT_LENGTH, false)
      .swing(...sweep(300501, "#fff0d0", "#b07840", { height: 0.9 }))
      .emit({ ...chips(["#c8a070", "#5a3c22"], 0.12), ...atHit, direction: [0.3, 0.1, 1], spread: 35 }, { position: [0, 1.1, 0.9] }),
  // Two rows of teeth: one cut from above, one from below.
  r_3008_attack_01: () =>
    new EffectFile("r_3008_attack_01", EFFECT_LENGTH, false)
      .swing(...sweep(300801, "#f0fff8", "#18b088", { height: 0.95, slant: 20 }))
      .swing(...sweep(300801, "#f0fff8", "#18b088", { height: 0.95, slant: -20 }))
      .emit(...cutSparks(["#d8fff0", "#2a9a78"], 14)),
  r_3001_attack_hit: () => impact("r_3001_attack_hit", "#ff9a60", 0.7).swing(...gash(40, 0.02, "#ffe8d0", "#ff4a30", { blades: 3, apart: 0.16, width: 0.1 })),

  r_4000_attack_01: () =>
    new EffectFile("r_4000_attack_01", EFFECT_LENGTH, false)
      .swing(...sweep(800101, "#ffe8c0", "#a06a30", { height: 1 }))
      .emit({ ...chips(["#9a7248", "#5a3c22"], 0.08), ...atHit, burst: 8 }, { position: [0, 1.2, 1.3] }),
  r_4000_attack_hit: () => impact("r_4000_attack_hit", "#e8d0a0").emit(chips(["#a87c50", "#5a3c22"], 0.13), { position: [0, CHEST_HEIGHT, 0] }),
};
