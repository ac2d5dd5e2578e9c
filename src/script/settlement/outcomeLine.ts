import type { MatchResult } from "../../modes/result/MatchResult.ts";

/** Text that explains the outcome. A hunter wins if a hider stays behind, a hider by escaping. */
export function outcomeLine({ isBossMode, isWin, playerArray }: MatchResult): string {
  const escaped = playerArray.filter(({ isClear }) => isClear).length;
  if (isBossMode && !isWin) return "一个人也没能留下";
  if (isBossMode)
    return escaped ? `古堡留下了${playerArray.length - escaped}人，逃走${escaped}人` : "所有人都留在了古堡";
  const [player, ...friends] = playerArray;
  const running = friends.filter(({ isUp }) => isUp).length;
  if (player?.isClear)
    return `${escaped > 1 ? `你们${escaped}人` : "只有你"}逃出了古堡${running ? `，${running}人还在里面` : ""}`;
  // A player who is out can leave before the match is over.
  if (player?.isDead && running) return `你出局了，还有${running}人在古堡里逃命`;
  return escaped ? `你留在了古堡，${escaped}人逃了出去` : "没有人逃出古堡";
}
