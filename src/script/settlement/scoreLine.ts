import type { ScorePart } from "../../modes/result/scoreMatch.ts";

/** What the player's points are for, and what would have brought some. */
export const scoreLine = (parts: readonly ScorePart[]): string =>
  `我的得分：${parts.map(({ deed, points }) => `${deed}${points}`).join(" + ")}`;
