import type { Score } from "../../modes/result/scoreMatch.ts";

/** By what the best of the night is ahead of the player: without a number, since others go the other way. Empty if that one is the player. */
export function bestLine(player: Score, best: Score): string {
  if (best === player) return "";
  const leads = best.parts.map(({ deed, points }) => ({ deed, points: points - (player.parts.find((part) => part.deed === deed)?.points ?? 0) }));
  const { deed } = leads.reduce((most, lead) => (lead.points > most.points ? lead : most));
  return `MVP赢在“${deed}”`;
}
