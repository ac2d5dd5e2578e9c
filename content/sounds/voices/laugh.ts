import { path, slide } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { Sound } from "../kit/Sound.ts";
import { type Utterance, type Vowel, breath, voice } from "./voice.ts";

export interface Laugh {
  syllables: number;
  perSecond: number;
  /** Hz of the first and the last syllable */
  pitch: readonly [first: number, last: number];
  vowel: Vowel;
  size: number;
  rough?: number;
  /** Air between the syllables, 0 to 1 */
  air?: number;
  /** Another sound with each syllable. */
  with?: () => Sound;
}

/** Moment of the breath as a share of the laugh. */
const BREATH_MOMENT = 0.55;

/** Synthetic laugh of irregular syllables, with a breath in the middle after which the pitch starts higher again. */
export function laugh({ syllables, perSecond, pitch, vowel, size, rough = 0.05, air = 0.3, with: beside }: Laugh): Sound {
  const result = Sound.silence(0);
  const pause = syllables > 3 ? Math.round(syllables * BREATH_MOMENT) : -1;
  for (let i = 0, time = 0; i < syllables; i++) {
    if (i === pause) {
      const inward = 0.9 / perSecond + 0.12;
      result.add(breath("in", inward, size), time, 0.28);
      time += inward * 0.9;
    }
    const part = i / Math.max(1, syllables - 1);
    const fresh = i >= pause && pause > 0 ? 1.14 : 1;
    const height = pitch[0] * (pitch[1] / pitch[0]) ** part * fresh * dice.about(0.09);
    const last = i === syllables - 1;
    const haste = last ? 1.7 : dice.between(0.6, 1.5);
    const seconds = (0.92 * haste) / perSecond;
    const syllable: Utterance = {
      seconds,
      pitch: slide([0, height * dice.between(0.96, 1.2)], [seconds * 0.3, height * 1.04], [seconds, height * (last ? 0.62 : 0.8)]),
      vowel: [vowel, "uh"],
      cords: path([0, 0], [seconds * 0.18, 0.2], [seconds * 0.32, 1], [seconds * 0.6, 0.6], [seconds * 0.85, 0]),
      air: path([0, 0], [seconds * 0.12, air], [seconds * 0.4, air * 0.3], [seconds, last ? air * 0.5 : 0]),
      size,
      rough: rough * dice.between(0.7, 1.5),
      effort: 0.5,
    };
    const strength = (1 - 0.4 * part) * dice.between(0.6, 1.1);
    result.add(voice(syllable), time, strength);
    if (beside) result.add(beside(), time + 0.02, 0.4 * strength);
    time += seconds * dice.between(0.85, 1.5);
  }
  return result.to(1);
}
