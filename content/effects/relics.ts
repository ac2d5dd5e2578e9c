/*
 * Builds the effects of the relics: a glow when one is used, a lasting sign on its bearer, a hit
 * or an end. Most entries take a recipe and either return it as it is or chain what sets the relic
 * apart; the lasting signs mostly start from an empty `EffectFile`. The doll is the one solid body
 * here, modelled in code by a shape builder that keeps its current colour between calls.
 */
import { EffectFile, shape } from "./EffectFile.ts";
import { lightning, ring } from "./glowShapes.ts";
import { smoke } from "./particles.ts";
import { POWERS } from "./powers.ts";
import { fading, inHand, roundBody, strike } from "./recipes.ts";

const { wind, thunder, holy, relic, shadow, curse } = POWERS;

/** The doll that takes a fall for its owner, of sackcloth with button eyes and a crooked seam. */
function doll() {
  // Body and head overlap slightly, up to 0.66 and down from 0.64, so no gap shows at the neck.
  const body = shape().colour("#a98a5c").sphere([0, 0.42, 0], [0.17, 0.24, 0.13], 10, 7).sphere([0, 0.84, 0], [0.19, 0.2, 0.17], 10, 7);
  // `side` mirrors x, so one set of points serves the left and right limbs.
  for (const side of [-1, 1]) {
    // The colour has to be set again for each side, since the eye at the end of the previous round
    // leaves the builder black.
    body.colour("#9a7c50").tube(
      [
        [side * 0.14, 0.56, 0],
        [side * 0.34, 0.4, 0.05],
        [side * 0.38, 0.24, 0.1],
      ],
      [0.06, 0.055, 0.06],
      6,
    );
    // Legs set no colour and take that of the arms, so the arms must come first.
    body.tube(
      [
        [side * 0.08, 0.26, 0],
        [side * 0.11, 0.1, 0.06],
        [side * 0.12, 0.02, 0.16],
      ],
      [0.07, 0.06, 0.06],
      6,
    );
    // The eye's centre lies almost on the surface of the head, so about half of its thickness
    // stands out.
    body.colour("#16100c").sphere([side * 0.075, 0.88, 0.15], [0.036, 0.036, 0.02], 8, 5);
  }
  // The second box is a band at the height where head and body meet, and it hides their joint.
  body.colour("#5a1c1c").box([0, 0.77, 0.165], [0.13, 0.014, 0.01]).colour("#6a2430").box([0, 0.64, 0], [0.26, 0.045, 0.24]);
  return body;
}

/** Clock, mask, amulet, dagger of lightning, eye and doll. */
export const RELICS: Record<string, () => EffectFile> = {
  // This entry and the next three differ in name and colours alone; shape and timing come from
  // `inHand`.
  ef_hider_inv2001: () => inHand("ef_hider_inv2001", relic),
  ef_hider_inv2003: () => inHand("ef_hider_inv2003", relic),
  ef_hider_inv2004: () => inHand("ef_hider_inv2004", holy),
  ef_hider_inv2006: () => inHand("ef_hider_inv2006", curse),
  // Spread first, so the size given here replaces the larger one of `smoke`, while its blending,
  // peak, spin and slight rise remain.
  ef_inv2001: () =>
    fading("ef_inv2001", shadow).emit(
      {
        ...smoke,
        max: 10,
        rate: 0,
        burst: 10,
        duration: 0.1,
        loop: false,
        life: [0.7, 1.2],
        extent: [0.6, 1.4, 0.6],
        colours: [shadow.rim, "#08060c"],
        size: [0.5, 1],
      },
      { position: [0, 0.8, 0] },
    ),
  // Sparks stream towards -z, behind the bearer, and cover at most 3 * 0.5 = 1.5 m.
  ef_inv2003: () =>
    roundBody("ef_inv2003", wind).emit(
      {
        max: 16,
        rate: 14,
        direction: [0, 0, -1],
        speed: [1.5, 3],
        spread: 4,
        life: [0.3, 0.5],
        extent: [0.7, 1.5, 0.2],
        colours: [wind.heart, wind.rim],
        picture: "spark",
        worldSpace: true,
      },
      { position: [0, 0.9, 0] },
    ),
  // The bolt flickers by its scale, 1, 0.3, 1, and is gone at 0.4 s, within the 0.6 s of `strike`.
  ef_inv2005: () =>
    strike("ef_inv2005", thunder).glow(lightning(thunder.heart, [0, 0, 0], [0, 3, 0], 0.5, 3), {
      scale: [
        [0, 1],
        [0.1, 0.3],
        [0.2, 1],
        [0.4, 0],
      ],
    }),
  // The bolt never shrinks to 0, so it stays in view for the whole 0.4 s. About 90 * 0.45 = 40
  // sparks live at a time, which fits below `max`.
  ef_hiderbuff_inv2005: () =>
    new EffectFile("ef_hiderbuff_inv2005", 0.4)
      .glow(lightning(thunder.heart, [0, 1, 0], [0.2, 1.2, -2.4], 0.5, 2), {
        scale: [
          [0, 1],
          [0.1, 0.6],
          [0.2, 1],
          [0.4, 0.8],
        ],
      })
      .emit(
        {
          max: 50,
          rate: 90,
          speed: [0.1, 0.5],
          life: [0.3, 0.6],
          extent: [0.5, 1.5, 0.5],
          colours: [thunder.heart, thunder.rim],
          worldSpace: true,
          picture: "spark",
        },
        { position: [0, 0.9, 0] },
      ),
  ef_buffend_inv2005: () => fading("ef_buffend_inv2005", thunder),
  // Halo and circle turn in opposite directions, one full turn each, and so end where they began.
  ef_buff_inv2004: () =>
    new EffectFile("ef_buff_inv2004", 6)
      .light(holy.rim, 0.8, 4)
      // Lasts until a blow removes it: a halo leaves its bearer visible.
      .glow(ring(holy.heart, 0.16, 0.24, 0.5), { turn: 360 }, { position: [0, 1.95, 0], rotation: [8, 0, 4] })
      .circle("#6a4c18", 0.6, 6, { turn: -360 })
      .emit(
        {
          max: 12,
          rate: 5,
          shape: "ring",
          extent: [1.3, 0, 1.3],
          speed: [0.3, 0.6],
          life: [1.4, 2],
          colours: [holy.heart, holy.rim],
          size: [0.08, 0.02],
        },
        { position: [0, 0.1, 0] },
      ),
  ef_hider_inv2008: () => new EffectFile("ef_hider_inv2008", 1, false).solid(doll()),
  // On the owner while the doll stands. Faint, since that may take long.
  ef_buff_inv2008: () =>
    new EffectFile("ef_buff_inv2008", 6)
      .circle(relic.rim, 0.5, 5, { turn: 360 }, 0.04)
      .emit({ max: 8, rate: 3, shape: "ring", extent: [0.9, 0, 0.9], speed: [0.2, 0.5], life: [1.2, 2], colours: [relic.heart, relic.rim], size: [0.07, 0.02] }),
  ef_buffend_inv2008: () => fading("ef_buffend_inv2008", relic),
  // A denser relative of `ef_buff_inv2008`: same circle, slightly wider, with twice the rate of
  // motes and a shorter cycle.
  ef_hit_inv2008: () =>
    new EffectFile("ef_hit_inv2008", 4)
      .circle(relic.rim, 0.6, 5, { turn: 360 }, 0.04)
      .emit({ max: 14, rate: 6, speed: [0.2, 0.5], extent: [0.6, 0.2, 0.6], colours: [relic.heart, relic.rim], size: [0.07, 0.02] }),
};
