import { Sound } from "./Sound.ts";

/** Sounds at the given times, in seconds. */
export function rhythm(times: readonly number[], make: (index: number) => Sound): Sound {
  const result = Sound.silence(0);
  for (const [index, time] of times.entries()) result.add(make(index), time);
  return result;
}

/** A sound for each pitch (Hz), all at once or `gap` seconds apart. */
export function chord(pitches: readonly number[], make: (pitch: number) => Sound, gap = 0): Sound {
  return rhythm(
    pitches.map((_, index) => index * gap),
    (index) => make(pitches[index]),
  );
}

/** Times whose gaps are multiplied by a factor each time: below 1 they accelerate. */
export function hurry(amount: number, gap: number, factor: number): number[] {
  return Array.from({ length: amount }, (_, index) =>
    factor === 1 ? index * gap : (gap * (1 - factor ** index)) / (1 - factor),
  );
}
