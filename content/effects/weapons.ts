/*
 * Describes the glow and particle effects of the four weapons, with fire, water, wind and thunder
 * in the same order in each group. An entry does its work only when called: a recipe or a new
 * `EffectFile` gives the base, and chained `emit`, `glow` and `light` calls add to it. The effects
 * over the ground share `GATHERING_TIME`, which must agree with the moment the weapon takes
 * effect.
 */
import { EffectFile } from "./EffectFile.ts";
import { lightning, ring, shell } from "./glowShapes.ts";
import { drops, flames } from "./particles.ts";
import { POWERS } from "./powers.ts";
import { inHand, overGround, roundBody, strike } from "./recipes.ts";

const { fire, water, wind, thunder } = POWERS;

/** Time until a weapon's wave starts, in seconds: it reaches hunters when it takes effect on them. */
const GATHERING_TIME = 0.9;

/** Lantern, horn, hourglass and chain: the hiders' weapons against hunters. */
export const WEAPONS: Record<string, () => EffectFile> = {
  ef_hider_inv1001: () => inHand("ef_hider_inv1001", fire).emit(flames(0.2, 0.7)),
  // Keys after `...drops` replace its values, so the spread has to come first.
  ef_hider_inv1002: () =>
    inHand("ef_hider_inv1002", water).emit({ ...drops, max: 20, rate: 16, extent: [0.4, 0.1, 0.4], life: [0.3, 0.5] }),
  ef_hider_inv1003: () =>
    inHand("ef_hider_inv1003", wind).emit({
      max: 20,
      rate: 16,
      orbit: 420,
      shape: "ring",
      extent: [0.6, 0, 0.6],
      picture: "leaf",
      colours: [wind.heart, wind.rim],
      size: [0.09, 0.05],
      spin: 300,
    }),
  // The pairs are time and size: the bolt is full at 0.3, sinks to 0.4 at 0.5, flares again at 0.7
  // and is gone at 1.2.
  ef_hider_inv1004: () =>
    inHand("ef_hider_inv1004", thunder).glow(lightning(thunder.heart, [0, 0, 0], [0.2, 1.3, 0], 0.2), {
      turn: 360,
      scale: [
        [0, 0],
        [0.3, 1],
        [0.5, 0.4],
        [0.7, 1],
        [1.2, 0],
      ],
    }),
  // Burns once for 1.9 seconds: the gathering time and one second of the wave.
  ef_inv1001: () => overGround("ef_inv1001", fire, 16, 6, GATHERING_TIME).emit({ ...flames(3, 1.6), loop: false, duration: 1 + GATHERING_TIME }),
  // A rate of 60 over a duration of 1 gives 60 drops, which is also `max`. Raise both together.
  ef_inv1002: () =>
    overGround("ef_inv1002", water, 16, 4, GATHERING_TIME).emit({
      ...drops,
      max: 60,
      rate: 60,
      duration: 1,
      loop: false,
      direction: [0, 1, 0],
      speed: [4, 6],
      gravity: 9,
      spread: 25,
      life: [0.8, 1.1],
      size: [0.16, 0.1],
    }),
  ef_inv1003: () =>
    overGround("ef_inv1003", wind, 16, 5, GATHERING_TIME).emit({
      max: 60,
      rate: 60,
      duration: 1,
      loop: false,
      orbit: 300,
      shape: "ring",
      extent: [3, 0, 3],
      picture: "leaf",
      speed: [1.5, 3],
      colours: [wind.heart, wind.rim],
      size: [0.2, 0.1],
      spin: 300,
    }),
  ef_inv1004: () => {
    const effect = overGround("ef_inv1004", thunder, 8, 8, GATHERING_TIME);
    // Four bolts leave one point and fan out to ends 6 apart, 22 ahead.
    for (const [i, x] of [-9, -3, 3, 9].entries()) {
      // The bolts start at 0.9, 0.98, 1.06 and 1.14. The pair at `start` holds a bolt at size 0
      // until then. Times must keep rising: the last bolt's flare at 1.49 still comes before the
      // common end at 1.6, but a sixth bolt's would fall at 1.65.
      const start = GATHERING_TIME + i * 0.08;
      effect.glow(lightning(thunder.heart, [0, 0.3, 0.5], [x, 1, 22], 1.8, i + 1), {
        scale: [
          [0, 0],
          [start, 0],
          [start + 0.1, 1],
          [start + 0.2, 0.2],
          [start + 0.35, 1],
          [GATHERING_TIME + 0.7, 0],
        ],
      });
    }
    return effect;
  },
  // On the head, which they follow. Blind: a band of fire round the eyes. Deaf: a ball of water.
  ef_buff_inv1001: () =>
    new EffectFile("ef_buff_inv1001", 2)
      .light(fire.rim, 1.4, 6, [], { position: [0, 0.1, 0] })
      .glow(ring(fire.heart, 0.3, 0.46, 0.6), { turn: 360 }, { position: [0, 0.2, 0], rotation: [8, 0, 0] })
      .glow(ring(fire.rim, 0.28, 0.5, 0.6), { turn: -360 }, { position: [0, 0.28, 0], rotation: [-6, 0, 5] })
      .emit({ ...flames(0.75, 0.5), shape: "ring", extent: [0.75, 0, 0.75], size: [0.4, 0.08] }, { position: [0, 0.2, 0] }),
  // The two shells turn against each other, the smaller one inside the larger.
  ef_buff_inv1002: () =>
    new EffectFile("ef_buff_inv1002", 4)
      .light(water.rim, 1.4, 6, [], { position: [0, 0.1, 0] })
      .glow(shell("#0c2c66", [0.55, 0.55, 0.55], [0, 0.2, 0]), { turn: 360 })
      .glow(shell("#2a5a78", [0.48, 0.5, 0.48], [0, 0.2, 0]), { turn: -360 })
      .emit({ ...drops, max: 30, rate: 22, extent: [0.7, 0.1, 0.7], life: [0.5, 0.8] }, { position: [0, -0.15, 0] }),
  ef_buff_inv1003: () =>
    roundBody("ef_buff_inv1003", wind, 2.2).emit({
      max: 30,
      rate: 18,
      orbit: 360,
      shape: "ring",
      extent: [1.6, 0, 1.6],
      picture: "leaf",
      speed: [0.8, 1.4],
      life: [1, 1.6],
      colours: [wind.heart, wind.rim],
      size: [0.12, 0.06],
      spin: 300,
    }),
  ef_buff_inv1004: () => {
    const effect = roundBody("ef_buff_inv1004", thunder, 2.2);
    for (const turn of [0, 1, 2]) {
      // 2.1 radians are about 120 degrees, so the three bolts stand evenly round the body at
      // radius 0.8. Their upper ends use [-z, x], a quarter turn further on, at radius 0.48: the
      // first goes from [0, 0, 0.8] to [-0.48, 2.3, 0]. The sizes start and end at 1, so a repeat
      // shows no jump.
      const [x, z] = [Math.sin(turn * 2.1) * 0.8, Math.cos(turn * 2.1) * 0.8];
      effect.glow(lightning(thunder.heart, [x, 0, z], [-z * 0.6, 2.3, x * 0.6], 0.4, turn + 5), {
        turn: 360,
        scale: [
          [0, 1],
          [0.4, 0.3],
          [0.9, 1],
          [1.6, 0.5],
          [2.2, 1],
          [3, 1],
        ],
      });
    }
    return effect;
  },
  // The origin is a metre above the hunter's feet.
  ef_hit_inv1001: () => strike("ef_hit_inv1001", fire, 0.4),
  ef_hit_inv1002: () => strike("ef_hit_inv1002", water, 0.4),
  ef_hit_inv1003: () => strike("ef_hit_inv1003", wind, 0.4),
  ef_hit_inv1004: () => strike("ef_hit_inv1004", thunder, 0.4),
};
