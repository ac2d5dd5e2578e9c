import { path, slide } from "../kit/curves.ts";
import type { Sound } from "../kit/Sound.ts";
import { voice } from "./voice.ts";

/** A beast that opens its jaws; `size` below 1 is bigger than a man. */
export function roar(seconds: number, size = 0.75): Sound {
  const open = path([0, 0], [seconds * 0.12, 1], [seconds * 0.6, 0.8], [seconds, 0]);
  const low = {
    seconds,
    vowel: ["o", "a", "uh"],
    cords: open,
    air: (time: number) => 0.45 * open(time),
    size,
    effort: 0.7,
  } as const;
  const throat = voice({ ...low, pitch: slide([0, 70], [seconds * 0.25, 118], [seconds, 58]), rough: 0.5 });
  const chest = voice({ ...low, pitch: slide([0, 45], [seconds * 0.25, 62], [seconds, 38]), rough: 0.3, size: size * 0.85 });
  return throat.add(chest, 0, 0.8).drive(2.2).to(1);
}
