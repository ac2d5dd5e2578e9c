import { random } from "../../engine/time/random.ts";

/** The first index whose threshold lies above a point drawn below the last one. */
function pick(thresholds: readonly number[]): number {
  const point = random.next() * thresholds.at(-1)!;
  return thresholds.findIndex((threshold) => threshold > point);
}

/** 0, 1/n, 2/n, … 1: picks from 1 to n, all alike. */
const evenThresholds = (n: number) => Array.from({ length: n + 1 }, (_, i) => i / n);

/** Random numbers and draws. */
export const chance = {
  /** Whole numbers with both ends included, each end half as likely as a number between them. */
  RandomNum(min: number, max: number): number {
    return min + Math.round(random.next() * (max - min));
  },

  /** With at most two decimals. @agreed */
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

  /** Takes an element out of the list. @agreed */
  rmSplice<T>(list: T[]): T | undefined {
    return list.splice(Math.floor(random.next() * list.length), 1)[0];
  },

  /** Any element but the excluded one, unless that is the only one. */
  randomInArray<T>(list: readonly T[], excluded?: T): T | undefined {
    const hole = list.length > 1 && excluded !== undefined ? list.indexOf(excluded) : -1;
    if (hole < 0) return list[Math.floor(random.next() * list.length)];
    const index = Math.floor(random.next() * (list.length - 1));
    return list[index < hole ? index : index + 1];
  },

  /** In place. */
  shuffle<T>(list: T[]): T[] {
    for (let left = list.length; left > 1; left--) {
      const from = Math.floor(random.next() * left);
      [list[from], list[left - 1]] = [list[left - 1], list[from]];
    }
    return list;
  },

  /** In place; quicker to write than fair. @agreed */
  randomSort<T>(list: T[]): T[] {
    return list.sort(() => random.next() - 0.5);
  },

  /**
   * Draws `count` indices, each as likely as its share between the cumulative thresholds.
   * Without thresholds: numbers from 1 to `n`.
   */
  weightedPicks(thresholds: readonly number[] | null | undefined, count: number, n = 0): number[] {
    const steps = thresholds?.length ? thresholds : evenThresholds(n);
    const draws = steps === thresholds ? count : Math.min(count, n);
    return Array.from({ length: draws }, () => pick(steps));
  },

  /** As `weightedPicks`, but never the same index twice; fewer when there aren't enough. */
  weightedPicksDistinct(thresholds: readonly number[] | null | undefined, count: number, n = 0): number[] {
    const steps = thresholds?.length ? thresholds : evenThresholds(n);
    const possible = steps.filter((threshold, i) => threshold > Math.max(0, ...steps.slice(0, i))).length;
    const picked = new Set<number>();
    while (picked.size < Math.min(count, possible)) picked.add(pick(steps));
    return [...picked];
  },
};
