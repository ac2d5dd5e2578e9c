import type { MatchResult } from "../../modes/result/MatchResult.ts";

/** Background of the results: the gate is open if the player escaped, or if his prey did. */
export const resultScene = ({ isWin, isBossMode }: Pick<MatchResult, "isWin" | "isBossMode">): string =>
  isWin === isBossMode ? "commercializeiii/settlement_barred.jpg" : "commercializeiii/settlement_bg.jpg";
