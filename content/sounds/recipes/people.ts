import type { Family } from "../Family.ts";
import { hinge } from "../foley/doors.ts";
import { rub } from "../foley/friction.ts";
import { knock, thud } from "../foley/impacts.ts";
import { slide } from "../kit/curves.ts";
import { endless } from "../kit/endless.ts";
import { noise } from "../kit/noise.ts";
import { recording } from "../kit/recording.ts";
import { echo } from "../kit/rooms.ts";
import { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { panting } from "../voices/pant.ts";
import { breath } from "../voices/voice.ts";

/** Formant factors relative to the recorded breath, see `Utterance.size`. */
const GIRL_SIZE = 1.06;
const BOY_SIZE = 0.94;

/** Three cries for each voice. */
const cries = {
  girl: [
    () => recording("girlScream").speed(slide([0, 0.95], [0.7, 0.8])),
    () => recording("womanHurt", 1.1).add(recording("girlScream", 0.78), 0.06, 0.9),
    () => recording("girlScream", 0.72).add(recording("womanSigh", 1.1), 0.68, 0.4),
  ],
  boy: [
    () => recording("boyScream").add(recording("manScream", 1.15), 0, 0.5),
    () => recording("boyScream", 0.8),
    () => recording("manHurt", 1.3).gain(0.4).add(recording("boyScream", 0.92), 0.08),
  ],
};

const falls = {
  girl: [() => recording("womanGroan").until(1, 0.2).highpass(150), () => recording("womanHurt").highpass(150)],
  boy: [() => recording("manGroan", 1.15), () => recording("manHurt", 1.15)],
};

/** A groan, the impact of the body, and two weak breaths. */
function fall(groan: Sound, size: number): Sound {
  return groan
    .to(1)
    .add(thud(72, 0.22), 0.3, 0.3)
    .add(panting(size, 0.8, 2), groan.seconds, 0.25);
}

/** Loop of quiet breath inside a wooden hide point. */
function hiding(): Sound {
  const box = endless(8, (seconds) => noise(seconds).lowpass(240).gain(0.02));
  const inside = Sound.silence(8);
  for (const at of [0.1, 4.1]) {
    inside.add(breath("in", 1.3, 1.15).lowpass(3400), at, 0.32).add(breath("out", 1.7, 1.25).lowpass(3200), at + 1.75, 0.4);
  }
  inside.add(recording("woodCreak", 0.9).highpass(600), 3.3, 0.06).add(recording("doorShut", 0.8), 6.9, 0.05);
  return inside.through(echo("closet", 0.5)).loop(8).add(box).loop(8);
}

/** The latch, then the hinge of a door. */
const doorOpens = () => recording("doorShut", 1.2).gain(0.6).add(hinge(0.35), 0.1);

const hidePoints: Family = {
  loudness: -21,
  sounds: {
    hideEnter: () => doorOpens().add(recording("cloth"), 0.55, 0.5).add(recording("doorShut", 1.15), 1),
    hideLeave: () => recording("cloth").gain(0.4).add(breath("out", 1, 1.1), 0.25),
    openCupboardSound: doorOpens,
    closeCupboardSound: () => hinge(0.4).gain(0.7).add(recording("doorShut"), 0.4),
    pickUp: () =>
      rub(0.12, 2100, 20)
        .add(strike("bar", 980, 0.6, 0.5), 0.07, 0.6)
        .add(strike("china", 1700, 0.3, 0.3), 0.11, 0.25),
  },
};

/** A blow on a hide point, whose door rattles. */
const struckWood: Family = {
  loudness: -16,
  sounds: {
    wardrobeStruck: () => thud(95, 0.2).gain(0.6).add(knock(0.8)).add(recording("woodCreak", 1.3).highpass(300), 0.05, 0.3).add(recording("doorShut", 1.1), 0.16, 0.45),
  },
};

const quietBreath: Family = { loudness: -34, sounds: { hidingLoop: hiding } };
const outOfBreath: Family = {
  loudness: -27,
  sounds: { whoopGirls: () => panting(GIRL_SIZE, 1, 6), whoopBoys: () => panting(BOY_SIZE, 0.95, 6) },
};

const pain: Family = {
  loudness: -17,
  sounds: {
    hitGirl: (take) => cries.girl[take](),
    hitBoy: (take) => cries.boy[take](),
    fallGirl: (take) => fall(falls.girl[take](), GIRL_SIZE),
    fallBoy: (take) => fall(falls.boy[take](), BOY_SIZE),
  },
};

export const people: readonly Family[] = [hidePoints, struckWood, quietBreath, outOfBreath, pain];
