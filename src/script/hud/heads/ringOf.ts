/** The picture of a ring of health, by the share that is left. `full` is the healthy one. */
export function ringOf(share: number, full: string): string {
  if (share >= 0.75) return full;
  return share >= 0.3 ? "gameiii/game_head_huang.png" : "gameiii/game_head_hong.png";
}
