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
  /** From the arm that goes back to the swing; the blow lands after `STRIKE`. */
  attack: Make;
  hit: Make;
  laugh: Make;
  /** How fast the beast's voice is played with which it enters: the slower, the bigger. */
  size: number;
}

/** Seconds from the start of an attack until it hits. Before it one hears who strikes, and may still run. */
const STRIKE = 0.6;

/** When a weapon is nearest: just before it hits. */
const NEAREST = STRIKE - 0.03;

/** Swings that pass at these times, each nearer than the one before. */
function swings(speed: number, ...times: number[]): Sound {
  const result = Sound.silence(0);
  for (const [index, time] of times.entries()) {
    const past = swing(speed);
    result.add(past, Math.max(0, time - past.seconds / 2), ((index + 1) / times.length) ** 1.5);
  }
  return result;
}

/** A weapon is raised, then swung. */
const blow = (speed: number, raised: Sound) => raised.to(0.15).add(swings(speed, NEAREST));

const punch = (speed = 1) => recording("punch", speed).add(recording("fist", speed), 0, 0.8).until(0.4, 0.15).to(1);
/** What is hit gives way a little. */
const heavyPunch = () => recording("fist", 0.8).add(recording("slab", 0.8), 0, 0.6).to(1);

const links = () => recording("chain").cut(0.8, 1.3, 0.03);

/** The sea still runs in his throat, and has the last word. */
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
    attack: () => swings(0.8, NEAREST - 0.3, NEAREST),
    hit: () => knock(1.2).add(recording("fist", 1.1), 0.02, 0.8),
    laugh: () => chuckle({ syllable: "haHigh", syllables: 9, speed: [1.25, 1], every: 0.14, air: 0.2 }),
    size: 0.85,
  },
  // The gambler: cards, and a laugh through the nose
  R2004: {
    // One card flies ahead of the others: three in a row would scratch.
    attack: () => recording("cards").until(0.3, 0.1).to(0.12).add(swings(0.85, NEAREST - 0.27, NEAREST)),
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

/** The last echo ends with the laugh: a long tail makes it music. */
const inHall = (laugh: Sound) => laugh.through(echo("hall", 0.1)).until(laugh.seconds + 0.3, 0.3);

/** The weapon, a drum, a beast's voice and the catcher's own laugh, slowed: no two appear alike. */
const appear =
  ({ attack, laugh: voiced, size }: Catcher): Make =>
  () =>
    attack()
      .gain(0.8)
      .add(drum(52, 0.9), STRIKE, 0.5)
      .add(roar(size), STRIKE + 0.1)
      .add(voiced().speed(0.8), STRIKE + 1, 0.6)
      .through(echo("hall", 0.08))
      .until(3.7, 0.6);

/** One sound for each member of a cast. */
function family<Member>(
  kind: string,
  members: Record<string, Member>,
  make: (member: Member) => Family["sounds"][string],
): Family["sounds"] {
  return Object.fromEntries(Object.entries(members).map(([name, member]) => [`${kind}${name}`, make(member)]));
}

/** How fast a catcher laughs in each take: nobody laughs twice alike. */
const MOODS = [1, 0.92, 1.09] as const;

const catcherBlows: Family = { loudness: -19, sounds: family("attackHit", cast, ({ hit }) => hit) };
const catcherSwings: Family = { loudness: -20, sounds: family("attack", cast, ({ attack }) => attack) };
const catcherVoices: Family = {
  loudness: -18,
  sounds: {
    ...family("voiceLaugh", cast, ({ laugh: voiced }) => (take) => inHall(voiced().speed(MOODS[take]))),
    ...family("appear", cast, appear),
  },
};

/** Two broad cuts, 0.3 s apart, the second from the other side. */
const sweeps = () => swings(0.6, 0.45).add(swings(0.7, 0.75));

const pulses = () =>
  rhythm([0, 0.5, 1], (pulse) =>
    heartbeat()
      .add(drum(52, 0.7), 0, 0.3)
      .gain(1 - pulse * 0.25),
  ).through(echo("hall", 0.05));

/** It gathers in the throat for a second, then it rains. */
const blood = () =>
  recording("bubbles", 0.7)
    .gain(0.6)
    .add(swing(0.8), 0.6, 0.5)
    .add(recording("splash", 0.8).until(1.5, 0.8), 0.75)
    .add(thud(85, 0.2), 1.05, 0.4);

/** The club is whirled, then leaves the hand and flies off. */
const thrown = () =>
  swings(0.8, 0.2, 0.4, 0.6).add(
    rhythm(hurry(5, 0.2, 1), () => swing(0.8))
      .lowpass(slide([0, 9000], [1.5, 700]))
      .gain(decay(2.5)),
    0.45,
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

/** A choir boy whose note slips, and the wall that answers. */
function choirBoy(): Sound {
  const note = recording("choirBoy")
    .cut(0.02, 1.7, 0.2)
    .speed(slide([0, 1.15], [1.4, 1]));
  return note.gain(1).add(note.speed(1.02), 0.12, 0.5);
}

/** Wooden joints that fall into place. */
const clatter = (amount: number, gap: number, speed: number) =>
  rhythm(
    hurry(amount, gap, 1).map((time) => time * dice.about(0.15)),
    () => knock(speed * dice.about(0.1)).gain(dice.between(0.6, 1)),
  );

/** What each creature is known by. */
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

/** Three times, each time nearer: louder and brighter. */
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
    ...family("attack", creatures, (sign) => () => sign().to(0.8).add(swings(0.9, NEAREST), 0, 0.5)),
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
