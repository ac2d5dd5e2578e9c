import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";

/** Longest time until a failed save has been sent again, in ms. */
const LONGEST_SAVE = 180_000;

/** Waits until the server has stored a module of the save, such as "currencyInfo", after a time in ms since 1970. */
export async function untilStored(player: BrowserPlayer, module: string, after = 0): Promise<void> {
  const storedAt = `Number(localStorage.getItem('KTMZ_LOCALSTAGESIGN_${module}'))`;
  await player.until(`${storedAt} > ${after}`, LONGEST_SAVE);
}
