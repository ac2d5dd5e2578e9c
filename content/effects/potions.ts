/*
 * Builds the effects of potions and healing by chaining parts onto an `EffectFile`, either a fresh
 * one or one that a recipe has already filled. Entries are functions, so an effect is built when
 * its entry is called. Each key is repeated as the name given to the file; change both together.
 * Where shared smoke settings are spread, they come first, so that the values after them win.
 */
import { dimmed } from "../gltf/dimmed.ts";
import { EffectFile } from "./EffectFile.ts";
import { beam, ring } from "./glowShapes.ts";
import { smoke } from "./particles.ts";
import { POWERS } from "./powers.ts";
import { fading, roundBody } from "./recipes.ts";

const { life, cleansing, relic } = POWERS;

/** Potions and healing. */
export const POTIONS: Record<string, () => EffectFile> = {
  // The runes join the two emitters, circle and light that `roundBody` has already added.
  ef_buff_inv3001: () =>
    roundBody("ef_buff_inv3001", life).emit(
      {
        max: 10,
        rate: 6,
        picture: "rune",
        speed: [0.5, 0.8],
        extent: [0.8, 0.3, 0.8],
        life: [1, 1.5],
        colours: [life.heart, life.rim],
        size: [0.16, 0.12],
      },
      { position: [0, 0.5, 0] },
    ),
  // The ring has to be gone by 0.9 s, the length that `fading` sets. It climbs 2 m by 0.8 s and is
  // already shrinking on the way.
  ef_buff_inv3002: () =>
    fading("ef_buff_inv3002", cleansing).glow(ring(cleansing.heart, 0.4, 0.8, 0.6), {
      rise: [
        [0, 0],
        [0.8, 2],
      ],
      scale: [
        [0, 1],
        [0.7, 0.8],
        [0.9, 0],
      ],
    }),
  // A bank of fog up to head height: few puffs, large and dense.
  ef_inv3005: () =>
    new EffectFile("ef_inv3005", 8)
      .emit(
        {
          ...smoke,
          max: 44,
          // Appears at once.
          burst: 26,
          rate: 8,
          duration: 10,
          speed: [0.05, 0.25],
          gravity: 0,
          life: [3.4, 4.8],
          extent: [8.5, 1, 8.5],
          colours: ["#a99cba", "#5c5070"],
          size: [2.4, 4],
          alpha: [0.5, 0],
          peak: 0.92,
          spin: 14,
        },
        { position: [0, 0.75, 0] },
      )
      .emit(
        { max: 24, rate: 8, speed: [0.1, 0.4], extent: [8, 1.5, 8], life: [1, 2], colours: [relic.heart, relic.rim], size: [0.07, 0.02] },
        { position: [0, 1, 0] },
      ),
  // Flat on the floor, so that a hunter still sees the hider in it.
  ef_1000_health: () =>
    new EffectFile("ef_1000_health", 6)
      .light(life.rim, 0.5, 6)
      .circle(life.rim, 1, 8, { turn: 360 })
      .glow(beam(dimmed(life.rim, 0.4), 0.95, 0.3), {})
      .emit({
        max: 24,
        rate: 12,
        speed: [0.3, 0.7],
        extent: [1.7, 0.1, 1.7],
        life: [1, 1.6],
        colours: [life.heart, life.rim],
        picture: "rune",
        size: [0.12, 0.06],
      }),
};
