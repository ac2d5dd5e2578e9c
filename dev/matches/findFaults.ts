import type { MatchReport } from "./MatchReport.ts";

/** Number of an error's lines that tell it from others. */
const STACK_LINES = 4;

/** Groups the faults of many matches: fault → seeds of its matches. */
export function findFaults(reports: readonly MatchReport[]): Map<string, number[]> {
  const faults = new Map<string, number[]>();
  const fingerprints = new Map<number, string>();
  const add = (fault: string, seed: number) => {
    const seeds = faults.get(fault) ?? [];
    if (!seeds.includes(seed)) faults.set(fault, [...seeds, seed]);
  };
  for (const { seed, hasEnded, errors, leftovers, fingerprint } of reports) {
    if (!hasEnded) add("the match didn't end", seed);
    for (const error of errors) add(error.split("\n").slice(0, STACK_LINES).join("\n"), seed);
    for (const leftover of leftovers) add(`left over: ${leftover.replace(/^\d+ /, "")}`, seed);
    if ((fingerprints.get(seed) ?? fingerprint) !== fingerprint) add("a seed gave two different matches", seed);
    fingerprints.set(seed, fingerprint);
  }
  return faults;
}
