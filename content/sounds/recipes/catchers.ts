import type { Family } from "../Family.ts";
import { bell, sparkle } from "../foley/chimes.ts";
import { hinge } from "../foley/doors.ts";
import { fire, hiss, sparks, swing } from "../foley/elements.ts";
import { shoe } from "../foley/feet.ts";
import { flick } from "../foley/friction.ts";
import { heartbeat } from "../foley/heart.ts";
import { drum, knock, thud } from "../foley/impacts.ts";
import { decay, path, slide, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { recording } from "../kit/recording.ts";
import { echo } from "../kit/rooms.ts";
import { Sound } from "../kit/Sound.ts";
import { chord, hurry, rhythm } from "../kit/together.ts";
import { saw, tone } from "../kit/tone.ts";
import { chuckle } from "../voices/chuckle.ts";
import { dogPanting } from "../voices/pant.ts";
import { roar } from "../voices/roar.ts";

type Make = () => Sound;
interface Catcher {
  /** Sound of an attack, which hits after `HIT_TIME`. */
  attack: Make;
  hit: Make;
  laugh: Make;
  /** Speed of the roar with which it appears. A lower one makes it bigger. */
  size: number;
}

/** Seconds from the start of an attack until it hits. */
const HIT_TIME = 0.6;

/** Loudest moment of a swing in seconds. */
const SWING_TIME = HIT_TIME - 0.03;

/** Swings whose loudest moments are at these times. They get louder. */
function swings(speed: number, ...times: number[]): Sound {
  const result = Sound.silence(0);
  for (const [index, time] of times.entries()) {
    const past = swing(speed);
    result.add(past, Math.max(0, time - past.seconds / 2), ((index + 1) / times.length) ** 1.5);
  }
  return result;
}

/** A weapon is raised, then swung. */
const blow = (speed: number, raised: Sound) => raised.to(0.15).add(swings(speed, SWING_TIME));

const punch = (speed = 1) => recording("punch", speed).add(recording("fist", speed), 0, 0.8).until(0.4, 0.15).to(1);
/** A punch with a sound of stone. */
const heavyPunch = () => recording("fist", 0.8).add(recording("slab", 0.8), 0, 0.6).to(1);

const links = () => recording("chain").cut(0.8, 1.3, 0.03);

/** Laugh of the drowned lamp keeper, with water in his throat. */
function drowned(): Sound {
  const laughter = chuckle({ syllable: "haLow", syllables: 6, speed: [0.5, 0.4], every: 0.215, air: 0.1 });
  return laughter
    .gain((time) => 0.8 + 0.2 * Math.sin(time * 2 * Math.PI * 17))
    .lowpass(4000)
    .add(recording("bubbles", 0.7).until(0.8, 0.3), laughter.seconds - 0.25, 0.12);
}

const cast: Record<string, Catcher> = {
  // The executioner: cleaver, chopping block, a laugh that rolls in the throat
  R2001: {
    attack: () => blow(0.65, recording("lock").cut(0.38, 0.6, 0.02)),
    hit: () => heavyPunch().add(recording("woodHit1", 0.8), 0.01, 0.7).add(recording("rock1", 1.2), 0.012, 0.5),
    laugh: () => chuckle({ syllable: "haLow", syllables: 6, speed: [0.52, 0.42], every: 0.215, air: 0.1 }),
    size: 0.65,
  },
  // The nun: prayer beads, a bell, a hum like the end of a prayer
  R2002: {
    attack: () => blow(0.7, recording("chips", 1.3).lowpass(2500)),
    hit: () => punch(0.8).add(bell(466.2, 2.4), 0.01, 0.2),
    laugh: () => recording("womanHum"),
    size: 0.75,
  },
  // The clown: clubs and a splintering giggle
  R2003: {
    attack: () => swings(0.8, SWING_TIME - 0.3, SWING_TIME),
    hit: () => knock(1.2).add(recording("fist", 1.1), 0.02, 0.8),
    laugh: () => chuckle({ syllable: "haHigh", syllables: 9, speed: [1.25, 1], every: 0.14, air: 0.2 }),
    size: 0.85,
  },
  // The gambler: cards, and a laugh through the nose
  R2004: {
    // Two swings for three cards, since three in a row sound like scratching.
    attack: () => recording("cards").until(0.3, 0.1).to(0.12).add(swings(0.85, SWING_TIME - 0.27, SWING_TIME)),
    hit: () => recording("fist", 1.1).add(recording("cloth", 1.4), 0, 0.4).add(flick(0.05, 3000), 0, 0.2),
    laugh: () =>
      chuckle({ syllable: "haNose", syllables: 5, speed: [0.95, 0.83], every: 0.18, air: 0.1 })
        .highpass(250)
        .lowpass(3600),
    size: 0.7,
  },
  // The puppet: thread, wooden hands, a child's giggle in a wooden chest
  R2005: {
    attack: () => blow(1.1, recording("cloth", 1.5)),
    hit: () => recording("woodHit1", 1.1).add(recording("fist", 1.2), 0, 0.9),
    laugh: () =>
      chuckle({
        syllable: "haChild",
        syllables: 7,
        speed: [1.72, 1.45],
        every: 0.175,
        air: 0.2,
        with: () => knock(1.6),
      }),
    size: 0.9,
  },
  // The drowned lamp keeper
  R2008: {
    attack: () => blow(0.7, links()),
    hit: () => heavyPunch().add(recording("bucket", 0.8), 0, 0.8).add(sparks(0.35, 30), 0.04, 0.2),
    laugh: drowned,
    size: 0.55,
  },
};

/** Adds a short reverb. */
const inHall = (laugh: Sound) => laugh.through(echo("hall", 0.1)).until(laugh.seconds + 0.3, 0.3);

/** Appearance of a catcher: its weapon, a drum, a roar, and its slowed laugh. */
const appear =
  ({ attack, laugh: voiced, size }: Catcher): Make =>
  () =>
    attack()
      .gain(0.8)
      .add(drum(52, 0.9), HIT_TIME, 0.5)
      .add(roar(size), HIT_TIME + 0.1)
      .add(voiced().speed(0.8), HIT_TIME + 1, 0.6)
      .through(echo("hall", 0.08))
      .until(3.7, 0.6);

/** Makes a sound for each character: `kind` + its name → recipe. */
function family<Member>(
  kind: string,
  members: Record<string, Member>,
  make: (member: Member) => Family["sounds"][string],
): Family["sounds"] {
  return Object.fromEntries(Object.entries(members).map(([name, member]) => [`${kind}${name}`, make(member)]));
}

/** Speed of a catcher's laugh in each take. */
const LAUGH_SPEEDS = [1, 0.92, 1.09] as const;

const catcherBlows: Family = { loudness: -19, sounds: family("attackHit", cast, ({ hit }) => hit) };
const catcherSwings: Family = { loudness: -20, sounds: family("attack", cast, ({ attack }) => attack) };
const catcherVoices: Family = {
  loudness: -18,
  sounds: {
    ...family("voiceLaugh", cast, ({ laugh: voiced }) => (take) => inHall(voiced().speed(LAUGH_SPEEDS[take]))),
    ...family("appear", cast, appear),
  },
};

/** Two broad swings, 0.3 s apart. */
const sweeps = () => swings(0.6, 0.45).add(swings(0.7, 0.75));

const pulses = () =>
  rhythm([0, 0.5, 1], (pulse) =>
    heartbeat()
      .add(drum(52, 0.7), 0, 0.3)
      .gain(1 - pulse * 0.25),
  ).through(echo("hall", 0.05));

/** Blood gurgles for a second, then it rains. */
const blood = () =>
  recording("bubbles", 0.7)
    .gain(0.6)
    .add(swing(0.8), 0.6, 0.5)
    .add(recording("splash", 0.8).until(1.5, 0.8), 0.75)
    .add(thud(85, 0.2), 1.05, 0.4);

/** A whirled club that is thrown after 0.6 s. */
const thrown = () =>
  swings(0.8, 0.2, 0.4, 0.6).add(
    rhythm(hurry(5, 0.2, 1), () => swing(0.8))
      .lowpass(slide([0, 9000], [1.5, 700]))
      .gain(decay(2.5)),
    0.45,
  );

/** A rising tone, then a foghorn. */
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

/** Cards are shuffled twice, then one is pressed into the floor. */
const trap = () =>
  recording("cards")
    .gain(0.6)
    .add(recording("cards", 1.1), 0.5, 0.8)
    .add(recording("fist", 0.8), 1.21, 0.8)
    .add(flick(0.05, 2000), 1.2, 0.5);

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
        .gain(0.5)
        .add(fire(1.2).gain(swell(0.08, 0.4, 0.7)), 0.04),
    skillHitR2006: () => recording("splash").until(0.9, 0.3).add(thud(62, 0.25), 0.1, 0.5).add(thud(56, 0.25), 0.55, 0.4),
    skillHitR2008: () =>
      chord([1108.7, 1174.7, 2217, 2793], (note) => tone(0.9, note))
        .gain(decay(1))
        .to(0.5)
        .add(recording("glassBreak", 1.1), 0, 0.4)
        .through(echo("hall", 0.1)),
  },
};

const growl = () => recording("manScream", 0.6).until(0.8, 0.3);

/** A choir boy whose note goes flat, with an echo. */
function choirBoy(): Sound {
  const note = recording("choirBoy")
    .cut(0.02, 1.7, 0.2)
    .speed(slide([0, 1.15], [1.4, 1]));
  return note.gain(1).add(note.speed(1.02), 0.12, 0.5);
}

/** Rattling wooden joints. */
const clatter = (amount: number, gap: number, speed: number) =>
  rhythm(
    hurry(amount, gap, 1).map((time) => time * dice.about(0.15)),
    () => knock(speed * dice.about(0.1)).gain(dice.between(0.6, 1)),
  );

/** Typical sound of each creature. */
const creatures: Record<string, Make> = {
  // The skinner's apprentice pants like a dog, and his hooks touch.
  R3001: () => dogPanting(2).add(growl(), 0.3, 0.8).add(recording("glassHit", 0.7), 0.2, 0.05),
  R3002: choirBoy,
  // On stilts, over stone
  R3003: () => rhythm([0, 0.27, 0.53], (step) => knock(0.9 + 0.05 * step).add(shoe(step, 0.8), 0, 0.4)),
  // Armour of thin plates and paper
  R3004: () => links().add(recording("cards"), 0, 0.6).add(recording("lock", 1.2).cut(0.3, 0.8), 0.2, 0.6),
  R3005: () => clatter(5, 0.13, 1.25),
  // An iron lantern swings, and the tide comes in.
  R3008: () => hinge().add(recording("splash", 0.8).until(1.3, 0.5), 0.1, 0.25),
};

/** Three repetitions, each louder and brighter than the last. */
function approach(sign: Make): Sound {
  return rhythm([0, 0.85, 1.7], (time) => {
    const nearness = (time + 1) / 3;
    return sign()
      .lowpass(900 * 10 ** nearness)
      .gain(nearness ** 1.5);
  }).through(echo("corridor", 0.05));
}

const creatureSounds: Family = {
  loudness: -21,
  sounds: {
    ...family("attackHit", creatures, () => () => punch(dice.between(0.85, 1.1))),
    ...family("attack", creatures, (sign) => () => sign().to(0.8).add(swings(0.9, SWING_TIME), 0, 0.5)),
    ...family("voiceLaugh", creatures, (sign) => () => sign().add(sign(), 0.65, 0.8)),
    ...family("appear", creatures, (sign) => () => approach(sign)),
    attackPuppet: () => blow(0.7, knock(1.5)),
    attackHitPuppet: () => knock().add(recording("fist"), 0.02, 0.6),
    voiceLaughPuppet: () => clatter(8, 0.13, 1.3),
  },
};

const pains = [() => recording("monsterPain", 0.65), () => roar(0.85)];

const hurt: Family = {
  loudness: -20,
  sounds: {
    hitRobot: () => recording("cowbell", 0.45).add(recording("bucket", 0.8), 0, 0.9),
    hitMonster: (take) => pains[take]().add(thud(72, 0.22), 0, 0.5),
    hitPuppet: (take) => rhythm([0, 0.13, 0.27], (joint) => knock(1 + 0.1 * joint + 0.15 * take).gain(1 - 0.25 * joint)),
  },
};

export const catchers: readonly Family[] = [catcherBlows, catcherSwings, catcherVoices, catcherSkills, creatureSounds, hurt];
