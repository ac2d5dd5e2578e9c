import type { MatchReport } from "./MatchReport.ts";

/** Lines of an error's stack that tell where it happened. */
const STACK = 4;

/** Seeds of the matches in which each kind of fault came up. */
export function findFaults(reports: readonly MatchReport[]): Map<string, number[]> {
  const faults = new Map<string, number[]>();
  const endings = new Map<number, string>();
  const add = (fault: string, seed: number) => {
    const seeds = faults.get(fault) ?? [];
    if (!seeds.includes(seed)) faults.set(fault, [...seeds, seed]);
  };
  for (const { seed, hasEnded, errors, leftovers, fingerprint } of reports) {
    if (!hasEnded) add("the match didn't end", seed);
    for (const error of errors) add(error.split("\n").slice(0, STACK).join("\n"), seed);
    for (const leftover of leftovers) add(`left over: ${leftover.replace(/^\d+ /, "")}`, seed);
    if ((endings.get(seed) ?? fingerprint) !== fingerprint) add("the same seed played another match", seed);
    endings.set(seed, fingerprint);
  }
  return faults;
}
