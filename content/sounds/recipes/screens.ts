import type { Family } from "../Family.ts";
import { bell, chime, crystal, harp, sparkle } from "../foley/chimes.ts";
import { hinge } from "../foley/doors.ts";
import { coldWind, fire, hiss } from "../foley/elements.ts";
import { creak, flick, rub, scrape } from "../foley/friction.ts";
import { drum, knock, rubble, thud } from "../foley/impacts.ts";
import { decay, path, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { noise } from "../kit/noise.ts";
import { recording } from "../kit/recording.ts";
import { echo } from "../kit/rooms.ts";
import type { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { chord, hurry, rhythm } from "../kit/together.ts";
import { tone } from "../kit/tone.ts";
import { orchestra } from "../music/instruments/orchestra.ts";
import { roar } from "../voices/roar.ts";

/** The common click, a short wooden sound. */
const toggle = () =>
  strike("bar", 820, 1.1, 0.5)
    .add(strike("plank", 360, 2, 0.35), 0.002, 0.5)
    .lowpass(3600)
    .until(0.09, 0.0005);

/** Two clicks of a small cogwheel. */
const cog = (pitch: number) =>
  strike("iron", 1500 * pitch, 0.4, 0.08)
    .gain(0.5)
    .add(strike("bar", 980 * pitch, 0.7, 0.4), 0.035)
    .lowpass(6000);

const book = () =>
  rub(0.12, 1900, 30)
    .gain(0.25)
    .add(thud(120, 0.14).lowpass(1500), 0.05)
    .add(strike("plank", 640, 1, 0.4), 0.05, 0.4);

const stamp = () =>
  thud(88, 0.2)
    .add(strike("iron", 420, 0.9, 0.5), 0, 0.3)
    .add(noise(0.05).lowpass(1600).gain(decay(0.05)), 0, 0.35)
    .through(echo("chamber", 0.3))
    .cut(0, 0.7);

const glove = () =>
  rub(0.2, 650, 26)
    .add(creak(0.14, path([0, 70], [0.14, 150]), 520), 0.02, 0.25)
    .add(thud(140, 0.08), 0.11, 0.5);

const gate = () =>
  hinge(0.2)
    .add(drum(52, 1), 0.9, 0.3)
    .add(coldWind(2.2).gain(swell(0.5, 0.7, 1)), 0.9, 0.5);

function candles(): Sound {
  const flames = rhythm([0, 0.15, 0.3, 0.45], (candle) => {
    const flame = fire(0.3).gain(swell(0.03, 0.05, 0.22));
    return hiss(0.16, 3800)
      .add(flame, 0.02, 0.5)
      .gain(0.25 + candle * 0.05);
  });
  const light = chord([293.7, 349.2, 440], (note) => chime(note, 1.6), 0.015);
  return flames.add(light, 0.48, 0.35).through(echo("hall", 0.35));
}

const clicks: Family = {
  loudness: -31,
  sounds: { clickGeneral: toggle, clickPushUp: () => cog(1), clickPushDown: () => cog(0.944) },
};

const buttons: Family = { loudness: -27, sounds: { clickBack: book, buttonImpact: stamp, skillButtonHider: glove } };

const prompts: Family = { loudness: -22, sounds: { promptEnter: gate, promptStart: candles } };

const twoBells = () => chime(1174.7, 0.9).add(chime(1568, 1.3), 0.12).through(echo("chamber", 0.25));

/** Three notes on a wooden whistle. */
function whistle(): Sound {
  const notes = [784, 988, 1175];
  const tune = chord(
    notes,
    (note) => {
      const seconds = note === notes.at(-1) ? 0.34 : 0.12;
      const air = noise(seconds)
        .bandpass(note * 2, 4)
        .gain(0.25);
      const pipe = tone(seconds, (time) => note * (1 - 0.03 * Math.exp(-time * 60))).add(tone(seconds, note * 2), 0, 0.12);
      return pipe.add(air).gain(swell(0.015, seconds - 0.07, 0.055));
    },
    0.13,
  );
  return tune.through(echo("chamber", 0.3));
}

function ticket(): Sound {
  const sand = hiss(0.45, 5200);
  return rub(0.16, 3600, 60)
    .add(flick(0.05, 3600), 0.13, 0.7)
    .add(strike("bar", 700, 0.8, 0.5), 0.26, 0.4)
    .add(sand, 0.3, 0.25);
}

const pass = () => scrape(0.3, "iron", 700).gain(0.35).add(bell(196, 2.2), 0.26).through(echo("hall", 0.3)).cut(0, 2.4);

const pen = () =>
  rhythm([0, 0.05, 0.09, 0.16, 0.2, 0.27, 0.31], () =>
    rub(dice.between(0.03, 0.06), dice.between(3200, 4800), 60).gain(dice.between(0.5, 1)),
  );

/** So many handfuls of coins. */
const coins = (handfuls: number) =>
  rhythm(hurry(handfuls, 0.2, 0.9), (index) => recording("coins", 1 + 0.08 * index).gain(dice.between(0.7, 1)));

const rewards: Family = {
  loudness: -23,
  sounds: {
    promptReward: twoBells,
    rewardDefault: () => recording("doorShut", 1.5).gain(0.5).add(recording("cloth", 1.2), 0.25, 0.4),
    rewardMoney: () => coins(3),
    rewardCrystal: () =>
      crystal(1870, 1.1)
        .add(crystal(2490, 1.2), 0.07, 0.8)
        .add(crystal(3110, 1.2), 0.16, 0.6)
        .through(echo("chamber", 0.35))
        .cut(0, 1.6),
    rewardJetton: () => recording("chips"),
    rewardChest: () => knock(1.6).gain(0.5).add(hinge(0.35), 0.15),
    rewardFragment: () => recording("rock2", 1.8).add(recording("glassHit", 2), 0.05, 0.3),
    rewardClover: whistle,
    rewardTrial: ticket,
    rewardPass: pass,
    rewardProp: () => recording("glassHit", 1.1).add(recording("cowbell", 1.2), 0.06, 0.3),
    rewardExp: pen,
    rewardDouble: () => coins(2).add(coins(4), 0.45).add(chime(1568, 1.2), 1, 0.4),
    taskClaim: () =>
      strike("china", 820, 0.5, 0.35)
        .add(flick(0.08, 2600), 0.03, 0.5)
        .add(strike("bar", 1250, 0.3, 0.3), 0.045, 0.5)
        .lowpass(6500),
  },
};

const curtain = () =>
  rub(0.5, 900, 14)
    .gain(0.6)
    .add(orchestra("Strings Slow")([146.8, 220, 293.7, 440], 1.5).gain(path([0, 0], [0.9, 1], [1.05, 0.8], [1.5, 0])), 0.25)
    .add(drum(55, 0.9), 1.25)
    .through(echo("hall", 0.35));

/** Cards are dealt twice. */
const deal = () => recording("cards").add(recording("cards", 1.06), 0.42);

const D_MINOR = [293.7, 349.2, 440, 587.3, 698.5, 880, 1174.7];

const cards: Family = {
  loudness: -23,
  sounds: {
    pokerShow: () => flick(0.1, 2600).add(thud(190, 0.04), 0.075, 0.3),
    cardDeal: deal,
    cardPrize: () =>
      flick(0.07)
        .gain(0.4)
        .add(harp([440, 587.3, 880], 0.1))
        .through(echo("chamber", 0.25))
        .cut(0, 1.9),
    cardGold: () =>
      harp(D_MINOR, 0.065, 2)
        .add(bell(587.3, 2.5), 0.45, 0.45)
        .add(sparkle(1.3), 0.4, 0.35)
        .through(echo("hall", 0.35))
        .cut(0, 3),
    newRole: curtain,
  },
};

const demon = () => roar(0.8).reverse().add(recording("mirrorBreak"), 1.3).add(drum(42, 0.9), 1.3, 0.6);

const boiling = () => recording("bubbles").add(recording("bubbles", 0.9), 0.55).lowpass(6000);

const altar = () => recording("thunder").add(recording("ironHit", 0.7), 1.4, 0.5);

const draws: Family = {
  loudness: -21,
  sounds: {
    demonAppear: demon,
    drawPotion: boiling,
    drawRelic: () => scrape(0.9, "stone", 190).add(recording("slab", 0.6), 0.86, 0.8).add(rubble(0.6), 0.9, 0.3),
    drawArtifact: altar,
  },
};

export const screens: readonly Family[] = [clicks, buttons, prompts, rewards, cards, draws];
