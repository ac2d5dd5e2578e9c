import type { Family } from "../Family.ts";
import { chime, crystal, glow, sparkle } from "../foley/chimes.ts";
import { bubble, coldWind, fire, gulp, hiss, sparks, swing, water } from "../foley/elements.ts";
import { shoe } from "../foley/feet.ts";
import { creak, rub } from "../foley/friction.ts";
import { thud } from "../foley/impacts.ts";
import { decay, path, slide, swell, wobble } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { noise } from "../kit/noise.ts";
import { recording } from "../kit/recording.ts";
import { echo } from "../kit/rooms.ts";
import { scatter } from "../kit/scatter.ts";
import type { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { chord, rhythm } from "../kit/together.ts";
import { saw, tone } from "../kit/tone.ts";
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
    elixirAlchemyUse: () => recording("glassBreak").add(recording("steam").cut(0.3).until(1.1, 0.6), 0.55, 0.3),
    elixirAlchemyEnd: () =>
      noise(1)
        .bandpass(slide([0, 1900], [1, 260]), 0.8)
        .gain(swell(0.25, 0.1, 0.65)),
    prop_elixirBuffEnd: () => swing(1.2).reverse().gain(0.5).add(shoe(0, 0.66), 0.42).add(shoe(1, 0.66), 0.78),
  },
};

/** A clock that is wound up and runs fast. */
const watch = () => recording("clock").until(2.4, 0.05);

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
      recording("cloth")
        .add(
          noise(0.9)
            .lowpass(slide([0, 5500], [0.5, 240]))
            .gain(swell(0.3, 0.1, 0.5)),
          0.1,
          0.4,
        )
        .add(breath("out", 0.8, 0.95).lowpass(700), 0.45, 0.8),
    relicMaskEnd: () =>
      noise(0.45)
        .lowpass(slide([0, 260], [0.45, 6500]))
        .gain(swell(0.3, 0.05, 0.1))
        .add(strike("china", 620, 0.6, 1.2), 0.45),
    relicTalismanUse: blessing,
    relicTalismanEnd: () =>
      recording("fist", 0.8).gain(0.5).add(recording("mirrorBreak"), 0.01).add(chime(587.3, 1.2), 0.01, 0.2),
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
    relicMirrorEnd: () => recording("mirrorBreak"),
  },
};

/** A horn that gets louder. */
function horn(): Sound {
  const notes = chord([146.8, 147.4, 220], (note) => tone(1.5, (time) => note * (1 - 0.06 * Math.exp(-time * 14)), saw));
  return notes
    .lowpass(path([0, 250], [0.5, 1500], [1.5, 500]), 1)
    .gain(swell(0.12, 0.8, 0.58))
    .to(1);
}

const surf = () => recording("splash", 0.8).until(2, 0.9).add(water(1.7), 0.3, 0.4).add(thud(48, 0.5), 0.35, 0.4).lowpass(7000);

/** Reversed sand, and wind. */
const backwards = () =>
  hiss(0.8, 5200)
    .reverse()
    .to(0.3)
    .add(coldWind(1.8).gain(swell(1.3, 0, 0.5)), 0.3);

/** A wind that slows down. */
const slower = () =>
  coldWind(2.6)
    .speed(slide([0, 1.8], [2, 0.6]))
    .gain(swell(0.3, 0.6, 1));

const divine: Family = {
  loudness: -20,
  sounds: {
    divineFireUse: () =>
      recording("tick")
        .gain(0.3)
        .add(fire(2).gain(swell(0.4, 0.9, 0.7)), 0.1),
    divineFireEnd: () =>
      noise(0.9)
        .lowpass(slide([0, 9000], [0.9, 300]))
        .gain(decay(0.9))
        .to(0.6)
        .add(thud(50, 0.5), 0, 0.6)
        .add(recording("monsterPain", 0.7), 0.2)
        .through(echo("hall", 0.12))
        .until(3, 0.6),
    divineWaterUse: () => breath("in", 0.6, 1).gain(0.4).add(horn(), 0.62).through(echo("hall", 0.35)),
    divineWaterEnd: surf,
    divineWindUse: backwards,
    divineWindEnd: slower,
    divineThunderUse: () => recording("chain").until(1.3, 0.3).gain(0.3).add(sparks(1, 50), 0.15),
    divineThunderEnd: () => recording("thunder").add(recording("chain"), 1, 0.15),
  },
};

export const props: readonly Family[] = [potions, relics, divine];
