/*
 * Maps the name of an effect to a function that builds it, so that nothing is drawn up until a
 * caller picks a name and calls its entry. An entry starts from `new EffectFile` or from one of
 * the shared recipes, then chains lights, glowing or solid shapes and particles onto that one
 * object and returns it. The name stands twice, as key and as argument, and the two have to agree.
 * Colours come from the powers, while `flames`, `drops` and `smoke` are partial particle settings
 * that entries spread first and then override. Motion keys are pairs of seconds and value, in
 * rising order of time.
 */
import { card } from "./card.ts";
import { EffectFile, shape } from "./EffectFile.ts";
import { beam, lightning, ring, shell, sigil } from "./glowShapes.ts";
import { POWERS } from "./powers.ts";
import { fading, inHand, overGround, roundBody, strike } from "./recipes.ts";

/**
 * Each power is used here for two colours, `heart` and `rim`. Particles that take both name the
 * heart first, except in `ef_boss_xihun`, where the pair is turned round.
 */
const { fire, water, wind, thunder, holy, life, cleansing, relic, hunger, shadow, curse } = POWERS;

/**
 * Speed grows with `height` while life stays the same, so height sets how far a flame flies. With
 * height 0.7 the speed is 0.56 to 0.98, which over 0.4 to 0.8 seconds carries a flame roughly 0.22
 * to 0.78 m. `width` spreads the births over a square on the ground. `as const` keeps the pairs as
 * tuples and the picture name as a literal, so that the object can be passed or spread into
 * `emit`.
 */
const flames = (width: number, height: number) =>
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

/**
 * Has no `max`, `rate` or `life`, so every entry that spreads it has to give its own. What an
 * entry writes after the spread wins: `ef_inv1002` turns the direction upward and makes a fountain
 * of the same drops.
 */
const drops = {
  picture: "drop",
  direction: [0, -1, 0],
  speed: [1, 2],
  spread: 4,
  gravity: 4,
  size: [0.09, 0.06],
  colours: [water.heart, water.rim],
} as const;

/**
 * Normal blending is needed for the dark colours this is used with: additive light can't darken
 * what lies behind it, so a tone such as #08060c would vanish. It has no colours, `max`, `rate` or
 * `life` of its own; these come from the entry that spreads it.
 */
const smoke = { blending: "normal", picture: "smoke", spin: 25, alpha: [0, 0], peak: 0.55, gravity: -0.1, size: [0.9, 2.2] } as const;

/** Seconds for which a weapon gathers strength: its wave reaches catchers when it begins to work on them. */
const GATHERING = 0.9;

/** The doll that takes a fall for its owner: sackcloth, button eyes, crooked seam. */
function doll() {
  // The trunk reaches from 0.18 to 0.66 and the head from 0.64 to 1.04, so they overlap by 0.02
  // and leave no gap at the neck. Feet are near y 0 and the face looks along +z.
  const body = shape().colour("#a98a5c").sphere([0, 0.42, 0], [0.17, 0.24, 0.13], 10, 7).sphere([0, 0.84, 0], [0.19, 0.2, 0.17], 10, 7);
  // Mirrors arm, leg and eye in x. A colour holds until the next call of `colour`, so it is set
  // again at the start of each round: the eye has left it almost black.
  for (const side of [-1, 1]) {
    body.colour("#9a7c50").tube(
      [
        [side * 0.14, 0.56, 0],
        [side * 0.34, 0.4, 0.05],
        [side * 0.38, 0.24, 0.1],
      ],
      [0.06, 0.055, 0.06],
      6,
    );
    // Takes the colour of the arm before it, so the leg has to be drawn before the eye. Its last
    // point runs forward to z 0.16 and makes the foot.
    body.tube(
      [
        [side * 0.08, 0.26, 0],
        [side * 0.11, 0.1, 0.06],
        [side * 0.12, 0.02, 0.16],
      ],
      [0.07, 0.06, 0.06],
      6,
    );
    // At this place the surface of the head lies at about z 0.15, so the flat button sits half in
    // and half out. A smaller z would sink it into the head.
    body.colour("#16100c").sphere([side * 0.075, 0.88, 0.15], [0.036, 0.036, 0.02], 8, 5);
  }
  // The mouth runs from z 0.16 to 0.17, just in front of the head, whose surface is at about 0.159
  // there. The collar at 0.64 hides the narrow place where the trunk has shrunk to about 0.07 on
  // either side. The calls change `body` itself, which is why their result needn't be kept.
  body.colour("#5a1c1c").box([0, 0.77, 0.165], [0.13, 0.014, 0.01]).colour("#6a2430").box([0, 0.64, 0], [0.26, 0.045, 0.24]);
  return body;
}

/** Everything that is shown for a moment or round a body, by the name of its file. */
export const EFFECTS: Record<string, () => EffectFile> = {
  // The four gifts against the catcher: lantern, horn, hourglass and chain.
  ef_hider_inv1001: () => inHand("ef_hider_inv1001", fire).emit(flames(0.2, 0.7)),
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
  // The bolt flickers: full at 0.3 seconds, down to 0.4 of its size at 0.5, full again at 0.7 and
  // gone at 1.2.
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
  // The flames burn from the start, through the gathering and for one second more: 1 + 0.9 = 1.9
  // seconds. If `GATHERING` changes, the fire follows it.
  ef_inv1001: () => overGround("ef_inv1001", fire, 16, 6, GATHERING).emit({ ...flames(3, 1.6), loop: false, duration: 1 + GATHERING }),
  ef_inv1002: () =>
    overGround("ef_inv1002", water, 16, 4, GATHERING).emit({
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
    overGround("ef_inv1003", wind, 16, 5, GATHERING).emit({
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
  // The bolts wait for the same moment at which the wave reaches the catchers, so their keys are
  // counted from `GATHERING` and not from 0.
  ef_inv1004: () => {
    const effect = overGround("ef_inv1004", thunder, 8, 8, GATHERING);
    // Four bolts leave one point in front of the owner and end 22 m ahead, 6 m apart from x -9 to
    // 9.
    for (const [i, x] of [-9, -3, 3, 9].entries()) {
      // The bolts start at 0.9, 0.98, 1.06 and 1.14 seconds, and go out together at 1.6. The key
      // `[start, 0]` keeps a bolt hidden until its turn; without it the bolt would already grow
      // during the gathering. The last bolt has its fourth pulse key at 1.49. With this spacing a
      // fifth would still fit at 1.57, but a sixth would reach 1.65 and put its keys out of order.
      const start = GATHERING + i * 0.08;
      effect.glow(lightning(thunder.heart, [0, 0.3, 0.5], [x, 1, 22], 1.8, i + 1), {
        scale: [
          [0, 0],
          [start, 0],
          [start + 0.1, 1],
          [start + 0.2, 0.2],
          [start + 0.35, 1],
          [GATHERING + 0.7, 0],
        ],
      });
    }
    return effect;
  },
  // On the head, which they move with. Blind: a band of fire round the eyes. Deaf: a ball of water.
  ef_buff_inv1001: () =>
    new EffectFile("ef_buff_inv1001", 2)
      .light(fire.rim, 1.4, 6, [], { position: [0, 0.1, 0] })
      .glow(ring(fire.heart, 0.3, 0.46, 0.6), { turn: 360 }, { position: [0, 0.2, 0], rotation: [8, 0, 0] })
      .glow(ring(fire.rim, 0.28, 0.5, 0.6), { turn: -360 }, { position: [0, 0.28, 0], rotation: [-6, 0, 5] })
      .emit({ ...flames(0.75, 0.5), shape: "ring", extent: [0.75, 0, 0.75], size: [0.4, 0.08] }, { position: [0, 0.2, 0] }),
  // The two shells share a centre, and the inner one is smaller on every axis (0.48, 0.5, 0.48
  // against 0.55), so their surfaces don't cut through each other while they turn in opposite
  // directions.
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
      // 2.1 radians are about 120 degrees, so the three bolts stand evenly round the body at 0.8
      // m. Their feet are near (0, 0.8), (0.69, -0.4) and (-0.7, -0.39) in x and z. The upper end
      // is the foot turned a quarter round and drawn in to 0.48 m: the first bolt runs from (0, 0,
      // 0.8) to (-0.48, 2.3, 0), and so winds past the body instead of going through it.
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
  // Shown a metre above the catcher's feet.
  ef_hit_inv1001: () => strike("ef_hit_inv1001", fire, 0.4),
  ef_hit_inv1002: () => strike("ef_hit_inv1002", water, 0.4),
  ef_hit_inv1003: () => strike("ef_hit_inv1003", wind, 0.4),
  ef_hit_inv1004: () => strike("ef_hit_inv1004", thunder, 0.4),

  // Relics: clock and mask, amulet, dagger of lightning, eye, doll.
  ef_hider_inv2001: () => inHand("ef_hider_inv2001", relic),
  ef_hider_inv2003: () => inHand("ef_hider_inv2003", relic),
  ef_hider_inv2004: () => inHand("ef_hider_inv2004", holy),
  ef_hider_inv2006: () => inHand("ef_hider_inv2006", curse),
  // With a rate of 0 the smoke comes from the burst alone. `max` equals the burst, so it has to be
  // raised along with it.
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
  // Forward is +z, so the sparks stream out behind the runner. `worldSpace` leaves them where they
  // were born instead of dragging them along, which draws the streak.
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
  ef_inv2005: () =>
    strike("ef_inv2005", thunder).glow(lightning(thunder.heart, [0, 0, 0], [0, 3, 0], 0.5, 3), {
      scale: [
        [0, 1],
        [0.1, 0.3],
        [0.2, 1],
        [0.4, 0],
      ],
    }),
  // The bolt trails 2.4 m behind the owner and never shrinks to 0, so it stays visible for the
  // full 0.4 seconds. The sparks number about 90 × 0.45 = 40 at a time; if all lived for the
  // longest 0.6 seconds there would be 54, and `max` would hold them at 50.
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
  ef_buff_inv2004: () =>
    new EffectFile("ef_buff_inv2004", 6)
      .light(holy.rim, 0.8, 4)
      // Carried until a blow takes it: a halo doesn't hide who wears it.
      .glow(ring(holy.heart, 0.16, 0.24, 0.5), { turn: 360 }, { position: [0, 1.95, 0], rotation: [8, 0, 4] })
      .glow(sigil("#6a4c18", 0.6, 6), { turn: -360 }, { position: [0, 0.05, 0] })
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
  // On the owner, for as long as the doll stands: little, since that may be long.
  ef_buff_inv2008: () =>
    new EffectFile("ef_buff_inv2008", 6)
      .glow(sigil(relic.rim, 0.5, 5), { turn: 360 }, { position: [0, 0.04, 0] })
      .emit({ max: 8, rate: 3, shape: "ring", extent: [0.9, 0, 0.9], speed: [0.2, 0.5], life: [1.2, 2], colours: [relic.heart, relic.rim], size: [0.07, 0.02] }),
  ef_buffend_inv2008: () => fading("ef_buffend_inv2008", relic),
  ef_hit_inv2008: () =>
    new EffectFile("ef_hit_inv2008", 4)
      .glow(sigil(relic.rim, 0.6, 5), { turn: 360 }, { position: [0, 0.04, 0] })
      .emit({ max: 14, rate: 6, speed: [0.2, 0.5], extent: [0.6, 0.2, 0.6], colours: [relic.heart, relic.rim], size: [0.07, 0.02] }),

  // Potions.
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
  // The ring sweeps up the body, from the feet to 2 m in 0.8 seconds. It keeps most of its size
  // until 0.7 and is gone at 0.9, so it fades out at the top and not on the way.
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
  // `max` has to leave room for the burst and for what follows it. No cloud dies before 3 seconds,
  // by which time 36 + 12 × 3 = 72 are alive, under the limit of 80. A larger burst or longer life
  // needs a larger `max`. The clouds are born between 0.2 and 1 m above the floor.
  ef_inv3005: () =>
    new EffectFile("ef_inv3005", 8)
      .emit(
        {
          ...smoke,
          max: 80,
          // It is there at once.
          burst: 36,
          rate: 12,
          duration: 10,
          speed: [0.1, 0.4],
          life: [3, 4.5],
          // Who stands in it still sees over it.
          extent: [10, 0.8, 10],
          colours: ["#7a6a94", "#2c2438"],
          size: [1.6, 3],
          peak: 0.58,
        },
        { position: [0, 0.6, 0] },
      )
      .emit(
        { max: 24, rate: 8, speed: [0.1, 0.4], extent: [8, 1.5, 8], life: [1, 2], colours: [relic.heart, relic.rim], size: [0.07, 0.02] },
        { position: [0, 1, 0] },
      ),
  ef_1000_health: () =>
    new EffectFile("ef_1000_health", 6)
      .light(life.rim, 1.2, 6)
      .glow(sigil(life.rim, 1, 8), { turn: 360 }, { position: [0, 0.05, 0] })
      .glow(beam(life.rim, 0.95, 0.7), {})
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

  // Clues and traces of other players.
  ClueGlow_ef: () =>
    new EffectFile("ClueGlow_ef", 4)
      .glow(beam(holy.rim, 0.35, 2.4, 0.15), {})
      .glow(ring(holy.heart, 0.2, 0.5, 0.7), { turn: 360 }, { position: [0, 0.05, 0] })
      .emit({ max: 16, rate: 8, extent: [0.5, 0.2, 0.5], life: [1, 2], colours: [holy.heart, holy.rim], size: [0.08, 0.02] }),
  // Laid over the strike, 14 dark puffs come at once at chest height; the rate of 0 means that
  // none follow.
  ClueFail_ef: () =>
    strike("ClueFail_ef", hunger).emit(
      {
        ...smoke,
        max: 14,
        rate: 0,
        burst: 14,
        duration: 0.1,
        loop: false,
        life: [0.9, 1.6],
        colours: ["#40202a", "#0a0608"],
        size: [0.6, 1.5],
      },
      { position: [0, 1, 0] },
    ),
  // Out of which a catcher's creature climbs.
  er_3010_01: () =>
    roundBody("er_3010_01", shadow).emit({
      ...smoke,
      max: 16,
      rate: 12,
      speed: [0.3, 0.8],
      extent: [1.2, 0.2, 1.2],
      life: [0.8, 1.4],
      colours: ["#2c1a40", "#08060c"],
      size: [0.5, 1.1],
    }),

  // The catchers. Their powers run from dark violet to blood.
  ef_boss_xihun: () =>
    new EffectFile("ef_boss_xihun", 8)
      .light(hunger.rim, 2.2, 9, [[0, 0.8], [2, 1.1], [4, 0.8], [6, 1.1], [8, 0.8]])
      .glow(sigil("#6a0818", 4.6, 7), { turn: 360 }, { position: [0, 0.06, 0] })
      .glow(ring("#120822", 0.4, 4.4, 0.2), { turn: -360 }, { position: [0, 0.1, 0] })
      .emit(
        {
          max: 80,
          rate: 34,
          shape: "ring",
          extent: [9, 0, 9],
          direction: "out",
          speed: [-2.4, -1.6],
          life: [1.4, 2.2],
          orbit: 60,
          gravity: -0.5,
          colours: [hunger.rim, hunger.heart],
          size: [0.22, 0.05],
        },
        { position: [0, 0.2, 0] },
      )
      .emit({
        ...smoke,
        max: 14,
        rate: 5,
        speed: [0.2, 0.5],
        extent: [7, 0.2, 7],
        life: [2, 3],
        colours: ["#2a0a18", "#0a0408"],
        size: [1, 2],
      }),
  // On who lies in that circle: the soul is drawn out of the back, thread by thread.
  ef_soul_lost: () =>
    new EffectFile("ef_soul_lost", 3)
      .light("#7ab8ff", 0.9, 4, [], { position: [0, 0.9, 0] })
      .emit(
        { max: 44, rate: 20, speed: [0.5, 1.1], spread: 10, orbit: 150, gravity: -0.4, life: [1.1, 1.8], extent: [0.5, 0.1, 0.7], colours: ["#e8f4ff", "#4a7ad8"], alpha: [0, 0], peak: 0.9, size: [0.16, 0.04] },
        { position: [0, 0.3, 0] },
      )
      .emit(
        { max: 10, rate: 4, speed: [0.3, 0.6], spread: 6, orbit: 60, life: [1.4, 2.2], extent: [0.3, 0.1, 0.3], colours: ["#a8d0ff", "#2a3a8a"], alpha: [0, 0], peak: 0.4, size: [0.5, 0.9] },
        { position: [0, 0.4, 0] },
      ),
  // Lies along +z and is 2.2 m long; the game stretches it from hand to chest.
  ef_boss_tow_01: () =>
    new EffectFile("ef_boss_tow_01", 1)
      .glow(lightning(hunger.heart, [0, 0, 0], [0, 0, 2.2], 0.16, 4), {})
      .glow(lightning(shadow.heart, [0, 0, 0], [0, 0, 2.2], 0.26, 9), {})
      .emit(
        {
          max: 34,
          rate: 40,
          direction: [0, 0, -1],
          speed: [0.6, 1.2],
          spread: 3,
          life: [0.4, 0.8],
          shape: "box",
          extent: [0.12, 0.12, 2.1],
          colours: [hunger.heart, hunger.rim],
          size: [0.09, 0.02],
        },
        { position: [0, 0, 1.1] },
      ),
  // `direction: "out"` with a negative speed draws the particles inward, here towards the middle
  // of the two rings. The rings are tilted differently and turn against each other, so they read
  // as a knot and not as one band.
  ef_boss_tow_02: () =>
    new EffectFile("ef_boss_tow_02", 1.5)
      .glow(ring(hunger.rim, 0.28, 0.46, 0.5), { turn: 360 }, { rotation: [75, 0, 0] })
      .glow(ring(shadow.heart, 0.34, 0.5, 0.5), { turn: -360 }, { rotation: [20, 0, 70] })
      .emit({
        max: 20,
        rate: 16,
        direction: "out",
        speed: [-0.6, -0.3],
        extent: [0.9, 0.9, 0.9],
        colours: [hunger.heart, hunger.rim],
        size: [0.08, 0.02],
      }),
  // Blood from the settings for water: the colours are replaced, and normal blending lets the dark
  // red stay dark.
  r_2001_skill_buff: () =>
    roundBody("r_2001_skill_buff", hunger).emit(
      { ...drops, max: 14, rate: 8, colours: ["#8a1020", "#4a0810"], blending: "normal", extent: [0.4, 0.5, 0.4], life: [0.4, 0.7] },
      { position: [0, 1.1, 0] },
    ),
  // She sings into the castle: waves that run out from her over the floor. Its middle is 2.2 m above her feet.
  r_2002_skill: () => {
    const effect = new EffectFile("r_2002_skill", 1.7, false).light(shadow.heart, 3, 10, [
      [0, 0],
      [0.2, 1],
      [1.2, 0.6],
      [1.7, 0],
    ]);
    // Four rings start 0.2 seconds apart. The ring has an outer radius of 1, so a scale of 18
    // carries its edge 18 m out. The last wave gets there at 1.6 seconds and is gone at 1.65, just
    // within the 1.7 of the effect; a later wave would be cut off. The 0.01 keeps the second key
    // of the first wave apart from its key at 0. At y -2.1 the rings lie 0.1 m above the floor.
    for (const wave of [0, 0.2, 0.4, 0.6]) {
      effect.glow(
        ring(shadow.heart, 0.84, 1, 0.8),
        {
          scale: [
            [0, 0],
            [wave + 0.01, 0.2],
            [wave + 1, 18],
            [wave + 1.05, 0],
          ],
        },
        { position: [0, -2.1, 0] },
      );
    }
    // The runes start 0.4 m below the middle, which is 1.8 m above her feet, and fly outward in a
    // single burst.
    return effect.emit(
      {
        max: 40,
        rate: 0,
        burst: 40,
        duration: 0.2,
        loop: false,
        direction: "out",
        speed: [3, 7],
        life: [0.6, 1.2],
        shape: "ring",
        extent: [0.8, 0, 0.8],
        colours: [shadow.heart, shadow.rim],
        picture: "rune",
        size: [0.3, 0.16],
      },
      { position: [0, -0.4, 0] },
    );
  },
  r_2002_skill_hit: () => strike("r_2002_skill_hit", shadow),
  // The club reaches 0.85 m to either side of the origin, so it spins about its middle and stays
  // within the ring of radius 1. The dark band has a radius of 0.14, more than the wood beneath
  // it, and so stands out from it. `worldSpace` leaves the sparks behind as a trail along the
  // flight.
  r_2003_skill_bullet: () =>
    new EffectFile("r_2003_skill_bullet", 0.5)
      .solid(
        shape()
          .colour("#6a4426")
          .tube(
            [
              [-0.85, 0, 0],
              [-0.2, 0, 0.1],
              [0.85, 0, 0],
            ],
            [0.05, 0.08, 0.12],
            8,
          )
          .colour("#3a3436")
          .tube(
            [
              [0.4, 0, 0.05],
              [0.62, 0, 0.03],
            ],
            [0.14, 0.14],
            8,
          ),
        { turn: 360 },
      )
      .glow(ring(curse.rim, 0.5, 1, 0.8), { turn: 360 })
      .emit({ max: 20, rate: 24, speed: [0, 0.2], life: [0.2, 0.4], colours: [curse.heart, curse.rim], worldSpace: true }),
  // Its middle is the hand that holds the cards.
  r_2004_skill: () => {
    const effect = new EffectFile("r_2004_skill", 1.6, false).glow(
      sigil(relic.rim, 1.6, 4),
      {
        turn: 180,
        scale: [
          [0, 0],
          [0.3, 1],
          [1.3, 1],
          [1.6, 0],
        ],
      },
      { position: [0, -0.72, 0] },
    );
    // Six cards stand 60 degrees apart, and because six is even the two colours alternate all the
    // way round.
    for (let i = 0; i < 6; i += 1) {
      const turn = i * 60;
      // The card stands on a circle of 0.9 m: for `i` 1 that is x 0.78 and z 0.45. `Math.sin`
      // wants radians while `rotation` takes degrees, hence the conversion in one and not in the
      // other. Turning by the same angle points the card's +z away from the middle.
      const place = {
        position: [Math.sin((turn * Math.PI) / 180) * 0.9, 0.5, Math.cos((turn * Math.PI) / 180) * 0.9],
        rotation: [0, turn, 0],
      } as const;
      // The rise is added to the height of 0.5, so a card comes up from -0.4 and ends at 1. It is
      // gone at 1.5 seconds, before the effect ends at 1.6.
      effect.solid(
        card(i % 2 ? "#8a1020" : "#181418"),
        {
          turn: 360,
          rise: [
            [0, -0.9],
            [0.5, 0.1],
            [1.2, 0.5],
          ],
          scale: [
            [0, 0],
            [0.4, 0.7],
            [1.2, 0.7],
            [1.5, 0],
          ],
        },
        place,
      );
    }
    return effect;
  },
  // The card floats up by 0.15 m and returns to 0 at 5 seconds, the length of the effect, so a
  // repeat joins without a jump.
  r_2004_skill_bullet: () =>
    new EffectFile("r_2004_skill_bullet", 5)
      .solid(
        card("#8a1020"),
        {
          turn: 360,
          rise: [
            [0, 0],
            [2.5, 0.15],
            [5, 0],
          ],
        },
        { position: [0, 1, 0], scale: 1.5 },
      )
      .glow(sigil(relic.rim, 1, 4), { turn: -360 }, { position: [0, 0.05, 0] })
      .emit({ max: 12, rate: 6, extent: [0.8, 1, 0.8], colours: [relic.heart, relic.rim], size: [0.08, 0.02] }, { position: [0, 1, 0] }),
  r_2005_skill_buff: () => {
    const effect = roundBody("r_2005_skill_buff", curse);
    // Foot of each thread in x and z: two at the sides of the body and two nearer the middle,
    // slightly in front.
    for (const [x, z] of [
      [-0.35, 0],
      [0.35, 0],
      [-0.12, 0.1],
      [0.12, 0.1],
    ] as const) {
      // The threads draw together upward, from x 0.35 to 0.21 and from 0.12 to 0.07, and all end
      // at z 0. There they meet the long bar of the cross, which lies at the same height of 3.6 m
      // and reaches 0.45 m to either side. Whoever moves the bar has to move these ends too.
      effect.glow(
        shape()
          .colour("#9a8a5a")
          .tube(
            [
              [x, 1.2, z],
              [x * 0.6, 3.6, 0],
            ],
            [0.006, 0.006],
            4,
          ),
      );
    }
    return effect.solid(shape().colour("#4a2e1c").box([0, 3.6, 0], [0.9, 0.05, 0.07]).box([0, 3.6, 0], [0.07, 0.05, 0.7]), { turn: 20 });
  },
  r_2006_skill: () => overGround("r_2006_skill", hunger, 5, 9),
  // The rain is faster than plain `drops` since it falls from 3 m and lives at most 0.7 seconds:
  // at their speed of 2 it would cover 1.4 m before gravity adds to it. At most 70 × 0.7 = 49
  // drops are in the air, well under `max`.
  r_2006_skill_bullet: () =>
    new EffectFile("r_2006_skill_bullet", 2)
      .emit(
        {
          ...drops,
          max: 90,
          rate: 70,
          extent: [6, 0.3, 6],
          speed: [4, 6],
          life: [0.5, 0.7],
          colours: ["#ff4a5a", "#7a0818"],
          size: [0.12, 0.09],
        },
        { position: [0, 3, 0] },
      )
      .glow(ring(hunger.rim, 1.6, 3.4, 0.8), { turn: 180 }, { position: [0, 0.06, 0] }),
  // An eye that opens before him while he gathers himself. Its middle is a metre above his feet.
  r_2008_skill: () =>
    inHand("r_2008_skill", shadow).glow(
      ring(shadow.heart, 0.12, 0.6, 0.3),
      {
        turn: 180,
        scale: [
          [0, 0],
          [0.9, 1],
          [1, 0],
        ],
      },
      { position: [0, 0.4, 0.9], rotation: [90, 0, 0] },
    ),
  // The ring is turned upright about the small ball. The particles hardly move by themselves; with
  // `worldSpace` the flight of the ball draws them out into a tail.
  r_2008_skill_bullet: () =>
    new EffectFile("r_2008_skill_bullet", 0.8)
      .glow(shape().colour("#d8c4ff").sphere([0, 0, 0], 0.2, 12, 8))
      .glow(ring(shadow.heart, 0.2, 0.75, 0.3), { turn: 360 }, { rotation: [90, 0, 0] })
      .emit({
        max: 60,
        rate: 80,
        speed: [0, 0.3],
        life: [0.3, 0.6],
        extent: [0.3, 0.3, 0.3],
        colours: [shadow.heart, shadow.rim],
        size: [0.34, 0.06],
        worldSpace: true,
      }),
  // The eye hangs above the head at 2.8 m. Its ring doesn't turn but swells to 1.2 and back, with
  // equal first and last keys so that the three seconds can repeat smoothly.
  r_2008_skill_buff: () =>
    new EffectFile("r_2008_skill_buff", 3)
      .glow(
        ring("#5a34a0", 0.12, 0.32, 0.5),
        {
          turn: 0,
          scale: [
            [0, 1],
            [1.5, 1.2],
            [3, 1],
          ],
        },
        { position: [0, 2.8, 0], rotation: [90, 0, 0] },
      )
      .glow(shape().colour("#b01828").sphere([0, 2.8, 0], [0.07, 0.11, 0.07], 8, 6))
      .emit(
        { max: 16, rate: 8, speed: [0.1, 0.3], extent: [0.6, 1.6, 0.6], colours: [shadow.heart, shadow.rim], size: [0.12, 0.02] },
        { position: [0, 1, 0] },
      ),

  // Ends and changes.
  ef_3d_puppet_ef: () =>
    new EffectFile("ef_3d_puppet_ef", 3)
      .emit(
        {
          ...smoke,
          max: 22,
          rate: 8,
          speed: [0.2, 0.6],
          extent: [0.6, 1.2, 0.6],
          life: [1, 1.8],
          colours: ["#3a1a4a", "#0a060e"],
          size: [0.5, 1.1],
        },
        { position: [0, 0.8, 0] },
      )
      .emit(
        { max: 20, rate: 10, speed: [0.3, 0.9], extent: [0.5, 1.4, 0.5], colours: [curse.heart, curse.rim], size: [0.09, 0.02] },
        { position: [0, 0.8, 0] },
      ),
  // Light, beam and sigil share their timing: full at 0.3 seconds and gone at 1.5, so a change to
  // one has to be made to the others. At 70 a second for one second, the sparks just reach `max`.
  ef_role_door_flee: () =>
    new EffectFile("ef_role_door_flee", 1.5, false)
      .light(holy.heart, 2.4, 12, [[0, 0], [0.3, 1], [1.1, 1], [1.5, 0]])
      .glow(beam(holy.heart, 0.6, 6, 0.3), {
        scale: [
          [0, 0.1],
          [0.3, 1],
          [1.1, 1.1],
          [1.5, 0],
        ],
      })
      .glow(
        sigil(holy.rim, 1.1, 8),
        {
          turn: 270,
          scale: [
            [0, 0],
            [0.3, 1],
            [1.2, 1.2],
            [1.5, 0],
          ],
        },
        { position: [0, 0.05, 0] },
      )
      .emit({
        max: 70,
        rate: 70,
        duration: 1,
        loop: false,
        speed: [2, 5],
        spread: 6,
        life: [0.6, 1],
        extent: [0.9, 0.2, 0.9],
        colours: [holy.heart, holy.rim],
        size: [0.14, 0.03],
      }),

  // Places to hide: a will-o'-the-wisp shows them, dust swallows who goes in.
  ef_hide_01: () =>
    new EffectFile("ef_hide_01", 3)
      .glow(shape().colour("#bfe8ff").sphere([0, 0, 0], 0.06, 10, 8), {
        rise: [
          [0, 0],
          [1.5, 0.12],
          [3, 0],
        ],
      })
      .glow(
        ring("#4a9ad8", 0.02, 0.34, 0.1),
        {
          turn: 0,
          scale: [
            [0, 1],
            [1.5, 1.2],
            [3, 1],
          ],
        },
        { rotation: [90, 0, 0] },
      )
      .emit({
        max: 22,
        rate: 10,
        speed: [0.1, 0.3],
        orbit: 90,
        extent: [0.4, 0.3, 0.4],
        life: [0.8, 1.5],
        colours: ["#d8f4ff", "#2a6ab8"],
        size: [0.12, 0.02],
      }),
  // Two bursts at once: slow, braked dust that swells, and quicker sparks that die sooner. The
  // longest life is 1 second, the length of the effect, so the dust is gone when it ends.
  ef_hide_02: () =>
    new EffectFile("ef_hide_02", 1)
      .emit({
        ...smoke,
        max: 16,
        rate: 0,
        burst: 16,
        duration: 1,
        direction: "out",
        speed: [0.5, 1.2],
        drag: 0.7,
        life: [0.5, 1],
        extent: [0.4, 1, 0.4],
        colours: ["#6a6076", "#1a1620"],
        size: [0.4, 1],
      })
      .emit({
        max: 20,
        rate: 0,
        burst: 20,
        duration: 1,
        direction: "out",
        speed: [0.8, 2],
        life: [0.3, 0.7],
        colours: ["#d8f4ff", "#2a6ab8"],
        size: [0.1, 0.02],
      }),
  // The reverse of `ef_hide_02`: negative speeds draw the dust inward, its sizes run from large to
  // small, and the ring closes from 1.3 to nothing. The wide extent gives the dust room to travel,
  // at most 0.9 × 0.9 = 0.81 m.
  ef_hide_into_01: () =>
    new EffectFile("ef_hide_into_01", 1)
      .glow(
        ring("#4a9ad8", 0.5, 0.8, 0.5),
        {
          turn: 240,
          scale: [
            [0, 1.3],
            [0.7, 0.1],
            [1, 0],
          ],
        },
        { rotation: [90, 0, 0] },
      )
      .emit({
        ...smoke,
        max: 14,
        rate: 0,
        burst: 14,
        duration: 1,
        direction: "out",
        speed: [-0.9, -0.4],
        life: [0.5, 0.9],
        extent: [1.2, 1.6, 1.2],
        colours: ["#4a4458", "#0c0a12"],
        size: [0.9, 0.3],
      }),
  // The marker over the beam is a profile turned in four steps: a point at the bottom, widest at
  // 0.26 and closed at 0.3, so it points down at the place. Its bobbing and the pulse of the ring
  // both peak at 1 second and are back at their start at 2, which keeps them in step.
  hidpoint: () =>
    new EffectFile("hidpoint", 2)
      .glow(beam("#4a9ad8", 0.4, 2.6, 0.2))
      .glow(
        ring("#bfe8ff", 0.3, 0.55, 0.6),
        {
          scale: [
            [0, 0.6],
            [1, 1.2],
            [2, 0.6],
          ],
        },
        { position: [0, 0.05, 0] },
      )
      .glow(
        shape()
          .colour("#bfe8ff")
          .lathe(
            [
              [0, 0],
              [0.16, 0.26],
              [0, 0.3],
            ],
            4,
            true,
          ),
        {
          turn: 360,
          rise: [
            [0, 0],
            [1, 0.2],
            [2, 0],
          ],
        },
        { position: [0, 2.5, 0] },
      ),

  // The way out stands open: light pours through the gate.
  dooref: () => openGate("dooref"),
  // Same light under a second name; a change in `openGate` alters both.
  doorefs: () => openGate("doorefs"),
};

/**
 * Builds the light in an open gate for both of its names. Sparks are born in a thin upright slab
 * and drift along +z, up to 1.6 × 2.2 = 3.5 m, while the lamp stands in front at z 1. At 26 a
 * second and at most 2.2 seconds of life there are up to 57 sparks, just under `max`.
 */
function openGate(name: string): EffectFile {
  // Rings and sigils lie flat by default; a quarter turn about x stands them up in the opening.
  // The three discs share this place, so they stay concentric.
  const upright = { position: [0, 0.6, -0.5], rotation: [90, 0, 0] } as const;
  return new EffectFile(name, 6)
    // Faint, so that the night outside is seen through it.
    .glow(ring("#4a4232", 0, 1.5, 0.05), {}, upright)
    .glow(sigil("#8a6626", 1.45, 8), { turn: 360 }, upright)
    .glow(ring("#1c3444", 1.1, 1.9, 0.4), {}, upright)
    .emit(
      {
        max: 60,
        rate: 26,
        direction: [0, 0, 1],
        speed: [0.6, 1.6],
        spread: 12,
        life: [1, 2.2],
        shape: "box",
        extent: [2.4, 2.6, 0.1],
        colours: [holy.heart, holy.rim],
        size: [0.12, 0.02],
      },
      { position: [0, 0.4, -0.4] },
    )
    .light(holy.heart, 2, 9, [], { position: [0, 0.8, 1] });
}
