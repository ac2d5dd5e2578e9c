import { card } from "./card.ts";
import { EffectFile, shape } from "./EffectFile.ts";
import { lightning, ring, ripple, slash } from "./glowShapes.ts";
import { drops, smoke } from "./particles.ts";
import { POWERS } from "./powers.ts";
import { inHand, overGround, roundBody, strike } from "./recipes.ts";

const { relic, hunger, shadow, curse } = POWERS;

/** Powers of the hunters other than their blows. Their colours run from dark violet to blood red. */
export const CATCHER_POWERS: Record<string, () => EffectFile> = {
  // The circle from which a hunter's creature climbs.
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

  ef_boss_xihun: () =>
    new EffectFile("ef_boss_xihun", 8)
      .light(hunger.rim, 2.2, 9, [[0, 0.8], [2, 1.1], [4, 0.8], [6, 1.1], [8, 0.8]])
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
  // On a hider who lies in that circle: the soul is drawn out of the back, thread by thread.
  ef_soul_lost: () =>
    new EffectFile("ef_soul_lost", 3)
      .light("#7ab8ff", 0.5, 4, [], { position: [0, 0.9, 0] })
      .emit(
        { max: 44, rate: 20, speed: [0.5, 1.1], spread: 10, orbit: 150, gravity: -0.4, life: [1.1, 1.8], extent: [0.5, 0.1, 0.7], colours: ["#a8ccf0", "#3a62b8"], alpha: [0, 0], peak: 0.8, size: [0.1, 0.03] },
        { position: [0, 0.5, 0] },
      )
      .emit(
        // High enough not to wash out the back below it.
        { max: 8, rate: 3, speed: [0.4, 0.7], spread: 6, orbit: 60, life: [1.4, 2.2], extent: [0.3, 0.1, 0.3], colours: ["#7aa4e0", "#2a3a8a"], alpha: [0, 0], peak: 0.16, size: [0.3, 0.6] },
        { position: [0, 0.9, 0] },
      ),
  // A chain along +z, 2.2 m long; the game stretches it from hand to chest.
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
  // A bleeding wound. Without a sign on the floor, which would cover a fight in red.
  r_2001_skill_buff: () =>
    new EffectFile("r_2001_skill_buff", 3).emit(
      { ...drops, max: 20, rate: 12, colours: ["#8a1020", "#4a0810"], blending: "normal", extent: [0.4, 0.5, 0.4], life: [0.4, 0.7] },
      { position: [0, 1.1, 0] },
    ),
  // A song that spreads over the floor in waves. They are red, since the light that leads hiders is violet. The origin
  // is 2.2 m above her feet.
  r_2002_skill: () => {
    const effect = new EffectFile("r_2002_skill", 1.7, false).light(hunger.heart, 3, 10, [
      [0, 0],
      [0.2, 1],
      [1.2, 0.6],
      [1.7, 0],
    ]);
    for (const wave of [0, 0.2, 0.4, 0.6]) {
      effect.glow(
        ripple("#d0343c"),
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
        colours: [hunger.heart, hunger.rim],
        picture: "rune",
        size: [0.3, 0.16],
      },
      { position: [0, -0.4, 0] },
    );
  },
  r_2002_skill_hit: () => strike("r_2002_skill_hit", shadow),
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
      .glow(slash("#ffcf80", 0.95, 130, 0.22), { turn: 360 }, { rotation: [0, -25, 0] })
      .glow(slash("#ffcf80", 0.95, 130, 0.22), { turn: 360 }, { rotation: [0, 155, 0] })
      .emit({ max: 20, rate: 24, speed: [0, 0.2], life: [0.2, 0.4], colours: ["#fff0c0", "#a86a28"], worldSpace: true }),
  // The origin is the hand that holds the cards.
  r_2004_skill: () => {
    const effect = new EffectFile("r_2004_skill", 1.6, false).circle(
      relic.rim,
      1.6,
      4,
      {
        turn: 180,
        scale: [
          [0, 0],
          [0.3, 1],
          [1.3, 1],
          [1.6, 0],
        ],
      },
      -0.72,
    );
    for (let i = 0; i < 6; i += 1) {
      const turn = i * 60;
      const place = {
        position: [Math.sin((turn * Math.PI) / 180) * 0.9, 0.5, Math.cos((turn * Math.PI) / 180) * 0.9],
        rotation: [0, turn, 0],
      } as const;
      effect.solid(
        card(i % 2 ? "heart" : "spade"),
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
  r_2004_skill_bullet: () =>
    new EffectFile("r_2004_skill_bullet", 5)
      .solid(
        card("heart"),
        {
          turn: 360,
          rise: [
            [0, 0],
            [2.5, 0.15],
            [5, 0],
          ],
        },
        // Below the eye level of a hider inside a hide point, so that it doesn't block the view.
        { position: [0, 0.48, 0] },
      )
      .circle(relic.rim, 1.4, 4, { turn: -360 })
      .emit({ max: 12, rate: 6, extent: [0.8, 0.6, 0.8], colours: [relic.heart, relic.rim], size: [0.08, 0.02] }, { position: [0, 0.6, 0] }),
  r_2005_skill_buff: () => {
    // Short and thin, so that they don't block the victim's view.
    const strings = shape().colour("#37311f");
    for (const [x, y, z] of [[-0.34, 1.1, 0], [0.34, 1.1, 0], [-0.1, 1.35, 0], [0.1, 1.35, 0]] as const) strings.tube([[x, y, z], [x * 0.8, 1.95, 0]], [0.007, 0.007], 4);
    return new EffectFile("r_2005_skill_buff", 3)
      .emit({ max: 8, rate: 3, speed: [0.1, 0.3], extent: [0.5, 1.2, 0.5], life: [0.8, 1.4], colours: [curse.heart, curse.rim], size: [0.07, 0.02] }, { position: [0, 0.9, 0] })
      .glow(strings)
      .solid(shape().colour("#6b4529").box([0, 1.95, 0], [0.62, 0.04, 0.06]).box([0, 1.95, 0], [0.06, 0.04, 0.42]), { turn: 20 });
  },
  r_2006_skill: () => overGround("r_2006_skill", hunger, 5, 9),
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
  // An eye that opens before him while he prepares. The origin is a metre above his feet.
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
  // Small and right above the head, out of the way of its bearer's view.
  r_2008_skill_buff: () =>
    new EffectFile("r_2008_skill_buff", 3)
      .glow(
        ring("#4a2a88", 0.09, 0.2, 0.5),
        {
          turn: 0,
          scale: [
            [0, 1],
            [1.5, 1.2],
            [3, 1],
          ],
        },
        { position: [0, 2.5, 0], rotation: [90, 0, 0] },
      )
      .glow(shape().colour("#b01828").sphere([0, 2.5, 0], [0.045, 0.075, 0.045], 8, 6))
      .emit(
        { max: 16, rate: 8, speed: [0.1, 0.3], extent: [0.6, 1.6, 0.6], colours: [shadow.heart, shadow.rim], size: [0.12, 0.02] },
        { position: [0, 1, 0] },
      ),
};
