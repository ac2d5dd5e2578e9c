import { dice } from "./dice.ts";
import { type MaterialName, body } from "./materials.ts";
import { ring } from "./ring.ts";
import { Sound } from "./Sound.ts";

/** The push of one thing against another. Hard things touch for a fifth of a millisecond, soft ones for several. */
export function push(milliseconds: number): Sound {
  const seconds = Math.max(0.00005, milliseconds / 1000);
  const wave = Sound.of(seconds, (time) => Math.sin((Math.PI * time) / seconds));
  return wave.gain(1 / Math.max(1, wave.samples.reduce((sum, sample) => sum + sample, 0)));
}

/** One blow on a body, at full level. */
export function strike(material: MaterialName, lowest: number, touch = 0.3, length = 1): Sound {
  return ring(push(touch * dice.about(0.2)), body(material, lowest, length)).to(1);
}
