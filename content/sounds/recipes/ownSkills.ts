import type { Family } from "../Family.ts";
import { bell, chime, crystal, glow, harp, sparkle } from "../foley/chimes.ts";
import { coldWind, fire, swing } from "../foley/elements.ts";
import { rub } from "../foley/friction.ts";
import { drum, thud } from "../foley/impacts.ts";
import { path, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { recording } from "../kit/recording.ts";
import { echo } from "../kit/rooms.ts";
import { strike } from "../kit/strike.ts";
import { chord, hurry, rhythm } from "../kit/together.ts";
import { breath, voice } from "../voices/voice.ts";

/** Seconds from the start of the gesture until a skill works. */
const EFFECT_TIME = 0.6;

const cogs = (amount: number) => rhythm(hurry(amount, 0.09, 0.94), () => strike("bar", dice.between(1500, 2300), 0.25, 0.25).gain(0.5));

/** Hiders' own skills. */
const gifts: Family = {
  loudness: -21,
  sounds: {
    skillR1001: () => cogs(7).add(recording("bucket", 0.9), EFFECT_TIME).add(chime(1568, 0.8), EFFECT_TIME + 0.25, 0.4),
    skillR1002: () => rub(0.5, 900, 16).add(swing(0.7), 0, 0.8).add(breath("in", 0.6, 1).lowpass(900), 0.35, 0.6),
    skillR1003: () => drum(62, 0.5).add(drum(62, 0.6), 0.28).add(drum(50, 1), EFFECT_TIME, 1).add(fire(1).gain(swell(0.1, 0.3, 0.5)), EFFECT_TIME, 0.7),
    skillR1004: () => breath("in", 1.2, 1.02).add(breath("out", 1.6, 1.02), 1.45).add(glow(146.8, 3), 0, 0.1),
    skillR1005: () =>
      strike("glass", 1900, 0.3, 0.3).gain(0.4).add(crystal(1046.5, 1.6), EFFECT_TIME, 0.8).add(crystal(1568, 1.2), EFFECT_TIME + 0.16, 0.45).through(echo("hall", 0.4)),
    skillR1006: () =>
      voice({ seconds: 1.9, pitch: path([0, 587], [0.5, 622], [0.7, 932], [1.9, 932]), vowel: ["o", "a"], cords: swell(0.3, 0.9, 0.6), air: 0.06, size: 0.92 })
        .add(sparkle(0.9), EFFECT_TIME, 0.25)
        .through(echo("chapel", 0.45)),
    skillR1007: () => rub(0.35, 1700, 18).add(rub(0.25, 1300, 18), 0.35, 0.8).add(harp([523.3, 659.3, 784], 0.07, 1.2), EFFECT_TIME, 0.8),
    skillR1009: () => cogs(11).add(strike("bar", 980, 0.8, 0.9), 0.8, 0.7).add(chime(1175, 0.9), 0.82, 0.4),
    skillR1010: () => swing(1).add(swing(1.2), 0.35, 0.8).add(harp([784, 988, 1175, 1568], 0.1, 0.9), 0.25, 0.6),
    skillR1011: () =>
      rhythm(hurry(8, 0.08, 1.06), () => strike("plank", dice.between(1500, 2400), 0.15, 0.2).gain(0.5)).add(chime(2093, 0.7), 0.75, 0.6).add(chime(2637, 0.8), 0.85, 0.6),
    skillR1012: () =>
      chord([261.6, 392, 523.3], (pitch) => voice({ seconds: 1.8, pitch, vowel: "o", cords: swell(0.4, 0.6, 0.8), air: 0.12, size: 1.05 }))
        .add(bell(523.3, 2), EFFECT_TIME, 0.4)
        .through(echo("chapel", 0.5)),
    skillR1013: () =>
      coldWind(2.4)
        .gain(swell(1.3, 0.3, 0.8))
        .to(1)
        .add(recording("glassHit", 1.3), 1.5, 0.15)
        .add(recording("stoneCrack", 1.3), 1.6, 0.3)
        .add(sparkle(0.8, 3000), 1.6, 0.08),
    skillR1014: () => fire(2.2).gain(swell(0.1, 1.4, 0.7)).add(harp([587.3, 740, 880, 1175], 0.08, 0.9), 1.3, 0.12),
    skillR1015: () =>
      coldWind(0.9)
        .gain(path([0, 0], [EFFECT_TIME, 1], [0.64, 0]))
        .to(0.9)
        .add(thud(46, 0.6), EFFECT_TIME)
        .add(glow(220, 1.2).reverse(), 0.1, 0.2)
        .through(echo("hall", 0.1)),
  },
};

export const ownSkills: readonly Family[] = [gifts];
