import { dimmed } from "../gltf/dimmed.ts";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { card } from "./card.ts";
import { EffectFile, shape } from "./EffectFile.ts";
import { beam, ring, shell } from "./glowShapes.ts";
import { POWERS } from "./powers.ts";
import { overGround } from "./recipes.ts";

const { fire, water, holy, life, relic, shadow, wind, thunder, cleansing } = POWERS;
const ROSE_LIGHT = { heart: "#ffd0e0", rim: "#d02a6a" };
const FROST_LIGHT = { heart: "#f0fbff", rim: "#5ab8f0" };

/** Time from the start of the gesture until most skills take effect, in seconds. */
const EFFECT_TIME = 0.6;
/** Time from the start of the gesture until slow skills take effect, in seconds. */
const LATE_EFFECT_TIME = 1.6;

const burst = { rate: 0, duration: 0.1, loop: false, delay: EFFECT_TIME, direction: "out" } as const;

/** A flat circle that is drawn during the gesture and fades when the skill takes effect. */
const gestureCircle = (name: string, colour: string, radius: number, points: number, length = EFFECT_TIME + 0.9): EffectFile =>
  new EffectFile(name, length, false)
    .circle(
      colour,
      radius,
      points,
      {
        turn: 150,
        scale: [
          [0, 0.1],
          [EFFECT_TIME, 1],
          [EFFECT_TIME + 0.3, 1.1],
          [length, 0],
        ],
      },
    )
    .light(colour, 2, 6, [
      [0, 0],
      [EFFECT_TIME, 1],
      [length, 0],
    ]);

/** A ring that expands or, with `from` larger than `to`, contracts. Dim, since it may pass the camera. */
const sweep = (effect: EffectFile, colour: string, height: number, from: number, to: number, start: number, end: number): EffectFile =>
  effect.glow(
    ring(dimmed(colour, 0.4), 0.88, 1, 0.7),
    {
      scale: [
        [0, 0],
        [start, 0],
        [start + 0.02, from],
        [end, to],
        [end + 0.04, 0],
      ],
    },
    { position: [0, height, 0] },
  );

/** A lasting effect: a small circle round the feet, which leaves the body visible. */
const lastingCircle = (name: string, colour: string, points: number, radius = 0.6): EffectFile =>
  new EffectFile(name, 4).circle(colour, radius, points, { turn: 360 }, 0.04);

/** An upright cogwheel of brass. */
function cog(radius: number): MeshBuilder {
  const mesh = shape().colour("#b8863a");
  const TEETH = 10;
  for (let i = 0; i < TEETH; i += 1) {
    const turn = (i / TEETH) * Math.PI * 2;
    const [x, z] = [Math.sin(turn), Math.cos(turn)];
    mesh.box([x * radius, 0, z * radius], [radius * 0.3, 0.03, radius * 0.3]);
    mesh.box([x * radius * 0.55, 0, z * radius * 0.55], [radius * 0.16, 0.024, radius * 0.16]);
  }
  return mesh;
}

const note = (colour: string): MeshBuilder =>
  shape()
    .colour(colour)
    .sphere([0, 0, 0], [0.055, 0.04, 0.03], 8, 5)
    .tube(
      [
        [0.05, 0, 0],
        [0.05, 0.2, 0],
        [0.12, 0.13, 0],
      ],
      [0.011, 0.011, 0.007],
      4,
    );

/** Notes that rise round a singer or a listener. */
function notes(effect: EffectFile, height: number): EffectFile {
  for (const [i, colour] of ["#ffe0a0", "#ffb0d0", "#c0e0ff", "#ffe0a0"].entries())
    effect.glow(
      note(colour),
      {
        rise: [
          [0, 0],
          [2 + i * 0.4, 0.5],
          [4, 0],
        ],
      },
      { position: [Math.sin(i * 1.57) * 0.6, height + (i % 2) * 0.3, Math.cos(i * 1.57) * 0.6] },
    );
  return effect;
}

/** Skills of the hiders: `_skill` is the gesture, at the feet; `_skill_buff` the effect that it leaves. */
export const OWN_SKILLS: Record<string, () => EffectFile> = {
  // The helper steps out of a puff of steam.
  r_1001_skill: () =>
    gestureCircle("r_1001_skill", holy.rim, 0.8, 8)
      .solid(
        cog(0.34),
        {
          turn: 360,
          scale: [
            [0, 0],
            [0.3, 1],
            [EFFECT_TIME, 1],
            [EFFECT_TIME + 0.2, 0],
          ],
        },
        { position: [0, 0.12, 0] },
      )
      .emit(
        { ...burst, max: 14, burst: 14, speed: [0.4, 1.2], life: [0.5, 1], colours: ["#d8d0c0", "#5a5450"], blending: "normal", picture: "smoke", alpha: [0.5, 0], size: [0.4, 1.1], spin: 40 },
        { position: [0, 0.5, 0] },
      ),

  // Darkness closes round a hider who becomes hard to see.
  r_1002_skill: () =>
    sweep(sweep(new EffectFile("r_1002_skill", 1.5, false), shadow.heart, 0.06, 1.6, 0.2, 0.1, 0.7), shadow.rim, 0.9, 1.3, 0.2, 0.3, 1).emit(
      { max: 20, rate: 24, duration: 0.9, loop: false, direction: "out", speed: [-1.2, -0.6], life: [0.5, 0.9], shape: "ring", extent: [2, 0.2, 2], colours: ["#2c2240", "#08060c"], blending: "normal", picture: "smoke", alpha: [0, 0.4], size: [0.9, 0.4], spin: 60 },
      { position: [0, 0.6, 0] },
    ),

  r_1003_skill: () =>
    gestureCircle("r_1003_skill", fire.rim, 0.9, 6).emit({ ...burst, max: 30, burst: 30, speed: [1, 3], drag: 0.8, life: [0.4, 0.8], colours: [fire.heart, fire.rim], picture: "flame", size: [0.4, 0.1] }, { position: [0, 0.8, 0] }),
  r_1003_skill_buff: () =>
    lastingCircle("r_1003_skill_buff", fire.rim, 6)
      .glow(shell("#7a2410", [0.6, 1, 0.6], [0, 0.92, 0]), { turn: 360 })
      .light(fire.rim, 0.8, 4),

  // A breath: the air round the body settles into it.
  r_1004_skill: () => {
    const effect = new EffectFile("r_1004_skill", 1.7, false).light(water.heart, 1.2, 5, [
      [0, 0],
      [0.8, 1],
      [1.7, 0],
    ]);
    for (const [i, height] of [0.2, 0.7, 1.2].entries()) sweep(effect, water.heart, height, 1.1, 0.24, 0.1 + i * 0.2, 0.8 + i * 0.25);
    return effect;
  },
  r_1004_skill_buff: () =>
    lastingCircle("r_1004_skill_buff", water.rim, 3, 0.45).emit({ max: 6, rate: 2, speed: [0.15, 0.3], extent: [0.7, 0.1, 0.7], life: [1.4, 2], colours: [water.heart, water.rim], size: [0.06, 0.02] }),

  // He looks through a lens, and through walls.
  r_1005_skill: () => {
    const effect = gestureCircle("r_1005_skill", relic.rim, 0.7, 4, 1.8).glow(
      ring(relic.heart, 0.2, 0.27, 0.5),
      {
        scale: [
          [0, 0],
          [0.3, 1],
          [1, 1],
          [1.2, 0],
        ],
      },
      { position: [0.05, 1.45, 0.5], rotation: [90, 0, 0] },
    );
    sweep(effect, relic.heart, 0.1, 0.3, 14, EFFECT_TIME, 1.5);
    return sweep(effect, relic.rim, 0.14, 0.3, 11, EFFECT_TIME + 0.15, 1.7);
  },

  r_1006_skill: () => {
    const effect = gestureCircle("r_1006_skill", ROSE_LIGHT.rim, 0.8, 5, 1.9);
    for (const [i, start] of [EFFECT_TIME, 0.8, 1].entries()) sweep(effect, i % 2 ? ROSE_LIGHT.rim : ROSE_LIGHT.heart, 1.3, 0.2, 6, start, start + 0.8);
    return effect;
  },
  r_1006_skill_buff: () => notes(lastingCircle("r_1006_skill_buff", ROSE_LIGHT.rim, 5), 1.1),
  // On hunters, who hear only her.
  r_1006_skill_hit: () => notes(new EffectFile("r_1006_skill_hit", 4), 1.55),

  r_1007_skill: () =>
    sweep(gestureCircle("r_1007_skill", life.rim, 1, 4), life.heart, 0.08, 0.3, 3, EFFECT_TIME, EFFECT_TIME + 0.5).emit(
      { ...burst, max: 40, burst: 40, direction: [0, 1, 0], speed: [0.4, 1.2], life: [0.6, 1.2], shape: "ring", extent: [3.4, 0.1, 3.4], colours: [life.heart, life.rim], picture: "rune", size: [0.2, 0.08] },
      { position: [0, 0.2, 0] },
    ),

  r_1009_skill: () => {
    const effect = new EffectFile("r_1009_skill", 1.6, false).light(holy.rim, 1.6, 5, [
      [0, 0],
      [EFFECT_TIME, 1],
      [1.6, 0],
    ]);
    for (const [i, [x, y, size]] of ([[0, 1.15, 0.24], [0.32, 1.3, 0.15], [-0.3, 1.02, 0.13]] as const).entries())
      effect.solid(
        cog(size),
        {
          turn: i ? -540 : 360,
          scale: [
            [0, 0],
            [0.3 + i * 0.1, 1],
            [1.3, 1],
            [1.6, 0],
          ],
        },
        { position: [x, y, 0.5], rotation: [90, 0, 0] },
      );
    return effect.emit({ ...burst, max: 20, burst: 20, speed: [0.8, 2], gravity: 4, life: [0.3, 0.6], colours: [holy.heart, holy.rim], picture: "spark", size: [0.1, 0.02] }, { position: [0, 1.1, 0.5] });
  },
  r_1009_skill_buff: () =>
    lastingCircle("r_1009_skill_buff", holy.rim, 8, 0.5).solid(cog(0.11), { turn: 360 }, { position: [0.42, 1.25, 0], rotation: [70, 0, 20] }),

  // A ribbon winds itself round the dancer.
  r_1010_skill: () => {
    const effect = new EffectFile("r_1010_skill", 1.6, false);
    for (const [i, height] of [0.25, 0.6, 0.95, 1.3].entries()) sweep(effect, i % 2 ? ROSE_LIGHT.heart : ROSE_LIGHT.rim, height, 0.2, 0.6, 0.1 + i * 0.14, 1 + i * 0.14);
    return effect;
  },
  r_1010_skill_buff: () => {
    const effect = lastingCircle("r_1010_skill_buff", ROSE_LIGHT.rim, 7, 0.5);
    for (const [i, height] of [0.35, 0.75, 1.15].entries())
      effect.glow(ring(ROSE_LIGHT.rim, 0.44, 0.48, 0.5), { turn: i % 2 ? -360 : 360 }, { position: [0, height, 0], rotation: [14, 0, 12 - i * 10] });
    return effect;
  },

  r_1011_skill: () => {
    const effect = gestureCircle("r_1011_skill", thunder.heart, 0.7, 4);
    for (let i = 0; i < 4; i += 1)
      effect.solid(
        card(i % 2 ? "heart" : "spade"),
        {
          turn: 540,
          rise: [
            [0, -0.5],
            [EFFECT_TIME, 0.2],
            [1.5, 0.9],
          ],
          scale: [
            [0, 0],
            [0.3, 0.35],
            [1.2, 0.35],
            [1.5, 0],
          ],
        },
        { position: [Math.sin(i * 1.57) * 0.6, 1, Math.cos(i * 1.57) * 0.6], rotation: [0, i * 90, 0] },
      );
    return effect;
  },
  r_1011_skill_buff: () =>
    lastingCircle("r_1011_skill_buff", "#a08020", 4, 0.5).emit(
      { max: 14, rate: 6, orbit: 140, shape: "ring", extent: [1.1, 0, 1.1], speed: [0.1, 0.4], life: [1.2, 2], colours: ["#fff0a0", "#ffb020"], picture: "spark", size: [0.16, 0.06] },
      { position: [0, 0.8, 0] },
    ),

  r_1012_skill: () =>
    sweep(gestureCircle("r_1012_skill", holy.rim, 1.2, 6, 2), holy.heart, 0.08, 0.3, 4, EFFECT_TIME, 1.1).glow(beam(holy.rim, 0.7, 3.4, 0.4), {
      scale: [
        [0, 0],
        [EFFECT_TIME, 1],
        [1.3, 1],
        [2, 0],
      ],
    }),
  // On each hider that is cleansed.
  r_1012_skill_hit: () =>
    new EffectFile("r_1012_skill_hit", 1.4, false)
      .glow(beam(holy.rim, 0.4, 2.4, 0.25), {
        scale: [
          [0, 0.2],
          [0.2, 1],
          [1.4, 0],
        ],
      })
      .emit({ ...burst, delay: 0, max: 20, burst: 20, direction: [0, 1, 0], speed: [0.5, 1.4], life: [0.6, 1.2], extent: [0.8, 0.3, 0.8], colours: [cleansing.heart, holy.rim], size: [0.14, 0.04] }, { position: [0, 0.4, 0] }),

  r_1013_skill: () =>
    overGround("r_1013_skill", FROST_LIGHT, 16, 6, LATE_EFFECT_TIME - 0.2).emit(
      { max: 50, rate: 30, duration: 2, loop: false, speed: [0.1, 0.5], direction: [0, -1, 0], life: [0.9, 1.6], extent: [4, 0.4, 4], colours: [FROST_LIGHT.heart, FROST_LIGHT.rim], picture: "spark", size: [0.12, 0.05], spin: 90 },
      { position: [0, 2, 0] },
    ),
  r_1013_skill_hit: () => {
    const effect = lastingCircle("r_1013_skill_hit", FROST_LIGHT.rim, 6, 0.9).light(FROST_LIGHT.rim, 1, 5);
    const ice = shape();
    for (let i = 0; i < 7; i += 1) {
      const [x, z] = [Math.sin(i * 0.9) * 0.5, Math.cos(i * 0.9) * 0.5];
      ice.colour(i % 2 ? "#6ab0e0" : "#b8e8ff").tube([[x, 0, z], [x * 1.25, 0.35 + (i % 3) * 0.16, z * 1.25]], [0.09, 0.005], 5);
    }
    return effect.glow(ice).emit({ max: 16, rate: 8, speed: [0.1, 0.3], extent: [1, 1.6, 1], life: [0.8, 1.4], colours: [FROST_LIGHT.heart, FROST_LIGHT.rim], picture: "spark", size: [0.1, 0.04] }, { position: [0, 0.9, 0] });
  },

  r_1014_skill: () =>
    overGround("r_1014_skill", ROSE_LIGHT, 10, 7, LATE_EFFECT_TIME - 0.2).emit(
      { max: 40, rate: 30, duration: 2, loop: false, speed: [1, 2.2], spread: 30, gravity: 1, life: [0.8, 1.4], extent: [1.2, 0.2, 1.2], colours: ["#ff7a90", "#c01a40"], picture: "leaf", size: [0.14, 0.08], spin: 300 },
      { position: [0, 0.3, 0] },
    ),
  r_1014_skill_buff: () =>
    lastingCircle("r_1014_skill_buff", ROSE_LIGHT.rim, 7).emit(
      { max: 30, rate: 22, speed: [0.1, 0.5], life: [0.6, 1], extent: [0.6, 1.2, 0.6], colours: ["#ff9a70", "#d02a4a"], picture: "leaf", size: [0.12, 0.05], spin: 300, worldSpace: true },
      { position: [0, 0.7, 0] },
    ),

  // A whirlwind that carries hiders elsewhere.
  r_1015_skill: () => {
    const effect = new EffectFile("r_1015_skill", 1.7, false)
      .light(relic.rim, 4, 9, [
        [0, 0],
        [EFFECT_TIME, 1],
        [1.7, 0],
      ])
      .glow(beam(relic.rim, 0.9, 2.6, 0.3), {
        turn: 720,
        scale: [
          [0, 0],
          [EFFECT_TIME, 1],
          [1, 0.8],
          [1.7, 0],
        ],
      });
    for (const [i, height] of [0.05, 0.5, 1, 1.5].entries())
      effect.circle(
        i % 2 ? relic.rim : shadow.heart,
        1.1 - i * 0.2,
        5,
        {
          turn: i % 2 ? 720 : -720,
          scale: [
            [0, 0],
            [0.2 + i * 0.1, 1],
            [1, 1],
            [1.5, 0],
          ],
        },
        height,
      );
    return effect.emit({ max: 50, rate: 50, duration: 1.1, loop: false, orbit: 500, shape: "ring", extent: [2.4, 0, 2.4], speed: [1, 2], life: [0.5, 0.9], colours: [relic.heart, wind.rim], size: [0.16, 0.04] }, { position: [0, 0.1, 0] });
  },
};
