import type { Family } from "../Family.ts";
import { creak, rub } from "../foley/friction.ts";
import { thud } from "../foley/impacts.ts";
import { path, slide, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { endless } from "../kit/endless.ts";
import { noise } from "../kit/noise.ts";
import { echo } from "../kit/rooms.ts";
import { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { type Vowel, breath, voice } from "../voices/voice.ts";

/** Pitch (Hz) and throat of the hiders. */
interface Person {
  pitch: number;
  size: number;
}
const girl: Person = { pitch: 245, size: 1.18 };
const boy: Person = { pitch: 135, size: 1.02 };

/** A cry that is cut off: air is pressed out, the pitch leaps and falls. */
function cry({ pitch, size }: Person): Sound {
  const seconds = dice.between(0.34, 0.46);
  const high = pitch * dice.between(1.7, 2.1);
  const vowel: Vowel = dice.roll() < 0.6 ? "a" : "e";
  return voice({
    seconds,
    pitch: slide([0, high * 0.75], [seconds * 0.2, high], [seconds, high * 0.55]),
    vowel: ["uh", vowel, "uh"],
    cords: path([0, 0], [0.025, 1], [seconds * 0.45, 0.75], [seconds * 0.9, 0]),
    air: path([0, 0.3], [0.05, 0.12], [seconds * 0.7, 0.35], [seconds, 0]),
    size,
    rough: 0.12,
    effort: 0.9,
  });
}

/** The breath is knocked out, the body lands, and two weak breaths follow. */
function fall(person: Person): Sound {
  const grunt = voice({
    seconds: 0.32,
    pitch: slide([0, person.pitch * 1.25], [0.32, person.pitch * 0.75]),
    vowel: ["uh", "m"],
    cords: path([0, 0], [0.02, 1], [0.28, 0]),
    air: path([0, 0.5], [0.32, 0]),
    size: person.size,
    rough: 0.15,
    effort: 0.6,
  });
  const floor = thud(72, 0.22).add(rub(0.3, 1100), 0.02, 0.4);
  return grunt
    .add(floor, 0.1, 0.8)
    .add(breath("in", 0.5, person.size), 0.55, 0.35)
    .add(breath("out", 0.7, person.size), 1.1, 0.3);
}

/** Someone who can't hold the breath any longer: quick, shallow, with a trace of voice. */
function pant({ pitch, size }: Person): Sound {
  const breaths = Sound.silence(3.3);
  for (let i = 0; i < 6; i++) {
    const at = 0.02 + i * 0.55;
    const gasp = voice({
      seconds: 0.24,
      pitch: slide([0, pitch * 1.5], [0.24, pitch * 1.9]),
      vowel: ["uh", "e"],
      cords: path([0, 0], [0.12, 0.05], [0.24, 0]),
      air: swell(0.15, 0, 0.09),
      size: size * 1.1,
    });
    const sigh = voice({
      seconds: 0.26,
      pitch: slide([0, pitch * 1.3], [0.26, pitch]),
      vowel: "a",
      cords: path([0, 0], [0.05, 0.1], [0.18, 0]),
      air: swell(0.06, 0, 0.2),
      size,
    });
    breaths.add(gasp, at + dice.between(0, 0.02), dice.between(0.55, 0.8)).add(sigh, at + 0.26, dice.between(0.7, 1));
  }
  return breaths.loop(3.3);
}

/** Breath through the nose, held back, in a small wooden box that works a little. */
function hiding(): Sound {
  const box = endless(8, (seconds) => noise(seconds).lowpass(240).gain(0.02));
  const inside = Sound.silence(8);
  for (const at of [0.1, 4.1]) {
    inside.add(breath("in", 1.3, 1.05).lowpass(2600), at, 0.32).add(breath("out", 1.7, 1).lowpass(1900), at + 1.75, 0.4);
  }
  inside.add(creak(0.5, slide([0, 18], [0.5, 34]), 300), 3.3, 0.16).add(strike("plank", 380, 1), 6.9, 0.07);
  return inside.through(echo("closet", 0.5)).loop(8).add(box).loop(8);
}

const cupboard = {
  open: () =>
    strike("iron", 1400, 0.3, 0.15)
      .gain(0.35)
      .add(creak(0.62, slide([0, 34], [0.25, 92], [0.62, 58]), 360), 0.05, 0.8)
      .through(echo("chamber", 0.25)),
  close: () =>
    creak(0.2, slide([0, 80], [0.2, 45]), 360)
      .gain(0.3)
      .add(strike("plank", 150, 1.3, 1.6).add(thud(95, 0.12)), 0.19)
      .add(strike("iron", 1250, 0.3, 0.12), 0.24, 0.25)
      .through(echo("chamber", 0.25)),
};

const hidePoints: Family = {
  loudness: -24,
  sounds: {
    hideEnter: () =>
      rub(0.5, 1500, 12)
        .add(creak(0.35, slide([0, 25], [0.35, 55]), 260), 0.3, 0.5)
        .add(strike("plank", 170, 2), 0.55, 0.5),
    hideLeave: () =>
      strike("plank", 190, 1.6)
        .gain(0.5)
        .add(rub(0.45, 1500, 12), 0.05)
        .add(breath("out", 0.9, 1.1), 0.45, 0.7),
    openCupboardSound: cupboard.open,
    closeCupboardSound: cupboard.close,
    pickUp: () =>
      rub(0.12, 2100, 20)
        .add(strike("bar", 980, 0.6, 0.5), 0.07, 0.6)
        .add(strike("china", 1700, 0.3, 0.3), 0.11, 0.25),
  },
};

const quietBreath: Family = { loudness: -32, sounds: { hidingLoop: hiding } };
const panting: Family = { loudness: -24, sounds: { whoopGirls: () => pant(girl), whoopBoys: () => pant(boy) } };

const pain: Family = {
  loudness: -20,
  sounds: { hitGirl: () => cry(girl), hitBoy: () => cry(boy), fallGirl: () => fall(girl), fallBoy: () => fall(boy) },
};

export const people: readonly Family[] = [hidePoints, quietBreath, panting, pain];
