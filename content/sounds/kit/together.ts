import { Sound } from "./Sound.ts";

/** One sound after the other, each at its time (seconds). */
export function rhythm(times: readonly number[], make: (index: number) => Sound): Sound {
  const result = Sound.silence(0);
  for (const [index, time] of times.entries()) result.add(make(index), time);
  return result;
}

/** One sound for each pitch (Hz), all at once or `gap` seconds apart. */
export function chord(pitches: readonly number[], make: (pitch: number) => Sound, gap = 0): Sound {
  return rhythm(
    pitches.map((_, index) => index * gap),
    (index) => make(pitches[index]),
  );
}

/** Times that come faster (a factor below 1) or slower and slower. */
export function hurry(amount: number, gap: number, factor: number): number[] {
  return Array.from({ length: amount }, (_, index) =>
    factor === 1 ? index * gap : (gap * (1 - factor ** index)) / (1 - factor),
  );
}
