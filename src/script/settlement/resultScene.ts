import type { MatchResult } from "../../modes/result/MatchResult.ts";

/** What lies behind the results: the castle's gate, open for hiders who got away, else barred. */
export const resultScene = ({ isWin, isBossMode }: Pick<MatchResult, "isWin" | "isBossMode">): string =>
  isWin === isBossMode ? "commercializeiii/settlement_barred.jpg" : "commercializeiii/settlement_bg.jpg";
