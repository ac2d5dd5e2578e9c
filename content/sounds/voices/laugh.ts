import { path, slide } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { Sound } from "../kit/Sound.ts";
import { type Utterance, type Vowel, voice } from "./voice.ts";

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
}

/** Ha-ha-ha: each syllable starts with air, falls in pitch, and the next is a little weaker. */
export function laugh({ syllables, perSecond, pitch, vowel, size, rough = 0.05, air = 0.3 }: Laugh): Sound {
  const result = Sound.silence(syllables / perSecond + 0.2);
  for (let i = 0, time = 0; i < syllables; i++) {
    const part = i / Math.max(1, syllables - 1);
    const height = pitch[0] * (pitch[1] / pitch[0]) ** part * dice.about(0.05);
    const seconds = (i === syllables - 1 ? 1.5 : 0.92) / perSecond;
    const syllable: Utterance = {
      seconds,
      pitch: slide([0, height * 1.12], [seconds * 0.3, height * 1.04], [seconds, height * 0.8]),
      vowel: [vowel, "uh"],
      cords: path([0, 0], [seconds * 0.18, 0.2], [seconds * 0.32, 1], [seconds * 0.6, 0.6], [seconds * 0.85, 0]),
      air: path([0, 0], [seconds * 0.12, air], [seconds * 0.4, air * 0.3], [seconds, 0]),
      size,
      rough,
      effort: 0.5,
    };
    result.add(voice(syllable), time, (1 - 0.45 * part) * dice.about(0.12));
    time += dice.about(0.06) / perSecond;
  }
  return result.to(1);
}
