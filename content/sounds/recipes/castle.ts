import type { Family } from "../Family.ts";
import { bell, chime, crystal, glow } from "../foley/chimes.ts";
import { sparks, swish, water, wind } from "../foley/elements.ts";
import { creak, rub, scrape } from "../foley/friction.ts";
import { heart } from "../foley/heart.ts";
import { shoe } from "../foley/shoe.ts";
import { chain, crack, drum, rubble, shatter, thud } from "../foley/impacts.ts";
import { decay, path, slide, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { endless } from "../kit/endless.ts";
import { noise, rumble } from "../kit/noise.ts";
import { echo } from "../kit/rooms.ts";
import { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { chord, hurry, rhythm } from "../kit/together.ts";
import { saw, tone } from "../kit/tone.ts";
import { breath, voice } from "../voices/voice.ts";
import { roar } from "../voices/roar.ts";

const slam = () =>
  thud(48, 0.5)
    .add(strike("plank", 105, 2.2, 3), 0, 0.7)
    .add(strike("plank", 660, 0.9, 1.2), 0, 0.5)
    .add(strike("iron", 240, 0.8, 1.2), 0.02, 0.3);

/** The coach leaves in the dark; four people walk in, not in step; 7 s later the gate shuts behind them. */
function arrival(): Sound {
  const trot = Array.from({ length: 16 }, (_, step) => step * 0.11 + Math.floor(step / 4) * 0.035);
  const hooves = rhythm(trot, (step) => strike("stone", dice.between(520, 760), 0.9, 1.3).gain(0.8 * (1 - step / 17)));
  const wheels = rumble(2, 140).gain(path([0, 0.45], [2, 0]));
  const away = hooves.add(wheels).lowpass(slide([0, 4200], [2, 500]));
  const night = wind(8.6, 520).gain(swell(1.5, 4, 3)).gain(0.045);
  for (const pace of [0.52, 0.57, 0.61, 0.66]) {
    const strength = dice.between(0.16, 0.3);
    for (let at = dice.between(2.1, 2.6); at < 7; at += pace * dice.about(0.06))
      night.add(shoe(), at, strength * dice.between(0.6, 1.2));
  }
  return away
    .gain(0.5)
    .add(night)
    .add(creak(1.2, slide([0, 24], [0.8, 60], [1.2, 90]), 230), 6.1, 0.3)
    .add(slam(), 7.3)
    .through(echo("hall", 0.4));
}

/** Chains fall, and what wore them breathes while it listens to the guests. */
function unchained(): Sound {
  const free = chain(0.9, 30, 800).add(thud(60, 0.3), 0.85, 0.8);
  for (const [at, depth] of [
    [1, 0.6],
    [3.4, 0.45],
    [6, 0.4],
  ])
    free.add(breath("in", 0.9, 0.7), at, depth * 0.75).add(breath("out", 1.3, 0.68), at + 1, depth);
  return free.add(chain(0.3, 14, 900), 5.2, 0.15).through(echo("hall", 0.35));
}

const throne = () =>
  scrape(0.8, "stone", 150).add(thud(46, 0.5), 0.75).add(rubble(1.1, 45), 0.8, 0.5).through(echo("hall", 0.35));

const pendulum = () =>
  strike("bar", 820, 0.6, 0.9)
    .add(strike("iron", 1900, 0.2, 0.12), 0.001, 0.3)
    .add(thud(170, 0.05), 0, 0.3);

/** The first beat of five; the others are `countDownTick`. Under them something rises, and the bell strikes at zero. */
function lastSeconds(): Sound {
  const rising = chord([110, 116.5, 220, 659.3], (note) => tone(5, slide([0, note], [5, note * 1.12]), saw, dice.roll()))
    .lowpass(slide([0, 350], [5, 1900]), 0.9)
    .gain(path([0, 0], [4.9, 1], [5, 0]))
    .to(0.28);
  return pendulum().gain(0.6).add(rising).add(bell(293.7, 3), 5).add(bell(880, 1.6), 5, 0.6).through(echo("hall", 0.2)).cut(0, 7.2);
}

const brass = (seconds: number, from: number, to: number) =>
  chord([from, from * 1.006, from / 2], (pitch) =>
    tone(seconds, slide([0, pitch], [seconds, (pitch * to) / from]), saw, dice.roll()),
  )
    .lowpass(path([0, 200], [seconds * 0.5, 1500], [seconds, 300]), 1)
    .gain(swell(seconds * 0.45, 0.05, seconds * 0.5))
    .to(1)
    .drive(1.8);

/** High strings that slide up together, none in tune with the next. */
const scream = (seconds: number) =>
  chord([587.3, 622.3, 659.3, 880], (pitch) => tone(seconds, slide([0, pitch * 0.8], [seconds, pitch * 1.5]), saw, dice.roll()))
    .lowpass(2600)
    .gain(path([0, 0], [seconds * 0.95, 1], [seconds, 0]))
    .to(1);

/** Someone takes his time: three steps, and iron that trails behind on the stone. */
const stalking = () =>
  rhythm([0, 1, 2], () => thud(62, 0.3).add(strike("stone", 240, 1, 2), 0, 0.6)).add(scrape(2.6, "iron", 640), 0.3, 0.16);

const openings: Family = {
  loudness: -20,
  sounds: {
    openingHider: arrival,
    openingCatcher: unchained,
    openingCatcherStep: throne,
    hunterAppeared: () =>
      brass(2.1, 65.4, 98)
        .add(scream(2), 0.05, 0.35)
        .add(drum(40, 1.2), 1.9)
        .add(stalking(), 2.4, 0.5)
        .through(echo("hall", 0.4)),
    bossArrive: () =>
      rumble(1.9, 110)
        .gain(path([0, 0], [1.85, 0.5], [1.9, 0]))
        .add(thud(40, 0.7), 1.85)
        .add(strike("stone", 130, 2, 4), 1.85, 0.7)
        .add(crack(260), 1.86, 0.5)
        .add(rubble(1.6, 60), 1.93, 0.5)
        .through(echo("hall", 0.35)),
    noWayOut: () =>
      chain(0.5, 45, 600)
        .gain(0.5)
        .add(strike("iron", 165, 1, 2.6), 0.5)
        .add(thud(42, 0.8), 0.5)
        .through(echo("hall", 0.4)),
    escapeCheer: () =>
      breath("out", 1.2, 1.08)
        .gain(0.55)
        .add(bell(440, 3), 0.5, 0.7)
        .add(bell(587.3, 3), 0.95, 0.7)
        .through(echo("hall", 0.35))
        .cut(0, 4),
  },
};

const countDown: Family = { loudness: -25, sounds: { countDown: lastSeconds, countDownTick: pendulum } };

function grail(): Sound {
  const cup = strike("glass", 520, 0.5, 1.4).add(strike("iron", 880, 0.3, 1.5), 0, 0.5);
  return swish(0.5, 900)
    .gain(0.3)
    .add(cup, 0.42)
    .add(cup, 0.66, 0.3)
    .add(water(1.9, 110).gain(swell(0.4, 0.9, 0.6)), 0.8, 0.45)
    .through(echo("chapel", 0.4))
    .cut(0, 4);
}

/** Power gathers for a moment, the seal on the gate bursts after 0.4 s, and the wings fly open. */
function unsealed(): Sound {
  const whirl = noise(2.2)
    .bandpass((time) => 600 + 380 * Math.sin(time * 13 + time * time * 4), 3)
    .gain(swell(0.2, 0.7, 1.3))
    .to(1);
  return sparks(0.4, 80)
    .gain((time) => 0.15 + 1.1 * time)
    .add(glow(440, 0.45), 0, 0.3)
    .add(shatter(1, 1300), 0.4, 0.8)
    .add(drum(45, 0.9), 0.4)
    .add(whirl, 0.45, 0.6)
    .add(creak(0.7, slide([0, 24], [0.5, 60], [0.7, 30]), 200), 0.45, 0.6)
    .add(thud(58, 0.4), 1.15, 0.7)
    .through(echo("hall", 0.4));
}

/** The gate stands open and moves in the wind; splinters of the seal ring at its edge. Goes on until someone leaves. */
const gateOpens = () =>
  endless(8, (seconds) => {
    const open = wind(seconds, 620).gain(0.3);
    for (const at of [1.2, 5.4]) open.add(creak(1.5, slide([0, 14], [0.8, 34], [1.5, 18]), 260), at, 0.9);
    for (const at of [0.6, 2.9, 3.3, 4.6, 6.9, 7.1]) open.add(crystal(dice.between(900, 1900), 1.2), at, dice.between(0.12, 0.3));
    return open;
  });

const gateLight = () =>
  endless(6, (seconds) => wind(seconds, 480).add(glow(880, 3.4), 0.4, 0.12).add(glow(1318.5, 3), 3.2, 0.08));

function outside(): Sound {
  const run = wind(3, 600)
    .gain(swell(0.4, 1.2, 1.4))
    .to(0.7);
  for (let i = 0; i < 4; i++) run.add(breath(i % 2 ? "in" : "out", 0.38, 1.1), 0.2 + i * 0.5, 0.5 - i * 0.07);
  return run;
}

const portal: Family = {
  loudness: -21,
  sounds: { grailFall: grail, transferPotal_open: unsealed, leaveTheCastle: outside },
};

const press = () =>
  strike("stone", 260, 0.7, 2.5)
    .add(scrape(0.1, "stone", 400), 0.005, 0.35)
    .add(strike("iron", 700, 0.3, 0.15), 0.07, 0.4)
    .add(thud(85, 0.12), 0.07, 0.7);

function filled(): Sound {
  const rise = water(1.3, 130)
    .gain(swell(0.8, 0.2, 0.3))
    .to(0.35);
  for (const [index, note] of [293.7, 440, 587.3, 740, 880].entries()) rise.add(crystal(note, 2.6), 0.02 + index * 0.14, 0.6);
  return rise.add(glow(293.7, 2.4), 0.4, 0.3).through(echo("hall", 0.4)).cut(0, 4);
}

const machines: Family = {
  loudness: -22,
  sounds: {
    machinePress: press,
    machineHit: () =>
      crystal(1174.7, 1.1)
        .add(crystal(1760, 0.9), 0.012, 0.5)
        .add(strike("stone", 420, 0.4), 0, 0.3)
        .through(echo("chamber", 0.25))
        .cut(0, 1.3),
    machineMiss: () =>
      thud(62, 0.35)
        .add(strike("iron", 190, 0.7, 0.7), 0, 0.5)
        .add(crystal(622.3, 0.4), 0, 0.3)
        .add(crystal(659.3, 0.4), 0, 0.3)
        .add(rubble(0.6, 45), 0.08, 0.5)
        .through(echo("chamber", 0.25)),
    machineLit: filled,
  },
};

function danger(): Sound {
  const seconds = 60 / 104;
  const hearts = rhythm(hurry(8, seconds, 1), () => heart().gain(dice.about(0.06)));
  // The whistle in the ears beats once in the loop, so it too ends where it began.
  const whole = seconds * 8;
  const whistle = Sound.of(
    whole,
    (time) =>
      Math.sin((2 * Math.PI * Math.round(3100 * whole) * time) / whole) * (0.6 + 0.4 * Math.sin((2 * Math.PI * time) / whole)),
  );
  return hearts.to(1).loop(whole).add(whistle, 0, 0.009).loop(whole);
}

/** Air rushes past, and the heart beats 150 times a minute. */
function dash(): Sound {
  const run = endless(3.2, (seconds) => wind(seconds, 900)).to(0.5);
  const hearts = rhythm(hurry(8, 0.4, 1), () => heart().gain(0.8));
  return run.add(hearts.loop(3.2)).loop(3.2);
}

const loops: Family = {
  loudness: -25,
  sounds: {
    portalKeep: gateLight,
    transferGateOpen: gateOpens,
    heartbeat: danger,
    dashLoop: dash,
  },
};

const beasts: Family = {
  loudness: -20,
  sounds: {
    // Lands after a second: newcomers get time to see what is coming.
    guideBossAttack: () =>
      scrape(0.75, "iron", 700)
        .gain(0.4)
        .add(swish(0.46, 900), 0.72)
        .add(thud(60, 0.3), 1)
        .add(strike("iron", 330, 0.3, 0.8), 1, 0.4),
    guideFlee: () =>
      creak(0.35, slide([0, 50], [0.35, 130]), 240)
        .gain(0.5)
        .add(slam(), 0.3, 0.6)
        .add(roar(1.4, 0.72), 0.7)
        .add(breath("out", 1.4, 1.35), 0.7, 1.2)
        .through(echo("hall", 0.35)),
    callCreature: () =>
      tone(0.5, slide([0, 1100], [0.15, 1900], [0.5, 1250]))
        .gain(swell(0.05, 0.3, 0.15))
        .to(0.4)
        .add(roar(1.3, 0.62).lowpass(600), 0.8)
        .add(rumble(1.6, 50).gain(swell(0.5, 0.3, 0.8)), 0.6, 0.7)
        .through(echo("hall", 0.45)),
  },
};

const spells: Family = {
  loudness: -21,
  sounds: {
    skillHeal: () =>
      chord(
        [523.3, 659.3, 784],
        (note) =>
          chime(note, 2.2)
            .gain(0.6)
            .add(glow(note / 2, 1.9), 0, 0.3),
        0.08,
      ).through(echo("hall", 0.4)),
    skillAssimilate: () => {
      const choir = chord([220, 233.1, 329.6], (pitch) =>
        voice({ seconds: 1.7, pitch, vowel: ["o", "a"], cords: decay(2), air: 0.3, size: 1.1 }),
      );
      return choir
        .reverse()
        .to(0.8)
        .add(breath("in", 1.1, 0.8), 0.6, 0.7)
        .add(drum(40, 0.8), 1.68, 0.7)
        .through(echo("chapel", 0.35));
    },
    skillTraction: () =>
      swish(0.35, 1100)
        .add(chain(0.5, 45, 900), 0.12)
        .add(strike("iron", 520, 0.3, 0.5), 0.55, 0.9)
        .add(rub(0.8, 600, 7), 0.65, 0.5),
    skillRescue: () =>
      rub(0.45, 1600, 14)
        .add(rub(0.35, 1200, 16), 0.5, 0.9)
        .add(flickOfCloth(), 0.9, 0.5)
        .add(breath("out", 0.7, 1.1), 1.15, 0.6),
    puppetRise: puppet,
  },
};

const flickOfCloth = () => noise(0.05).bandpass(1900, 0.8).gain(decay(0.05)).to(1);

/**
 * Follows the clip `puppet_rise`, 13 s long: it twitches, threads pull it up limb by limb, its feet come down,
 * and last of all the head snaps up and to the side.
 */
function puppet(): Sound {
  const joint = () => strike("plank", dice.between(480, 900), 0.35, 0.8);
  const rise = Sound.silence(12.6);
  for (const at of [0, 1.6, 1.78, 2, 2.7, 2.92, 3.2]) rise.add(joint(), at, dice.between(0.25, 0.45));
  rise.add(scrape(0.5, "stone", 420), 2.75, 0.12);
  for (const [at, seconds, tightness] of [
    [3.5, 1, 150],
    [4.7, 0.9, 180],
    [6, 0.9, 210],
    [7.2, 0.9, 260],
  ]) {
    rise.add(creak(seconds, slide([0, 50], [seconds, tightness]), 900).lowpass(2200), at, 0.3);
    for (const late of [0.02, 0.09, 0.2]) rise.add(joint(), at + seconds - late, dice.between(0.5, 0.8));
  }
  const foot = () => strike("plank", 260, 0.8, 1.4);
  rise.add(foot(), 8.85, 0.6).add(foot(), 9, 0.7);
  rise.add(creak(0.3, slide([0, 40], [0.3, 160]), 700), 10.72, 0.3).add(crack(620), 10.98, 0.9);
  return rise.add(crack(760), 12.05, 0.7).through(echo("chamber", 0.3)).lowpass(3600);
}

export const castle: readonly Family[] = [openings, countDown, portal, machines, loops, beasts, spells];
