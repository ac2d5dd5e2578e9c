import type { Family } from "../Family.ts";
import { bell, chime, crystal, glow } from "../foley/chimes.ts";
import { sparks, swish, water, wind } from "../foley/elements.ts";
import { creak, rub, scrape } from "../foley/friction.ts";
import { heart } from "../foley/heart.ts";
import { chain, crack, drum, rubble, shatter, thud } from "../foley/impacts.ts";
import { decay, path, slide, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { endless } from "../kit/endless.ts";
import { noise, rumble } from "../kit/noise.ts";
import { rooms, within } from "../kit/rooms.ts";
import { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { saw, tone } from "../kit/tone.ts";
import { breath, voice } from "../voices/voice.ts";
import { roar } from "../voices/roar.ts";

const empty = () => Sound.silence(0);

const slam = () => thud(48, 0.5).add(strike("plank", 105, 2.2, 3), 0, 0.7).add(strike("iron", 240, 0.8, 1.2), 0.02, 0.3);

/** Hooves and wheels that get fainter and duller, then the gate. */
function coach(): Sound {
  const ride = empty();
  for (let i = 0, at = 0; i < 16; i++, at += i % 4 === 0 ? 0.14 : 0.105) ride.add(strike("stone", dice.between(520, 760), 0.9, 1.3), at, 0.8 * (1 - i / 17));
  ride.add(rumble(2, 140).gain(path([0, 0.45], [2, 0])));
  const away = ride.lowpass(slide([0, 4200], [2, 500]));
  return within(rooms.hall, away.gain(0.5).add(creak(0.8, slide([0, 30], [0.8, 70]), 170), 1.7, 0.35).add(slam(), 2.5), 0.4);
}

const unchained = () =>
  within(rooms.hall, chain(0.9, 30, 800).add(thud(60, 0.3), 0.85, 0.8).add(breath("in", 0.9, 0.7), 1, 0.45).add(breath("out", 1.2, 0.68), 2, 0.6), 0.35);

const throne = () => within(rooms.hall, scrape(0.8, "stone", 150).add(thud(46, 0.5), 0.75).add(rubble(1.1, 45), 0.8, 0.5), 0.35);

const pendulum = () => strike("bar", 820, 0.6, 0.9).add(strike("iron", 1900, 0.2, 0.12), 0.001, 0.3).add(thud(170, 0.05), 0, 0.3);

function fiveBeats(): Sound {
  const clock = empty();
  for (let i = 0; i < 4; i++) clock.add(pendulum(), i, 0.6);
  return within(rooms.hall, clock.add(bell(293.7, 3), 4), 0.2).cut(0, 6.2);
}

const brass = (seconds: number, from: number, to: number) =>
  [1, 1.006, 0.5].reduce((section, ratio) => section.add(tone(seconds, slide([0, from * ratio], [seconds, to * ratio]), saw, dice.roll()), 0, 0.5), empty())
    .lowpass(path([0, 200], [seconds * 0.5, 1500], [seconds, 300]), 1)
    .gain(swell(seconds * 0.45, 0.05, seconds * 0.5))
    .to(1)
    .drive(1.8);

export const openings: Family = {
  loudness: -20,
  sounds: {
    openingHider: coach,
    openingCatcher: unchained,
    openingCatcherStep: throne,
    hunterAppeared: () => within(rooms.hall, brass(1.5, 65.4, 98).add(drum(40, 1.2), 1.05), 0.4),
    bossArrive: () => within(rooms.hall, thud(40, 0.7).add(strike("stone", 130, 2, 4), 0, 0.7).add(crack(260), 0.01, 0.4).add(rubble(1.2, 60), 0.08, 0.5), 0.35),
    noWayOut: () => within(rooms.hall, chain(0.5, 45, 600).gain(0.5).add(strike("iron", 165, 1, 2.6), 0.5).add(thud(42, 0.8), 0.5), 0.4),
    escapeCheer: () => within(rooms.hall, breath("out", 1.2, 1.08).gain(0.55).add(bell(440, 3), 0.5, 0.7).add(bell(587.3, 3), 0.95, 0.7), 0.35).cut(0, 4),
  },
};

export const countDown: Family = { loudness: -25, sounds: { countDown: fiveBeats, countDownTick: pendulum } };

function grail(): Sound {
  const cup = strike("glass", 520, 0.5, 1.4).add(strike("iron", 880, 0.3, 1.5), 0, 0.5);
  return within(rooms.chapel, swish(0.5, 900).gain(0.3).add(cup, 0.42).add(cup, 0.66, 0.3).add(water(1.9, 110).gain(swell(0.4, 0.9, 0.6)), 0.8, 0.45), 0.4).cut(0, 4);
}

function torn(): Sound {
  const whirl = noise(1.9).bandpass((time) => 500 + 320 * Math.sin(time * 13 + time * time * 4), 3).gain(swell(0.4, 0.5, 1)).to(1);
  return within(rooms.hall, sparks(0.5, 60).gain(0.6).add(noise(0.5).bandpass(slide([0, 5000], [0.5, 350]), 1.2).gain(decay(0.6)).to(1)).add(whirl, 0.25, 0.8), 0.4);
}

const gateOpens = () =>
  within(rooms.hall, shatter(1, 1300).gain(0.7).add(drum(45, 0.9)).add(creak(2.4, slide([0, 14], [1.2, 34], [2.4, 18]), 120), 0.5, 0.6).add(scrape(2.2, "stone", 120), 0.6, 0.3), 0.4);

const gateLight = () => endless(6, (seconds) => wind(seconds, 480).add(glow(880, 3.4), 0.4, 0.12).add(glow(1318.5, 3), 3.2, 0.08));

function outside(): Sound {
  const run = wind(3, 600).gain(swell(0.4, 1.2, 1.4)).to(0.7);
  for (let i = 0; i < 4; i++) run.add(breath(i % 2 ? "in" : "out", 0.38, 1.1), 0.2 + i * 0.5, 0.5 - i * 0.07);
  return run;
}

export const portal: Family = {
  loudness: -21,
  sounds: { grailFall: grail, transferPotal_open: torn, transferGateOpen: gateOpens, leaveTheCastle: outside },
};

const press = () => strike("stone", 260, 0.7, 2.5).add(scrape(0.1, "stone", 400), 0.005, 0.35).add(strike("iron", 700, 0.3, 0.15), 0.07, 0.4).add(thud(85, 0.12), 0.07, 0.7);

function filled(): Sound {
  const rise = water(1.3, 130).gain(swell(0.8, 0.2, 0.3)).to(0.35);
  for (const [index, note] of [293.7, 440, 587.3, 740, 880].entries()) rise.add(crystal(note, 2.6), 0.02 + index * 0.14, 0.6);
  return within(rooms.hall, rise.add(glow(293.7, 2.4), 0.4, 0.3), 0.4).cut(0, 4);
}

export const machines: Family = {
  loudness: -22,
  sounds: {
    machinePress: press,
    machineHit: () => within(rooms.chamber, crystal(1174.7, 1.1).add(crystal(1760, 0.9), 0.012, 0.5).add(strike("stone", 420, 0.4), 0, 0.3), 0.25).cut(0, 1.3),
    machineMiss: () => within(rooms.chamber, thud(62, 0.35).add(strike("iron", 190, 0.7, 0.7), 0, 0.5).add(crystal(622.3, 0.4), 0, 0.3).add(crystal(659.3, 0.4), 0, 0.3).add(rubble(0.6, 45), 0.08, 0.5), 0.25),
    machineLit: filled,
  },
};

function danger(): Sound {
  const seconds = 60 / 104;
  const hearts = empty();
  for (let i = 0; i < 8; i++) hearts.add(heart(), i * seconds, dice.about(0.06));
  // The whistle in the ears beats once in the loop, so it too ends where it began.
  const whole = seconds * 8;
  const whistle = Sound.of(whole, (time) => Math.sin((2 * Math.PI * Math.round(3100 * whole) * time) / whole) * (0.6 + 0.4 * Math.sin((2 * Math.PI * time) / whole)));
  return hearts.to(1).loop(whole).add(whistle, 0, 0.018).loop(whole);
}

/** Air rushes past, and the heart beats 150 times a minute. */
function dash(): Sound {
  const run = endless(3.2, (seconds) => wind(seconds, 900)).to(0.5);
  const hearts = empty();
  for (let i = 0; i < 8; i++) hearts.add(heart(), i * 0.4, 0.8);
  return run.add(hearts.loop(3.2)).loop(3.2);
}

export const loops: Family = {
  loudness: -25,
  sounds: {
    portalKeep: gateLight,
    heartbeat: danger,
    dashLoop: dash,
  },
};

export const beasts: Family = {
  loudness: -20,
  sounds: {
    guideBossAttack: () => swish(0.42, 900).add(thud(60, 0.3), 0.3).add(strike("iron", 330, 0.3, 0.8), 0.3, 0.4),
    guideFlee: () => within(rooms.hall, creak(0.35, slide([0, 50], [0.35, 130]), 240).gain(0.5).add(slam(), 0.3, 0.6).add(roar(1.4, 0.72), 0.7), 0.35),
    callCreature: () => within(rooms.hall, tone(0.5, slide([0, 1100], [0.15, 1900], [0.5, 1250])).gain(swell(0.05, 0.3, 0.15)).to(0.4).add(roar(1.3, 0.62).lowpass(600), 0.8).add(rumble(1.6, 50).gain(swell(0.5, 0.3, 0.8)), 0.6, 0.7), 0.45),
  },
};

export const spells: Family = {
  loudness: -21,
  sounds: {
    skillHeal: () => within(rooms.hall, [523.3, 659.3, 784].reduce((chord, note, index) => chord.add(chime(note, 2.2), index * 0.08, 0.6).add(glow(note / 2, 1.9), 0, 0.3), empty()), 0.4),
    skillAssimilate: () => {
      const choir = [220, 233.1, 329.6].reduce((all, pitch) => all.add(voice({ seconds: 1.7, pitch, vowel: ["o", "a"], cords: decay(2), air: 0.3, size: 1.1 })), empty());
      return within(rooms.chapel, choir.reverse().to(0.8).add(breath("in", 1.1, 0.8), 0.6, 0.7).add(drum(40, 0.8), 1.68, 0.7), 0.35);
    },
    skillTraction: () => swish(0.35, 1100).add(chain(0.5, 45, 900), 0.12).add(strike("iron", 520, 0.3, 0.5), 0.55, 0.9).add(rub(0.8, 600, 7), 0.65, 0.5),
    skillRescue: () => rub(0.45, 1600, 14).add(rub(0.35, 1200, 16), 0.5, 0.9).add(flickOfCloth(), 0.9, 0.5).add(breath("out", 0.7, 1.1), 1.15, 0.6),
    puppetRise: puppet,
  },
};

const flickOfCloth = () => noise(0.05).bandpass(1900, 0.8).gain(decay(0.05)).to(1);

/** Joint after joint snaps into place, faster and faster, while the threads tighten. */
function puppet(): Sound {
  const joints = empty();
  for (let i = 0, at = 0, gap = 0.28; i < 9; i++, at += gap, gap *= 0.84) joints.add(strike("plank", dice.between(480, 900), 0.35, 0.8), at, 0.5 + i * 0.06);
  const threads = creak(1.3, slide([0, 60], [1.3, 190]), 900);
  return within(rooms.corridor, joints.add(threads, 0.25, 0.25).add(strike("plank", 260, 0.8, 1.4), 1.62), 0.3);
}
