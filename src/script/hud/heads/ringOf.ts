/** Picture of a health ring. `share`: remaining health from 0 to 1; `full`: picture for high health. */
export function ringOf(share: number, full: string): string {
  if (share >= 0.75) return full;
  return share >= 0.3 ? "gameiii/game_head_huang.png" : "gameiii/game_head_hong.png";
}
