import type { Family } from "../Family.ts";
import { bell, chime, crystal, glow } from "../foley/chimes.ts";
import { hinge, slam } from "../foley/doors.ts";
import { bubble, coldWind, sparks, swing, water } from "../foley/elements.ts";
import { paw, shoe } from "../foley/feet.ts";
import { rub, scrape } from "../foley/friction.ts";
import { heartbeat } from "../foley/heart.ts";
import { drum, knock, rubble, thud } from "../foley/impacts.ts";
import { decay, path, slide, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { endless } from "../kit/endless.ts";
import { noise, rumble } from "../kit/noise.ts";
import { recording } from "../kit/recording.ts";
import { echo } from "../kit/rooms.ts";
import { scatter } from "../kit/scatter.ts";
import { Sound } from "../kit/Sound.ts";
import { chord, hurry, rhythm } from "../kit/together.ts";
import { saw, tone } from "../kit/tone.ts";
import { panting } from "../voices/pant.ts";
import { roar } from "../voices/roar.ts";
import { breath, voice } from "../voices/voice.ts";

/** Walking horses: two steps almost together, then the other two. */
const hooves = (seconds: number) =>
  rhythm(
    hurry(Math.round(seconds / 0.4), 0.4, 1).flatMap((step) => [step, step + 0.13]),
    (step) => knock(step % 2 ? 1.2 : 1.1).cut(0, 0.3),
  );

/** The coach leaves, and four characters walk in, out of step. */
function arrival(): Sound {
  const away = hooves(2)
    .gain(path([0, 0.7], [2.2, 0]))
    .lowpass(slide([0, 5000], [2.2, 700]));
  const hall = coldWind(8.6)
    .gain(swell(1.5, 4, 3))
    .gain(0.05);
  for (const [walker, pace] of [0.52, 0.57, 0.61, 0.66].entries())
    for (let at = dice.between(2.1, 2.6), step = walker; at < 7; at += pace * dice.about(0.06), step++)
      hall.add(shoe(step % 8, 0.6 + walker * 0.05), at, 0.2 + walker * 0.06);
  return away.add(hall).through(echo("hall", 0.03)).until(8.6, 0.6);
}

/** Chains fall, and the freed monster breathes. */
function unchained(): Sound {
  const free = recording("chain").gain(0.15).add(thud(60, 0.3), 1.1, 0.1);
  for (const [at, speed] of [
    [1.2, 1.35],
    [3.4, 1.28],
    [6, 1.31],
  ])
    free.add(recording("monsterBreath", speed), at, 0.9);
  return free.add(recording("chain", 0.9).until(0.6, 0.2), 5.2, 0.1).through(echo("hall", 0.05)).until(8, 0.5);
}

const throne = () =>
  scrape(0.8, "stone", 150)
    .gain(0.6)
    .add(recording("slab", 0.5), 0.75)
    .add(rubble(1.1), 0.85, 0.5)
    .through(echo("hall", 0.05));

/** Tick of a clock, with its clockwork. */
const pendulum = () =>
  recording("tick")
    .add(recording("clock").cut(9.3, 9.7, 0.02), 0, 0.15)
    .to(1)
    .drive(3);

/** First of five beats (the others are `countDownTick`), with a rising tone, and the bell at the end. */
function lastSeconds(): Sound {
  const rising = chord([110, 116.5, 220, 659.3], (note) => tone(5, slide([0, note], [5, note * 1.12]), saw, dice.roll()))
    .lowpass(slide([0, 350], [5, 1900]), 0.9)
    .gain(path([0, 0], [4.9, 1], [5, 0]))
    .to(0.28);
  return pendulum()
    .gain(0.6)
    .add(rising)
    .add(bell(293.7, 3), 5)
    .add(bell(880, 1.6), 5, 0.6)
    .through(echo("hall", 0.2))
    .cut(0, 7.2);
}

const brass = (seconds: number, from: number, to: number) =>
  chord([from, from * 1.006, from / 2], (pitch) =>
    tone(seconds, slide([0, pitch], [seconds, (pitch * to) / from]), saw, dice.roll()),
  )
    .lowpass(path([0, 200], [seconds * 0.5, 1500], [seconds, 300]), 1)
    .gain(swell(seconds * 0.45, 0.05, seconds * 0.5))
    .to(1)
    .drive(1.8);

/** Dissonant high strings that slide up. */
const scream = (seconds: number) =>
  chord([587.3, 622.3, 659.3, 880], (pitch) => tone(seconds, slide([0, pitch * 0.8], [seconds, pitch * 1.5]), saw, dice.roll()))
    .lowpass(2600)
    .gain(path([0, 0], [seconds * 0.95, 1], [seconds, 0]))
    .to(1);

/** Three slow steps, and iron that scrapes over the floor. */
const stalking = () => rhythm([0, 1, 2], paw).add(scrape(2.6, "iron", 640), 0.3, 0.1);

const openings: Family = {
  loudness: -20,
  sounds: {
    openingHider: arrival,
    // The gate is shut after 1.2 s.
    gateShut: () => hinge(0.25).until(1.3, 0.2).gain(0.5).add(slam(), 1.15).through(echo("hall", 0.03)).until(2.6, 0.6),
    openingCatcher: unchained,
    openingCatcherStep: throne,
    hunterAppeared: () =>
      brass(2.1, 65.4, 98)
        .add(scream(2), 0.05, 0.35)
        .add(drum(40, 1.2), 1.9)
        .through(echo("hall", 0.2))
        .add(stalking(), 2.4, 0.5),
    bossArrive: () =>
      rumble(1.9, 110)
        .gain(path([0, 0], [1.85, 0.5], [1.9, 0]))
        .add(thud(40, 0.7), 1.85)
        .add(recording("doorHeavy", 0.5), 1.85)
        .add(recording("stoneCrack", 0.5), 1.86, 0.7)
        .add(rubble(1.6), 2, 0.5)
        .through(echo("hall", 0.05)),
    noWayOut: () =>
      recording("chain", 1.2)
        .cut(0.35, 0.9, 0.03)
        .gain(0.25)
        .add(recording("doorHeavy", 0.6), 0.5)
        .add(recording("ironHit", 0.6), 0.5, 0.15)
        .add(thud(42, 0.8), 0.5, 0.5),
    escapeCheer: () =>
      breath("in", 0.5, 1.1)
        .gain(0.6)
        .add(breath("out", 1.8, 1.1), 0.5)
        .add(bell(440, 3), 0.9, 0.25)
        .add(bell(587.3, 3), 1.35, 0.25)
        .through(echo("hall", 0.1))
        .until(4, 0.5),
  },
};

const countDown: Family = { loudness: -25, sounds: { countDown: lastSeconds, countDownTick: pendulum } };

function grail(): Sound {
  const cup = recording("cowbell", 0.8);
  return swing(1)
    .gain(0.3)
    .add(cup, 0.42)
    .add(cup, 0.66, 0.3)
    .add(water(1.9).gain(swell(0.4, 0.9, 0.6)), 0.8, 0.45);
}

/** The seal on the gate bursts after 0.4 s, and the gate opens. */
const unsealed = () =>
  sparks(0.4, 80)
    .gain((time) => 0.05 + 0.5 * time)
    .add(recording("mirrorBreak"), 0.4)
    .add(recording("glassBreak", 0.7), 0.4, 0.7)
    .add(drum(45, 0.9), 0.4, 0.7)
    .add(hinge(0.2), 0.55, 0.8)
    .add(coldWind(1.6).gain(swell(0.3, 0.3, 1)), 0.7, 0.5)
    .add(recording("doorHeavy", 0.6), 1.55, 0.7);

/** Loop of the open gate in the wind, with ringing splinters of the seal. */
const gateOpens = () =>
  endless(8, (seconds) => {
    const open = coldWind(seconds).gain(0.5).add(hinge(0.2), 1.2, 0.4).add(hinge(0.24), 5.4, 0.3);
    for (const at of [0.6, 2.9, 4.6, 7.1]) open.add(crystal(dice.between(900, 1900), 1.2), at, dice.between(0.02, 0.05));
    return open;
  });

const gateLight = () => endless(6, (seconds) => coldWind(seconds).add(glow(880, 3.4), 0.4, 0.05).add(glow(1318.5, 3), 3.2, 0.04));

const outside = () =>
  coldWind(3.2)
    .gain(swell(0.4, 1.2, 1.4))
    .gain(0.3)
    .add(panting(1, 0.73, 4), 0.1);

const portal: Family = {
  loudness: -21,
  sounds: { grailFall: grail, transferPotal_open: unsealed, leaveTheCastle: outside },
};

const press = () => recording("rock1", 0.6).add(recording("woodHit2", 0.7), 0.02, 0.7).to(1).drive(3);

function filled(): Sound {
  const rise = water(1.3)
    .gain(swell(0.8, 0.2, 0.3))
    .to(0.35);
  for (const [index, note] of [293.7, 440, 587.3, 740, 880].entries()) rise.add(crystal(note, 2.6), 0.02 + index * 0.14, 0.6);
  return rise.add(glow(293.7, 2.4), 0.4, 0.3).through(echo("hall", 0.4)).cut(0, 4);
}

const machines: Family = {
  loudness: -22,
  sounds: {
    machinePress: press,
    machineHit: () => recording("glassHit", 0.8).add(crystal(1174.7, 1.1), 0, 0.4),
    machineMiss: () =>
      recording("doorHeavy", 0.8).add(crystal(622.3, 0.4), 0, 0.2).add(crystal(659.3, 0.4), 0, 0.2).add(rubble(0.8), 0.1, 0.5),
    machineLit: filled,
  },
};

/** Loop of irregular heartbeats. `every`: mean time between two in seconds. */
function beats(every: number): Sound {
  const hearts = Sound.silence(0);
  let at = 0;
  for (let beat = 0; beat < 12; beat++, at += every * dice.about(0.1)) hearts.add(heartbeat(), at, dice.between(0.75, 1));
  return hearts.loop(at);
}

/** Loop of wind and flapping clothes. */
const dash = () =>
  endless(3.2, (seconds) => {
    const run = coldWind(seconds);
    for (let at = 0; at < seconds - 0.2; at += 0.2 * dice.about(0.1)) run.add(rub(0.18, 1500, 20), at, dice.between(0.1, 0.25));
    return run;
  });

/** Loops are quieter than steps. */
const loops: Family = { loudness: -28, sounds: { transferGateOpen: gateOpens, heartbeat: () => beats(0.577), heartRaces: () => beats(0.42) } };
const quietLoops: Family = { loudness: -31, sounds: { portalKeep: gateLight, dashLoop: dash } };

const creak = () => recording("woodCreak", dice.between(0.6, 0.85)).highpass(250);

/** Ambient sounds of the castle, which mustn't be taken for steps. */
const air: Family = {
  loudness: -36,
  sounds: {
    castleWind: () => coldWind(6).gain(swell(2.5, 0.5, 3)),
    castleWater: () => water(dice.between(2.5, 4)).gain(swell(1, 0.5, 1.5)).add(scatter(3, 2, () => bubble(dice.between(700, 1500), 0.07)), 0.3, 0.6).through(echo("hall", 0.2)),
    castleWood: () => creak().add(creak(), dice.between(0.9, 1.6), 0.5).through(echo("chamber", 0.1)),
  },
};

/** Hum of a waiting crystal. */
const call = () =>
  chord([146.8, 293.7, 440, 590], (note) => glow(note, 3.4))
    .gain(swell(1.6, 0.2, 1.6))
    .add(crystal(1174.7, 1.6), 1.5, 0.12)
    .through(echo("hall", 0.25))
    .until(4, 0.8);

/** Audible in the next room, but quieter than steps. */
const calls: Family = { loudness: -33, sounds: { machineCall: call } };

const beasts: Family = {
  loudness: -20,
  sounds: {
    // Hits after a second, so that new players have time to react.
    guideBossAttack: () =>
      scrape(0.75, "iron", 700)
        .gain(0.2)
        .add(swing(0.6), 0.5)
        .add(recording("fist", 0.7), 1)
        .add(recording("doorSteelShut", 0.8).cut(0.15).until(0.45, 0.1), 1, 0.3),
    guideFlee: () =>
      hinge(0.5)
        .gain(0.6)
        .add(slam(), 0.3, 0.6)
        .add(
          rhythm(hurry(6, 0.27, 1), (step) => shoe(step, 0.7)),
          0.5,
          0.3,
        )
        .add(roar(0.7), 0.7)
        .through(echo("hall", 0.08))
        .until(3, 0.5),
    callCreature: () =>
      tone(0.5, slide([0, 1100], [0.15, 1900], [0.5, 1250]))
        .gain(swell(0.05, 0.3, 0.15))
        .to(0.3)
        .add(roar(0.7), 0.8)
        .through(echo("hall", 0.1))
        .until(3.2, 0.6),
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
      recording("swing")
        .gain(0.6)
        .add(recording("chain"), 0.2)
        .add(recording("doorSteelShut", 0.7), 1.3, 0.8)
        .add(rub(0.8, 600, 7), 1.4, 0.2),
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
 * Follows the clip `puppet_rise` of 13 s: the puppet twitches, threads pull it up, its feet come down, the head snaps up,
 * and the arms move one after the other.
 */
function puppet(): Sound {
  const joint = () => knock(dice.between(0.9, 1.5));
  const thread = (speed: number) => recording("woodCreak", speed).highpass(600).to(1);
  const rise = Sound.silence(12.6);
  for (const at of [0, 0.5, 0.66, 0.85, 1.04, 1.3]) rise.add(joint(), at, dice.between(0.25, 0.45));
  for (const [at, speed] of [
    [1.4, 0.88],
    [1.95, 0.92],
    [2.6, 0.96],
    [3.3, 1],
  ])
    rise
      .add(thread(speed), at, 0.8)
      .add(joint(), at + 0.3, 0.8)
      .add(joint(), at + 0.42, 0.5);
  rise.add(recording("woodHit1", 0.8), 4.25, 0.6).add(recording("woodHit1", 0.75), 4.4, 0.7);
  rise.add(thread(1), 5.1, 0.7).add(joint(), 5.48, 1).add(joint(), 6.85, 0.8);
  for (const at of [8, 9.4]) rise.add(thread(0.94), at, 0.6).add(joint(), at + 0.28, 0.7).add(joint(), at + 1.2, 0.5);
  return rise.lowpass(4500);
}

export const castle: readonly Family[] = [openings, countDown, portal, machines, loops, quietLoops, air, calls, beasts, spells];
