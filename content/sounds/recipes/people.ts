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

/** The shock: air is torn in before the voice answers. */
const gasp = ({ pitch, size }: Person) =>
  voice({
    seconds: 0.15,
    pitch: slide([0, pitch * 1.6], [0.15, pitch * 2.1]),
    vowel: ["uh", "e"],
    cords: path([0, 0], [0.1, 0.06], [0.15, 0]),
    air: path([0, 0], [0.1, 1], [0.15, 0]),
    size: size * 1.12,
  });

interface Cry {
  seconds: number;
  /** Against the person's own voice: at the start, at the highest, at the end */
  heights: readonly [number, number, number];
  vowels: readonly Vowel[];
  rough: number;
  /** How much of the cry is only air, 0 to 1 */
  hoarse: number;
}

/** Nobody cries out the same way twice: a scream, a yelp between the teeth, a groan that breaks. */
const cries: readonly Cry[] = [
  { seconds: 0.52, heights: [1.5, 2.25, 1.2], vowels: ["uh", "a", "a", "uh"], rough: 0.14, hoarse: 0.15 },
  { seconds: 0.27, heights: [2, 2.5, 1.9], vowels: ["uh", "a", "e"], rough: 0.07, hoarse: 0.3 },
  { seconds: 0.66, heights: [1.3, 1.55, 0.8], vowels: ["uh", "o", "uh", "m"], rough: 0.3, hoarse: 0.4 },
];

/** Breath in, the cry, and what air is left. */
function cry(person: Person, take: number): Sound {
  const { seconds, heights, vowels, rough, hoarse } = cries[take % cries.length];
  const [first, highest, last] = heights.map((height) => height * person.pitch * dice.about(0.04));
  const crack = dice.between(0.55, 0.7) * seconds;
  const call = voice({
    seconds,
    pitch: slide([0, first], [seconds * 0.22, highest], [crack, highest * 0.9], [crack + 0.02, highest * 0.72], [seconds, last]),
    vowel: vowels,
    cords: path([0, 0], [0.03, 0.25], [0.06, 1], [crack, 0.75], [seconds * 0.92, 0]),
    air: path([0, 0.7], [0.05, hoarse], [crack, hoarse], [seconds, 0]),
    size: person.size,
    rough,
    effort: 0.9,
  });
  return gasp(person)
    .gain(0.45)
    .add(call, 0.12)
    .add(breath("out", 0.4, person.size), 0.1 + seconds, 0.22);
}

/** The breath is knocked out, the body lands, and two weak breaths follow; the second time with a whimper. */
function fall(person: Person, take: number): Sound {
  const seconds = take ? 0.46 : 0.32;
  const grunt = voice({
    seconds,
    pitch: slide([0, person.pitch * (take ? 1.7 : 1.25)], [seconds, person.pitch * 0.75]),
    vowel: take ? ["a", "uh", "m"] : ["uh", "m"],
    cords: path([0, 0], [0.04, 1], [seconds * 0.9, 0]),
    air: path([0, 1], [0.05, 0.5], [seconds, 0]),
    size: person.size,
    rough: 0.18,
    effort: 0.6,
  });
  const whimper = voice({
    seconds: 0.55,
    pitch: slide([0, person.pitch * 1.5], [0.2, person.pitch * 1.7], [0.55, person.pitch * 1.25]),
    vowel: ["m", "uh", "m"],
    cords: (time) => swell(0.1, 0.2, 0.25)(time) * (0.6 + 0.4 * Math.sin(time * 2 * Math.PI * 9)),
    air: 0.15,
    size: person.size,
    rough: 0.1,
  });
  const floor = thud(72, 0.22).add(rub(0.3, 1100), 0.02, 0.4);
  return grunt
    .add(floor, seconds * 0.4, 0.8)
    .add(breath("in", 0.5, person.size), seconds + 0.25, 0.35)
    .add(take ? whimper : breath("out", 0.7, person.size), seconds + 0.8, 0.3);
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
      .add(strike("plank", 150, 1.3, 1.6).add(strike("plank", 620, 0.7, 0.7), 0, 0.8).add(thud(95, 0.12)), 0.19)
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
  sounds: {
    hitGirl: (take) => cry(girl, take),
    hitBoy: (take) => cry(boy, take),
    fallGirl: (take) => fall(girl, take),
    fallBoy: (take) => fall(boy, take),
  },
};

export const people: readonly Family[] = [hidePoints, quietBreath, panting, pain];
