import { dice } from "../kit/dice.ts";
import { type Curve, type Moving, RATE, Sound } from "../kit/Sound.ts";

/** First three formants of a man's voice in Hz. */
const vowels = {
  a: [730, 1090, 2440],
  e: [530, 1840, 2480],
  i: [270, 2290, 3010],
  o: [570, 840, 2410],
  u: [300, 870, 2240],
  /** Open, relaxed mouth: groans, breath */
  uh: [520, 1190, 2390],
  /** Closed lips */
  m: [250, 1050, 2150],
} as const;

export type Vowel = keyof typeof vowels;

export interface Utterance {
  seconds: number;
  /** Hz */
  pitch: Moving;
  /** One vowel, or several with even transitions. */
  vowel: Vowel | readonly Vowel[];
  /** Level of the vocal cords, 0 to 1. */
  cords: Moving;
  /** Level of the air, 0 to 1. */
  air: Moving;
  /** Factor for the formants: 1 man, 1.17 woman, 1.35 child, 0.75 giant. */
  size?: number;
  /** Irregularity of pitch and level: 0.01 calm, 0.2 hoarse, 0.5 a roar. */
  rough?: number;
  /** 0 spoken, 1 shouted. */
  effort?: number;
}

/** Upper formants, which all vowels share, in Hz. */
const UPPER_FORMANTS = [3400, 4400, 5500, 6600, 7800, 9000];
/** Bandwidths of all formants in Hz. */
const BANDWIDTHS = [90, 110, 170, 260, 320, 400, 500, 600, 700];
/** Samples between two updates of the formants. */
const UPDATE_INTERVAL = 32;

const at = (value: Moving, time: number) => (typeof value === "number" ? value : value(time));

/** Air flow through the vocal cords, which open slowly and shut suddenly. `shutting`: share of a period in which they shut. */
function flow(phase: number, shutting: number): number {
  if (phase < 0.45) return 0.5 - 0.5 * Math.cos((Math.PI * phase) / 0.45);
  return phase < 0.45 + shutting ? Math.cos((Math.PI * (phase - 0.45)) / (2 * shutting)) : 0;
}

/** Source of the voice: pulses of the vocal cords, and air. */
function source({ seconds, pitch, cords, air, rough = 0.01, effort = 0.2 }: Utterance): Sound {
  let shutting = 0.1;
  let rush = 0;
  let phase = 0;
  let before = 0;
  let strength = 1;
  let hurry = 1;
  let limp = false;
  return Sound.of(seconds, (time) => {
    const hertz = at(pitch, time);
    phase += (hertz * hurry) / RATE;
    if (phase >= 1) {
      phase -= 1;
      limp = !limp;
      hurry = dice.about(rough * 0.25);
      // The cords shut in about a millisecond at any pitch.
      shutting = Math.min(0.18 - 0.14 * effort, hertz * (0.0013 - 0.0009 * effort));
      // In rough voices every other pulse is weaker.
      strength = dice.about(Math.min(0.7, rough)) * (limp ? 1 - Math.min(0.6, rough) : 1);
    }
    const now = flow(phase, shutting) * strength;
    const pulse = ((now - before) * RATE) / (20 * hertz);
    before = now;
    // Raises the high frequencies of the air.
    const last = rush;
    rush = dice.between(-0.5, 0.5);
    return pulse * at(cords, time) + (rush - 0.75 * last) * at(air, time) * (0.4 + now * 0.6);
  });
}

function formants(vowel: Utterance["vowel"], part: number): number[] {
  const all = typeof vowel === "string" ? [vowel] : vowel;
  const place = part * (all.length - 1);
  const index = Math.min(all.length - 1, Math.floor(place));
  const from = vowels[all[index]];
  const to = vowels[all[Math.min(all.length - 1, index + 1)]];
  return [...from.map((low, i) => low + (to[i] - low) * (place - index)), ...UPPER_FORMANTS];
}

/** Applies the formants one after another. */
function throat(input: Sound, utterance: Utterance): Sound {
  const size = utterance.size ?? 1;
  const samples = input.samples.slice();
  for (let number = 0; number < BANDWIDTHS.length; number++) {
    let last = 0;
    let before = 0;
    let turn = 0;
    const keep = Math.exp((-Math.PI * BANDWIDTHS[number] * size) / RATE);
    for (let i = 0; i < samples.length; i++) {
      if (i % UPDATE_INTERVAL === 0) {
        const hertz = formants(utterance.vowel, i / samples.length)[number] * size;
        turn = 2 * keep * Math.cos((2 * Math.PI * hertz) / RATE);
      }
      const now = (1 - turn + keep * keep) * samples[i] + turn * last - keep * keep * before;
      before = last;
      last = now;
      samples[i] = now;
    }
  }
  return new Sound(samples);
}

/** Synthetic voice without words. */
export function voice(utterance: Utterance): Sound {
  const sound = throat(source(utterance), utterance).highpass(60);
  // A mouth radiates high frequencies better.
  return sound.add(sound.highpass(1900, 0.5), 0, 1.4).to(1);
}

/** One breath, in or out. */
export function breath(direction: "in" | "out", seconds: number, size = 1): Sound {
  const inward = direction === "in";
  const peak = seconds * (inward ? 0.6 : 0.25);
  const air: Curve = (time) => (time < peak ? (time / peak) ** 1.5 : ((seconds - time) / (seconds - peak)) ** 1.6);
  const sound = voice({
    seconds,
    pitch: 100,
    vowel: inward ? ["uh", "e"] : ["a", "uh"],
    cords: 0,
    air,
    size: size * (inward ? 1.12 : 1),
  });
  return inward ? sound.boost(3200, 0.8, 1.5).to(1) : sound.to(1);
}
