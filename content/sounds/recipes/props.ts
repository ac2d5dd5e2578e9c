import type { Family } from "../Family.ts";
import { chime, crystal, glow, sparkle } from "../foley/chimes.ts";
import { bubble, fire, gulp, hiss, sparks, swish, thunder, water, wind } from "../foley/elements.ts";
import { creak, rub } from "../foley/friction.ts";
import { chain, shatter, thud } from "../foley/impacts.ts";
import { decay, path, slide, swell, wobble } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { noise } from "../kit/noise.ts";
import { echo } from "../kit/rooms.ts";
import { scatter } from "../kit/scatter.ts";
import type { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { chord, hurry, rhythm } from "../kit/together.ts";
import { saw, tone } from "../kit/tone.ts";
import { roar } from "../voices/roar.ts";
import { breath, voice } from "../voices/voice.ts";

const cork = () =>
  bubble(520, 0.05)
    .add(noise(0.03).bandpass(1400, 0.8).gain(decay(0.03)), 0, 0.7)
    .to(1);

const drink = () => cork().add(gulp(), 0.28, 0.9).add(gulp(), 0.56, 0.8).add(gulp(), 0.86, 0.7);

const bubbles = () => scatter(0.8, 40, () => bubble(dice.between(900, 2600), 0.04)).to(0.6);

const potions: Family = {
  loudness: -22,
  sounds: {
    elixirLifeUse: drink,
    elixirLifeEnd: () => breath("out", 1, 1.08),
    elixirDispelUse: () => gulp().add(bubbles(), 0.15, 0.6).add(chime(1318.5, 1.4), 0.5, 0.5).add(chime(1760, 1.3), 0.62, 0.35),
    elixirAlchemyUse: () => shatter(0.6, 1900).add(hiss(1.4, 3200), 0.06, 0.8).add(thud(95, 0.15), 0, 0.5),
    elixirAlchemyEnd: () =>
      noise(1)
        .bandpass(slide([0, 1900], [1, 260]), 0.8)
        .gain(swell(0.25, 0.1, 0.65)),
    prop_elixirBuffEnd: () =>
      swish(0.4, 1500)
        .reverse()
        .add(strike("stone", 520, 0.8).add(thud(100, 0.1)), 0.42)
        .add(strike("stone", 560, 0.8).add(thud(105, 0.1)), 0.72),
  },
};

/** Wound up, then each second is shorter than the last. */
function watch(): Sound {
  const winding = rhythm(hurry(7, 0.045, 1), () => strike("iron", 2600, 0.12, 0.06).gain(0.4));
  const ticks = rhythm(hurry(16, 0.24, 0.87), (tick) => strike("bar", tick % 2 ? 2100 : 2500, 0.2, 0.3).gain(0.6 + tick * 0.025));
  return winding.add(ticks, 0.5);
}

const blessing = () => {
  const choir = chord([293.7, 440, 587.3], (pitch) =>
    voice({ seconds: 1.3, pitch, vowel: "a", cords: swell(0.25, 0.35, 0.7), air: 0.1, size: 1.15 }),
  );
  return choir.add(sparkle(0.9), 0.1, 0.5).through(echo("chapel", 0.5));
};

const eye = () => {
  const wet = scatter(0.45, 32, () => bubble(dice.between(300, 900), 0.03))
    .lowpass(1800)
    .to(0.8);
  const hum = tone(1.1, slide([0, 92], [1.1, 138]), saw)
    .lowpass(620, 2)
    .gain((time) => swell(0.3, 0.3, 0.5)(time) * (0.7 + 0.3 * Math.sin(time * 50)))
    .to(0.8);
  return wet.add(hum, 0.3);
};

const ripple = () => {
  const rings = rhythm([0, 0.16, 0.34, 0.55], (circle) => crystal(880 * 1.122 ** circle, 1.2).gain(0.8 - circle * 0.15));
  return rings.add(glow(440, 1.6), 0, 0.4).gain(wobble(6, 0.3)).through(echo("hall", 0.35));
};

const relics: Family = {
  loudness: -22,
  sounds: {
    relicClockUse: watch,
    relicMaskUse: () =>
      rub(0.2, 800, 20)
        .add(
          noise(0.9)
            .lowpass(slide([0, 5500], [0.5, 240]))
            .gain(swell(0.08, 0.3, 0.5)),
          0.1,
          0.6,
        )
        .add(breath("out", 0.8, 0.95).lowpass(700), 0.45, 0.8),
    relicMaskEnd: () =>
      noise(0.45)
        .lowpass(slide([0, 260], [0.45, 6500]))
        .gain(swell(0.3, 0.05, 0.1))
        .add(strike("china", 620, 0.6, 1.2), 0.45),
    relicTalismanUse: blessing,
    relicTalismanEnd: () => thud(80, 0.2).add(shatter(0.7, 1700), 0.01).add(chime(587.3, 1.2), 0.01, 0.4),
    relicScepterUse: () =>
      noise(0.09)
        .highpass(900)
        .gain(decay(0.09))
        .add(sparks(0.8, 65), 0.02)
        .add(
          noise(0.7)
            .bandpass(slide([0, 2800], [0.7, 350]), 1.5)
            .gain(decay(0.8)),
          0.02,
          0.8,
        ),
    relicPupilUse: eye,
    relicDollUse: () =>
      thud(150, 0.1)
        .add(rub(0.15, 1300, 20), 0, 0.5)
        .add(chime(2793, 0.6), 0.03, 0.3)
        .add(chime(2793, 0.5), 0.17, 0.15),
    relicDollEnd: () =>
      rub(0.32, 2400, 60)
        .add(creak(0.3, slide([0, 90], [0.3, 210]), 1300), 0, 0.25)
        .add(thud(170, 0.08).lowpass(500), 0.45, 0.4),
    relicMirrorUse: ripple,
    relicMirrorEnd: () => shatter(1, 2100),
  },
};

/** A horn of shell or bone, blown harder and harder. */
function horn(): Sound {
  const notes = chord([146.8, 147.4, 220], (note) => tone(1.5, (time) => note * (1 - 0.06 * Math.exp(-time * 14)), saw));
  return notes
    .lowpass(path([0, 250], [0.5, 1500], [1.5, 500]), 1)
    .gain(swell(0.12, 0.8, 0.58))
    .to(1);
}

const surf = () =>
  noise(1.9)
    .lowpass(path([0, 400], [0.6, 5200], [1.9, 350]))
    .gain(swell(0.6, 0.1, 1.2))
    .to(1)
    .add(water(1.2, 120).gain(decay(1.4)), 0.6, 0.35)
    .add(thud(48, 0.5), 0.55, 0.8);

/** Sand that runs up again. */
const backwards = () =>
  hiss(0.8, 5200)
    .reverse()
    .to(0.6)
    .add(
      wind(1.5, 620)
        .reverse()
        .gain(swell(0.7, 0.3, 0.5)),
      0.3,
    );

const slower = () =>
  wind(2, 700)
    .lowpass(slide([0, 6000], [2, 350]))
    .speed(1.3)
    .gain(swell(0.3, 0.4, 0.8))
    .to(0.9)
    .add(tone(1.5, slide([0, 330], [1.5, 82])).gain(swell(0.1, 0.4, 1)), 0.05, 0.1);

const divine: Family = {
  loudness: -20,
  sounds: {
    divineFireUse: () =>
      strike("iron", 1300, 0.2, 0.2)
        .gain(0.3)
        .add(swish(0.4, 1100), 0.05, 0.6)
        .add(fire(1.3).gain(swell(0.3, 0.5, 0.5)), 0.12),
    divineFireEnd: () =>
      noise(0.9)
        .lowpass(slide([0, 9000], [0.9, 300]))
        .gain(decay(0.9))
        .to(1)
        .add(thud(50, 0.5))
        .add(roar(1.3, 0.85).speed(1.3), 0.2, 0.5)
        .through(echo("hall", 0.4)),
    divineWaterUse: () => breath("in", 0.6, 1).gain(0.4).add(horn(), 0.62).through(echo("hall", 0.35)),
    divineWaterEnd: surf,
    divineWindUse: backwards,
    divineWindEnd: slower,
    divineThunderUse: () => chain(0.7, 30, 1000).gain(0.6).add(sparks(1, 50), 0.15),
    divineThunderEnd: () =>
      thunder(1.7)
        .add(chain(0.5, 50, 800), 0.5, 0.5)
        .add(strike("iron", 420, 0.3, 0.6), 1, 0.6)
        .through(echo("hall", 0.3)),
  },
};

export const props: readonly Family[] = [potions, relics, divine];
