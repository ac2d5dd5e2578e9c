import { club, lamp, lightCone, rosary, spear, splinters, stilt, teeth, threads, windings } from "./blowShapes.ts";
import { card } from "./card.ts";
import { EffectFile } from "./EffectFile.ts";
import { disc, ring, slash } from "./glowShapes.ts";
import { POWERS } from "./powers.ts";

const { hunger, shadow, cleansing } = POWERS;

/** Seconds from the start of an attack until it hits: the weapon is before the body then. */
const STRIKE = 0.6;
const LENGTH = 0.9;
/** Hits are shown 0.8 m above the floor; this is from there to a chest. */
const CHEST = 0.3;
/** They look the way that the blow went: this is between the body and who struck. */
const FRONT = -0.25;
/** Degrees that a weapon would turn in the whole length. */
const SWEEP = 330;

/** Turns so that what lies towards +z hits in time; `lean`: degrees that the circle is aslant; `way` -1: from the other side. */
const swung = (height: number, lean: number, time = STRIKE, way = 1) =>
  [
    {
      turn: SWEEP * way,
      from: (-SWEEP * way * time) / LENGTH,
      scale: [
        [0, 0],
        [time - 0.2, 0],
        [time - 0.16, 1],
        [time + 0.1, 1],
        [time + 0.2, 0],
        [LENGTH, 0],
      ],
    },
    { position: [0, height, 0], rotation: [0, 0, lean] },
  ] as const;

const burst = { rate: 0, duration: 0.1, loop: false } as const;
const atStrike = { ...burst, delay: STRIKE - 0.04 } as const;

/** Where the air closes behind a weapon. */
const trail = (colour: string, radius: number, angle = 100, width = 0.16) => slash(colour, radius, angle, width);

/** There from one second to another, in some size. */
const shown = (from: number, to: number, size: number) =>
  [
    [0, 0],
    [from, 0],
    [from + 0.06, size],
    [to - 0.04, size],
    [to, 0],
    [LENGTH, 0],
  ] as const;

/** Jaws come from above (1) or below (-1) and meet in time. */
const bite = (from: 1 | -1) =>
  [
    [0, from * 0.75],
    [STRIKE - 0.1, from * 0.7],
    [STRIKE, from * 0.06],
    [LENGTH, from * 0.1],
  ] as const;

/** Three claws, one above the other. */
function claws(effect: EffectFile, colour: string, height: number): EffectFile {
  for (const row of [-1, 0, 1])
    effect.glow(slash(colour, 1.8 - Math.abs(row) * 0.12, 80, 0.13), ...swung(height + row * 0.22, 24));
  return effect;
}

/** What flies about when something breaks: covers instead of glowing. */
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

/** The moment of the hit itself, small enough that the victim stays in sight. */
const impact = (name: string, colour: string, length = 0.8) =>
  new EffectFile(name, length, false)
    .glow(
      disc(colour, 0.42),
      {
        scale: [
          [0, 0.2],
          [0.05, 1],
          [0.16, 0],
          [length, 0],
        ],
      },
      { position: [0, CHEST, 0], rotation: [90, 0, 0] },
    )
    .light(colour, 3, 7, [
      [0, 1],
      [0.1, 1],
      [0.4, 0],
      [length, 0],
    ]);

/** Red gashes, each aslant by so many degrees. */
function cuts(name: string, slants: readonly number[]): EffectFile {
  const effect = impact(name, hunger.heart);
  for (const [i, slant] of slants.entries())
    effect.glow(
      slash("#ff3040", 0.9, 100, 0.14),
      {
        scale: [
          [0, 0.3],
          [0.08 + i * 0.1, 1],
          [0.35, 1],
          [0.5, 0],
          [0.8, 0],
        ],
      },
      { position: [Math.sign(slant) * 0.3, CHEST - 0.5, FRONT], rotation: [-90, 0, slant] },
    );
  return effect.emit({ ...chips(["#a01424", "#4a0810"], 0.09), picture: "drop", spin: 0 }, { position: [0, CHEST, 0] });
}

/** They circle over the head; `again`: for as long as they are shown. */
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

/** Cards that flutter down, and scraps of cloth. */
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
 * The attackers' own blows. `_attack_01` belongs to the attacker and begins when his arm goes back; `_attack_hit` is what
 * it leaves on the victim. Creatures leave the same as their masters, but for the first; 4000 stands for all puppets.
 */
export const BLOWS: Record<string, () => EffectFile> = {
  r_2001_attack_01: () =>
    new EffectFile("r_2001_attack_01", LENGTH, false)
      .glow(trail("#ffb0a0", 2.4, 130, 0.24), ...swung(1.25, 26))
      .glow(trail(hunger.rim, 2.1, 150), ...swung(1.2, 26))
      .emit(
        {
          ...atStrike,
          max: 26,
          burst: 26,
          direction: [0.5, 0.2, 1],
          speed: [2, 5],
          spread: 30,
          gravity: 7,
          life: [0.25, 0.5],
          colours: ["#fff0c0", "#ff5a20"],
          picture: "spark",
          size: [0.14, 0.03],
        },
        { position: [0.3, 0.7, 2] },
      ),
  r_2001_attack_hit: () => cuts("r_2001_attack_hit", [35]),
  r_2001_skill: () =>
    new EffectFile("r_2001_skill", LENGTH, false)
      .glow(trail(hunger.heart, 3.6, 150), ...swung(1.2, 14, 0.3))
      .glow(trail(hunger.heart, 3.6, 150), ...swung(1.1, -16, 0.6, -1))
      .glow(trail(hunger.rim, 3.2, 160), ...swung(1.1, -16, 0.6, -1)),
  r_2001_skill_hit: () => cuts("r_2001_skill_hit", [35, -40]),

  r_2002_attack_01: () =>
    new EffectFile("r_2002_attack_01", LENGTH, false)
      .glow(rosary("#7a4ae0", "#c09040"), ...swung(1.35, -12))
      // Where it was a moment ago.
      .glow(rosary("#24124a", "#3a2a10"), ...swung(1.33, -12, STRIKE + 0.03))
      .glow(rosary("#120926", "#1c1408"), ...swung(1.31, -12, STRIKE + 0.06)),
  r_2002_attack_hit: () => {
    const effect = impact("r_2002_attack_hit", shadow.heart, 1.2);
    // The bell that one hears: thin waves, one after the other.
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
        { position: [0, CHEST, FRONT], rotation: [90, 0, 0] },
      );
    return effect.emit({ ...chips(["#7a4630", "#4a2618"], 0.07), picture: "soft" }, { position: [0, CHEST, 0] });
  },

  r_2003_attack_01: () =>
    new EffectFile("r_2003_attack_01", LENGTH, false)
      .solid(club(0), ...swung(1.3, 16))
      .solid(club(-24), ...swung(1.3, 16))
      .solid(club(-48), ...swung(1.3, 16))
      .emit(
        { ...chips(["#d8b050", "#a01828"], 0.1), delay: STRIKE - 0.08, burst: 24, max: 24, direction: [-0.6, 0.5, 1], spread: 50, speed: [1.5, 4], gravity: 4, life: [0.6, 1.1] },
        { position: [0.2, 1.3, 1.3] },
      ),
  r_2003_attack_hit: () => stars("r_2003_attack_hit", 7),
  r_2003_skill_hit: () => stars("r_2003_skill_hit", 7, true),

  r_2004_attack_bullet: () => {
    const effect = new EffectFile("r_2004_attack_bullet", 0.3);
    for (const i of [-2, -1, 0, 1, 2])
      effect.solid(card(i % 2 ? "spade" : "heart"), { turn: i % 2 ? 360 : -360 }, { position: [i * 0.26, 0.05 * i * i, -0.12 * Math.abs(i)], rotation: [78, i * 12, i * 9], scale: 0.62 });
    return effect.emit({
        max: 16,
        rate: 40,
        speed: [0, 0.1],
        life: [0.15, 0.3],
        extent: [0.2, 0.05, 0.2],
        colours: ["#ffe0d0", "#a01028"],
        size: [0.12, 0.02],
        worldSpace: true,
      });
  },
  r_2004_attack_hit: () => cards("r_2004_attack_hit", CHEST),
  // Stands where the hidden card lay, on the floor.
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

  r_2005_attack_01: () =>
    new EffectFile("r_2005_attack_01", LENGTH, false).glow(
      threads(),
      {
        scale: [
          [0, 0],
          [0.46, 0],
          [STRIKE, 1],
          [0.74, 0.96],
          [0.86, 0],
          [LENGTH, 0],
        ],
      },
      { position: [0, 1.35, 0] },
    ),
  r_2005_attack_hit: () => {
    const effect = impact("r_2005_attack_hit", "#fff0c0", 1);
    // Two threads that draw tight, one against the other.
    for (const way of [1, -1])
      effect.glow(
        windings("#5c5130", 0.42, 1, 3),
        {
          turn: way * 260,
          scale: [
            [0, 1.5],
            [0.16, 0.8],
            [0.24, 0.9],
            [0.75, 0.86],
            [0.9, 0],
            [1, 0],
          ],
        },
        { position: [0, CHEST - 0.1, 0], rotation: [way * 8, 0, way * 10] },
      );
    return effect;
  },

  r_2006_skill_hit: () =>
    impact("r_2006_skill_hit", hunger.heart, 1.2).emit(
      { ...chips(["#c01830", "#5a0814"], 0.13), max: 40, burst: 40, picture: "drop", spin: 0, extent: [0.7, 0.3, 0.7], speed: [0.3, 1.2] },
      { position: [0, 0.9, 0] },
    ),

  r_2008_attack_01: () =>
    new EffectFile("r_2008_attack_01", LENGTH, false)
      .solid(lamp(), ...swung(1.3, -18))
      .glow(lightCone("#2f9a7c", 2.6, 0.7), ...swung(1.3, -18))
      .emit(
        { ...atStrike, max: 20, burst: 20, direction: [-0.7, 0.1, 0.7], speed: [1, 3], spread: 24, gravity: 5, life: [0.3, 0.6], colours: ["#e8fff8", "#2a9a88"], picture: "drop", size: [0.11, 0.05] },
        { position: [0.1, 1.3, 1.8] },
      ),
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
        { position: [0, CHEST, 0] },
      )
      .emit({ ...chips([cleansing.heart, cleansing.rim], 0.1), picture: "drop", spin: 0 }, { position: [0, CHEST + 0.2, 0] }),

  // Whoever is stared at seems to turn to glass: splinters that hang in the air.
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

  r_3001_attack_01: () => claws(new EffectFile("r_3001_attack_01", LENGTH, false), "#ffd8b0", 1.15),
  // He screams: rings that widen towards whoever stands before him.
  r_3002_attack_01: () => {
    const effect = new EffectFile("r_3002_attack_01", LENGTH, false);
    for (const [i, start] of [0.46, 0.51, 0.56, 0.61].entries())
      effect.glow(ring(shadow.heart, 0.8, 1, 0.7), { scale: shown(start, start + 0.16, 0.2 + i * 0.14) }, { position: [0, 1.3, 0.6 + i * 0.45], rotation: [90, 0, 0] });
    return effect;
  },
  // A stilt comes down from above, and dust goes up.
  r_3003_attack_01: () =>
    new EffectFile("r_3003_attack_01", LENGTH, false)
      .solid(stilt(), ...swung(0.9, 82, STRIKE, -1))
      .glow(slash("#c8a060", 2.1, 90, 0.1), ...swung(0.9, 82, STRIKE, -1))
      .emit({ ...chips(["#8a7a64", "#4a4238"], 0.3), picture: "smoke", delay: STRIKE - 0.04, gravity: 0.5, speed: [0.4, 1.2] }, { position: [0, 0.2, 1.7] }),
  r_3004_attack_01: () =>
    new EffectFile("r_3004_attack_01", LENGTH, false)
      .solid(spear(), { scale: shown(0.5, 0.82, 1.15) }, { position: [0.1, 1.15, 0] })
      .glow(lightCone(hunger.heart, 2.2, 0.12), { scale: shown(0.52, 0.76, 1) }, { position: [0.1, 1.15, 0] }),
  r_3005_attack_01: () =>
    new EffectFile("r_3005_attack_01", LENGTH, false)
      .solid(
        splinters(["#d8b88a", "#a87c50", "#e8d0a8"], 26),
        {
          scale: [
            [0, 0],
            [0.48, 0],
            [0.5, 0.45],
            [0.72, 1.35],
            [0.76, 0],
            [LENGTH, 0],
          ],
        },
        { position: [0, 1.15, 0] },
      )
      .emit({ ...chips(["#c8a070", "#5a3c22"], 0.12), delay: STRIKE - 0.08, direction: [0, 0.2, 1], spread: 35 }, { position: [0, 1.1, 0.9] }),
  r_3008_attack_01: () =>
    new EffectFile("r_3008_attack_01", LENGTH, false)
      // Jaws that snap shut round its prey.
      .glow(teeth("#58c8a8", -1), { rise: bite(1), scale: shown(0.42, 0.82, 1) }, { position: [0, 1.15, 0.55] })
      .glow(teeth("#58c8a8", 1), { rise: bite(-1), scale: shown(0.42, 0.82, 1) }, { position: [0, 1.15, 0.55] })
      .emit(
        { ...atStrike, max: 22, burst: 22, direction: [0, 0.1, 1], speed: [1.5, 4], spread: 26, gravity: 3, life: [0.3, 0.6], colours: ["#d8fff0", "#2a9a78"], picture: "spark", size: [0.16, 0.03] },
        { position: [0, 1.1, 0.7] },
      ),
  r_3001_attack_hit: () => {
    const effect = impact("r_3001_attack_hit", "#ffd8b0", 0.7);
    for (const side of [-0.16, 0, 0.16])
      effect.glow(
        slash("#ff6a50", 0.75, 80, 0.07),
        {
          scale: [
            [0, 0.2],
            [0.1 + Math.abs(side) * 0.3, 1],
            [0.4, 1],
            [0.55, 0],
            [0.7, 0],
          ],
        },
        { position: [side + 0.2, CHEST - 0.55, FRONT], rotation: [-90, 0, 20] },
      );
    return effect;
  },

  r_4000_attack_01: () =>
    new EffectFile("r_4000_attack_01", LENGTH, false)
      .glow(trail("#b89a70", 1.6, 80), ...swung(1.2, 8))
      .emit({ ...chips(["#9a7248", "#5a3c22"], 0.08), delay: STRIKE - 0.04, burst: 8 }, { position: [0, 1.2, 1.3] }),
  r_4000_attack_hit: () => impact("r_4000_attack_hit", "#e8d0a0").emit(chips(["#a87c50", "#5a3c22"], 0.13), { position: [0, CHEST, 0] }),
};
