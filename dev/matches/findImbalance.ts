import type { StandInName } from "../standIns/standIns.ts";
import type { MatchReport } from "./MatchReport.ts";

/** Number of matches of a stand-in from which on its figures count. */
const MIN_MATCHES = 50;

interface Limits {
  /** Smallest and largest share of victories, in percent. */
  won: [number, number];
  /** Smallest and largest median length of a match, in minutes. */
  minutes: [number, number];
}

/** Limits of the balance for each stand-in. They are much wider than the aims in `docs/balance.md`. */
const LIMITS: Partial<Record<StandInName, Limits>> = {
  hider: { won: [40, 95], minutes: [2, 10] },
  "hider-beginner": { won: [15, 75], minutes: [2, 10] },
  catcher: { won: [50, 100], minutes: [3, 12] },
  "catcher-beginner": { won: [15, 85], minutes: [3, 12] },
  "hider-idle": { won: [0, 20], minutes: [2, 12] },
};

/** Figures of many matches that are far from the aims, as sentences. */
export function findImbalance(reports: readonly MatchReport[]): string[] {
  return Object.entries(LIMITS).flatMap(([player, limits]) => {
    const matches = reports.filter((report) => report.player === player);
    if (matches.length < MIN_MATCHES) return [];
    const won = (matches.filter(({ hasWon }) => hasWon).length / matches.length) * 100;
    const lengths = matches.map(({ seconds }) => seconds / 60).toSorted((a, b) => a - b);
    const figures = { won, minutes: lengths[Math.floor(lengths.length / 2)] };
    return (["won", "minutes"] as const).flatMap((name) => {
      const [min, max] = limits[name];
      const value = figures[name];
      const unit = name === "won" ? "% victories" : "minutes (median)";
      return value < min || value > max ? `${player}: ${value.toFixed(1)} ${unit}, limits ${min} and ${max}` : [];
    });
  });
}
