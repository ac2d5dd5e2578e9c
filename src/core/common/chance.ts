import { random } from "../../engine/time/random.ts";

/** Index of a random entry, weighted by cumulative thresholds. */
function pick(thresholds: readonly number[]): number {
  const point = random.next() * thresholds.at(-1)!;
  return thresholds.findIndex((threshold) => threshold > point);
}

/** Thresholds for equally likely numbers from 1 to n. */
const evenThresholds = (n: number) => Array.from({ length: n + 1 }, (_, i) => i / n);

/** Random numbers and choices. */
export const chance = {
  /** Random integer. `min` and `max` are half as likely as the numbers between. */
  RandomNum(min: number, max: number): number {
    return min + Math.round(random.next() * (max - min));
  },

  /** Random number with up to two decimals. @agreed */
  RandomDecimalNum(min: number, max: number): number {
    const low = min * 100;
    return (low + Math.round(random.next() * (max * 100 - low))) / 100;
  },

  randomRange(min: number, max: number): number {
    return min + random.next() * (max - min);
  },

  IntRange(min: number, max: number): number {
    return Math.round(chance.randomRange(min, max));
  },

  /** Removes a random element from the list and returns it. @agreed */
  rmSplice<T>(list: T[]): T | undefined {
    return list.splice(Math.floor(random.next() * list.length), 1)[0];
  },

  /** Random element except the excluded one, if there are others. */
  randomInArray<T>(list: readonly T[], excluded?: T): T | undefined {
    const hole = list.length > 1 && excluded !== undefined ? list.indexOf(excluded) : -1;
    if (hole < 0) return list[Math.floor(random.next() * list.length)];
    const index = Math.floor(random.next() * (list.length - 1));
    return list[index < hole ? index : index + 1];
  },

  /** Shuffles in place. */
  shuffle<T>(list: T[]): T[] {
    for (let left = list.length; left > 1; left--) {
      const from = Math.floor(random.next() * left);
      [list[from], list[left - 1]] = [list[left - 1], list[from]];
    }
    return list;
  },

  /** Shuffles in place, with a bias. @agreed */
  randomSort<T>(list: T[]): T[] {
    return list.sort(() => random.next() - 0.5);
  },

  /** Random indices, weighted by cumulative thresholds; without thresholds numbers from 1 to `n`. */
  weightedPicks(thresholds: readonly number[] | null | undefined, count: number, n = 0): number[] {
    const steps = thresholds?.length ? thresholds : evenThresholds(n);
    const draws = steps === thresholds ? count : Math.min(count, n);
    return Array.from({ length: draws }, () => pick(steps));
  },

  /** As `weightedPicks`, but without duplicates. Returns fewer if there aren't enough. */
  weightedPicksDistinct(thresholds: readonly number[] | null | undefined, count: number, n = 0): number[] {
    const steps = thresholds?.length ? thresholds : evenThresholds(n);
    const possible = steps.filter((threshold, i) => threshold > Math.max(0, ...steps.slice(0, i))).length;
    const picked = new Set<number>();
    while (picked.size < Math.min(count, possible)) picked.add(pick(steps));
    return [...picked];
  },
};
