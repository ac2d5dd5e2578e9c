import type { Family } from "../Family.ts";
import { bell, sparkle } from "../foley/chimes.ts";
import { bubble, fire, hiss, sparks, swish, water } from "../foley/elements.ts";
import { creak, flick, rub, scrape } from "../foley/friction.ts";
import { chain, crack, drum, rubble, shatter, thud } from "../foley/impacts.ts";
import { heart } from "../foley/heart.ts";
import { decay, path, slide, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { noise, rumble } from "../kit/noise.ts";
import { echo } from "../kit/rooms.ts";
import { scatter } from "../kit/scatter.ts";
import { RATE, type Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { chord, hurry, rhythm } from "../kit/together.ts";
import { saw, tone } from "../kit/tone.ts";
import { laugh } from "../voices/laugh.ts";
import { roar } from "../voices/roar.ts";
import { breath, voice } from "../voices/voice.ts";

type Make = () => Sound;
interface Catcher {
  /** From the arm that goes back to the swing; the blow lands after `STRIKE`. */
  attack: Make;
  hit: Make;
  laugh: Make;
}

/** Seconds from the start of an attack until it hits. Before it one hears who strikes, and may still run. */
const STRIKE = 0.6;

/** A weapon is raised, then swung so that it is fastest just before it hits. */
const blow = (raised: Sound, seconds: number, highest: number, sharpness?: number) =>
  raised.to(0.4).add(swish(seconds, highest, sharpness), STRIKE - 0.03 - seconds * 0.55);

const beads = () => scatter(0.4, 50, () => strike("bar", dice.between(1500, 2300), 0.3, 0.3)).to(1);

/** A club that turns: the air sounds at each half turn. */
function spin(seconds: number, turns: Parameters<typeof slide>): Sound {
  const rate = slide(...turns);
  let turn = 0;
  return noise(seconds)
    .bandpass(750, 1.2)
    .map((sample, time) => {
      turn += rate(time) / RATE;
      return sample * Math.sin(Math.PI * turn) ** 4;
    })
    .gain(swell(seconds * 0.2, seconds * 0.4, seconds * 0.4))
    .to(1);
}

const shuffle = (seconds: number) => scatter(seconds, 55, () => flick(0.03, dice.between(1500, 3300)));

const threeCards = () => rhythm([0, 0.12, 0.22], () => flick(0.09, 2200).gain(0.6).add(swish(0.16, 1400), 0));

/** The laugh of one who has swallowed the sea. */
function drowned(): Sound {
  const laughter = laugh({ syllables: 5, perSecond: 3, pitch: [105, 72], vowel: "a", size: 0.82, rough: 0.3, air: 0.5 });
  const gurgle = scatter(1.7, 30, () => bubble(dice.between(330, 1000), 0.07)).to(1);
  return laughter
    .gain((time) => 0.6 + 0.4 * Math.sin(time * 2 * Math.PI * 21))
    .lowpass(2800)
    .add(gurgle, 0.05, 0.8);
}

const cast: Record<string, Catcher> = {
  // The executioner: cleaver, chopping block, a laugh that rolls in the throat
  R2001: {
    attack: () =>
      blow(scrape(0.36, "iron", 780), 0.46, 820, 1.1)
        .add(swish(0.4, 2600, 4), 0.34, 0.25)
        .add(strike("iron", 640, 0.2, 0.8), STRIKE, 0.12),
    hit: () =>
      thud(68, 0.25)
        .add(strike("plank", 170, 0.9, 0.9), 0, 0.7)
        .add(crack(700), 0.012, 0.45),
    laugh: () => laugh({ syllables: 6, perSecond: 3.6, pitch: [104, 72], vowel: "a", size: 0.8, rough: 0.28, air: 0.3 }),
  },
  // The nun: prayer beads, a bell, a hum like the end of a prayer
  R2002: {
    attack: () => blow(beads(), 0.4, 1150).add(beads(), 0.38, 0.5),
    hit: () => thud(82, 0.2).add(bell(466.2, 2.4), 0.01, 0.8).add(bell(932.3, 1.6), 0.01, 0.35).through(echo("chapel", 0.3)).cut(0, 2.4),
    laugh: () =>
      voice({
        seconds: 1.5,
        pitch: slide([0, 196], [0.65, 196], [0.8, 174.6], [1.5, 172]),
        vowel: ["a", "m", "m"],
        cords: swell(0.15, 0.75, 0.6),
        air: 0.06,
        size: 1.14,
        rough: 0.015,
      }).through(echo("chapel", 0.5)),
  },
  // The clown: clubs and a splintering giggle
  R2003: {
    attack: () =>
      blow(
        spin(0.5, [
          [0, 7],
          [0.5, 17],
        ]),
        0.3,
        1300,
      ),
    hit: () =>
      strike("plank", 330, 0.6, 1.3)
        .add(strike("bar", 840, 0.5, 1.5), 0.002, 0.9)
        .add(thud(120, 0.1), 0, 0.5)
        .drive(1.5),
    laugh: () => laugh({ syllables: 9, perSecond: 6.5, pitch: [430, 300], vowel: "e", size: 1.1, rough: 0.12, air: 0.2 }),
  },
  // The gambler: cards, and a laugh through the nose
  R2004: {
    attack: () => shuffle(0.3).to(0.3).add(threeCards(), STRIKE - 0.1),
    hit: () =>
      flick(0.05, 3000)
        .gain(0.6)
        .add(rub(0.22, 1500, 50), 0.04)
        .add(thud(130, 0.1), 0.03, 0.9),
    laugh: () => laugh({ syllables: 4, perSecond: 4.2, pitch: [150, 118], vowel: "m", size: 1, rough: 0.03, air: 0.55, with: () => breath("out", 0.24, 1.5).gain(2) }),
  },
  // The puppet: thread, wooden hands, a child's giggle in a wooden chest
  R2005: {
    attack: () =>
      blow(creak(0.38, slide([0, 70], [0.38, 230]), 950), 0.3, 2100, 2).add(
        tone(0.4, slide([0, 900], [0.4, 500]), saw)
          .bandpass(1500, 2)
          .gain(decay(0.35)),
        STRIKE - 0.05,
        0.3,
      ),
    hit: () => strike("bar", 410, 0.5, 1.1).add(strike("plank", 780, 0.4, 0.9), 0.006, 1.2).drive(1.8),
    laugh: () =>
      laugh({
        syllables: 7,
        perSecond: 5.6,
        pitch: [420, 350],
        vowel: "e",
        size: 1.38,
        rough: 0.05,
        air: 0.15,
        with: () => strike("plank", dice.between(680, 840), 0.4, 0.5),
      }),
  },
  // The drowned lamp keeper
  R2008: {
    attack: () => blow(chain(0.35, 30, 900), 0.5, 760).add(chain(0.35, 40, 1000), 0.35, 0.5),
    hit: () => strike("iron", 280, 0.5, 1).add(thud(75, 0.2), 0, 0.8).add(sparks(0.35, 30), 0.04, 0.4),
    laugh: drowned,
  },
};

/** The weapon, a drum, and the catcher's own laugh at half its speed: no two appear alike. */
const appear = ({ attack, laugh: voiced }: Catcher): Make => {
  const slow = () => voiced().speed(0.5).cut(0, 2, 0.25);
  return () =>
    attack()
      .gain(0.8)
      .add(drum(52, 0.9), STRIKE)
      .add(slow(), STRIKE + 0.05, 0.9)
      .add(roar(1.5, 0.62), STRIKE + 0.1, 0.35)
      .through(echo("hall", 0.4));
};

/** One sound for each member of a cast. */
function family<Member>(kind: string, members: Record<string, Member>, make: (member: Member) => Make): Record<string, Make> {
  return Object.fromEntries(Object.entries(members).map(([name, member]) => [`${kind}${name}`, make(member)]));
}

const catcherBlows: Family = { loudness: -19, sounds: family("attackHit", cast, ({ hit }) => hit) };
const catcherSwings: Family = { loudness: -22, sounds: family("attack", cast, ({ attack }) => attack) };
const catcherVoices: Family = {
  loudness: -20,
  sounds: {
    ...family(
      "voiceLaugh",
      cast,
      ({ laugh: voiced }) =>
        () =>
          voiced().through(echo("hall", 0.25)),
    ),
    ...family("appear", cast, appear),
  },
};

/** Two broad cuts, 0.3 s apart, the second from the other side. */
const sweeps = () =>
  swish(0.46, 950, 1)
    .add(swish(0.4, 1300, 1), 0.37)
    .add(strike("iron", 700, 0.2, 0.9), 0.3, 0.12)
    .add(strike("iron", 610, 0.2, 0.9), 0.6, 0.12)
    .add(rumble(0.9, 70).gain(swell(0.3, 0.2, 0.4)), 0.05, 0.4);

const pulses = () =>
  rhythm([0, 0.5, 1], (pulse) =>
    heart()
      .add(drum(52, 0.7), 0, 0.7)
      .gain(1 - pulse * 0.25),
  ).through(echo("hall", 0.3));

/** It gathers in the throat for a second, then it rains. */
const blood = () =>
  scatter(0.9, (time) => 20 + 40 * time, () => bubble(dice.between(260, 700), 0.06))
    .to(0.5)
    .add(swish(0.3, 900), 0.88)
    .add(water(1.1, 170).lowpass(2000).gain(decay(1.3)), 1.05)
    .add(thud(85, 0.2), 1.05, 0.6);

/** The club is whirled, then leaves the hand and flies off. */
const thrown = () =>
  spin(0.6, [
    [0, 8],
    [0.6, 18],
  ])
    .gain(0.5)
    .add(
      spin(1.3, [
        [0, 15],
        [1.3, 10],
      ])
        .lowpass(slide([0, 6000], [1.3, 500]))
        .gain(decay(2)),
      0.6,
    );

/** Light gathers, then a horn sounds from the sea. */
function beam(): Sound {
  const gather = tone(0.96, slide([0, 180], [0.96, 1250]), saw)
    .lowpass(slide([0, 400], [0.96, 3200]))
    .gain(path([0, 0], [0.94, 1], [0.96, 0]))
    .to(0.4);
  const horn = chord([87.3, 130.8], (note) => tone(1.4, note, saw))
    .lowpass(520, 1)
    .gain(swell(0.15, 0.6, 0.65))
    .to(1);
  return gather.add(hiss(0.7, 3500), 0.94, 0.5).add(horn, 0.96).through(echo("hall", 0.35));
}

/** The deck is mixed and mixed again, then one card is pressed into the floor. */
const trap = () =>
  shuffle(0.45)
    .to(0.5)
    .add(shuffle(0.4).to(0.6), 0.55)
    .add(thud(100, 0.15), 1.25)
    .add(flick(0.05, 2000), 1.21, 0.7);

const catcherSkills: Family = {
  loudness: -20,
  sounds: {
    skillR2001: sweeps,
    skillR2002: pulses,
    skillR2003: thrown,
    skillR2004: trap,
    skillR2006: blood,
    skillR2008: beam,
    skillHitR2003: () => cast.R2003.hit().add(sparkle(0.9, 1100, 11), 0.1, 0.2),
    skillHitR2004: () =>
      flick(0.05, 2400)
        .add(fire(0.9).gain(swell(0.08, 0.15, 0.67)), 0.04)
        .add(swish(0.5, 1000), 0.03, 0.5),
    skillHitR2006: () =>
      water(0.7, 150).lowpass(1300).gain(decay(0.8)).add(thud(62, 0.25), 0.1, 0.8).add(thud(56, 0.25), 0.55, 0.6),
    skillHitR2008: () =>
      chord([1108.7, 1174.7, 2217, 2793], (note) => tone(0.9, note))
        .gain(decay(1))
        .to(0.5)
        .add(shatter(0.5), 0, 0.4)
        .through(echo("hall", 0.3)),
  },
};

const dog = () => {
  const breaths = rhythm(hurry(4, 0.19, 1), (index) =>
    voice({
      seconds: 0.2,
      pitch: slide([0, 85], [0.2, 62]),
      vowel: index % 2 ? "uh" : "a",
      cords: path([0, 0], [0.05, 0.35], [0.2, 0]),
      air: swell(0.07, 0, 0.13),
      size: 0.78,
      rough: 0.35,
    }),
  );
  for (const at of [0, 0.19, 0.38, 0.57]) breaths.add(breath("out", 0.19, 1.25), at, 0.35);
  return breaths.add(strike("iron", 980, 0.2, 0.6), 0.2, 0.2).add(strike("iron", 1250, 0.2, 0.5), 0.55, 0.2);
};

/** A choir boy whose note slips. */
const choirBoy = () =>
  voice({
    seconds: 0.95,
    pitch: slide([0, 523], [0.45, 523], [0.95, 478]),
    vowel: ["u", "a"],
    cords: swell(0.2, 0.4, 0.35),
    air: 0.08,
    size: 1.36,
    rough: 0.02,
  });

const rattle = (make: Make, amount: number, gap: number) =>
  rhythm(
    hurry(amount, gap, 1).map((time) => time * dice.about(0.15)),
    () => make().gain(dice.between(0.6, 1)),
  );

/** What each creature is known by. */
const creatures: Record<string, Make> = {
  R3001: dog,
  R3002: choirBoy,
  R3003: () => rattle(() => strike("bar", 520, 0.5, 1.1).add(strike("plank", 940, 0.5, 0.7), 0, 0.5).add(strike("stone", 700, 0.5), 0, 0.5), 3, 0.26),
  R3004: () => rattle(() => strike("iron", dice.between(1500, 2300), 0.15, 0.15).add(flick(0.05), 0.01, 0.6), 6, 0.11),
  R3005: () => rattle(() => strike("plank", dice.between(620, 1100), 0.3, 0.5), 7, 0.1),
  R3008: () =>
    creak(0.7, slide([0, 55], [0.35, 120], [0.7, 60]), 900, "iron")
      .gain(0.6)
      .add(
        noise(0.9)
          .bandpass(600, 0.5)
          .gain(swell(0.5, 0, 0.4))
          .to(0.5),
      ),
};

/** Three times, each time nearer: louder, brighter, with less echo. */
function approach(sign: Make): Sound {
  return rhythm([0, 0.85, 1.7], (time) => {
    const nearness = (time + 1) / 3;
    return sign()
      .lowpass(900 * 10 ** nearness)
      .through(echo("corridor", 1.1 - nearness))
      .gain(nearness ** 1.5);
  });
}

const creatureSounds: Family = {
  loudness: -21,
  sounds: {
    ...family("attackHit", creatures, () => () => thud(dice.between(85, 120), 0.16).add(rub(0.12, 900, 30), 0, 0.9).boost(950, 0.8, 1.5)),
    ...family("attack", creatures, (sign) => () => sign().to(0.8).add(swish(0.36, 1100), 0.45)),
    ...family(
      "voiceLaugh",
      creatures,
      (sign) => () => sign().speed(1.12).add(sign().speed(1.2), 0.6, 0.8).through(echo("corridor", 0.25)),
    ),
    ...family("appear", creatures, (sign) => () => approach(sign)),
    attackPuppet: () => rattle(creatures.R3005, 1, 0).speed(1.5).add(swish(0.34, 950), STRIKE - 0.2),
    attackHitPuppet: () => strike("bar", 340, 0.7).add(strike("plank", 760, 0.4), 0, 0.7).add(thud(110, 0.12), 0, 0.7),
    voiceLaughPuppet: () =>
      rhythm(hurry(8, 0.115, 1), (clap) => strike("plank", clap % 2 ? 640 : 820, 0.35, 0.6).gain(1 - clap * 0.07)).through(
        echo("corridor", 0.3),
      ),
  },
};

const hurt: Family = {
  loudness: -20,
  sounds: {
    hitRobot: () => strike("iron", 230, 1.1, 0.5).add(strike("iron", 820, 0.4, 0.5), 0, 0.6).add(thud(130, 0.1), 0, 0.5).add(rubble(0.2, 20), 0.06, 0.08),
    hitMonster: () =>
      thud(58, 0.28)
        .add(rub(0.14, 700, 30), 0, 0.3)
        .add(roar(dice.between(0.5, 0.7), 0.72), 0.04, 0.7)
        .add(breath("out", 0.6, 1.35), 0.04, 0.9),
    hitPuppet: () =>
      thud(110, 0.1)
        .gain(0.6)
        .add(rattle(() => strike("plank", dice.between(420, 900), 0.4, 0.8), 6, 0.05)),
  },
};

export const catchers: readonly Family[] = [catcherBlows, catcherSwings, catcherVoices, catcherSkills, creatureSounds, hurt];
