import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";

/** ms until a save that failed has surely been sent again */
const LONGEST_SAVE = 180_000;

/**
 * Waits until the server has stored a module of the save, such as "currencyInfo", after a time in ms since 1970. Another device
 * asks for it only once, as it starts.
 */
export async function untilStored(player: BrowserPlayer, module: string, after = 0): Promise<void> {
  const storedAt = `Number(localStorage.getItem('KTMZ_LOCALSTAGESIGN_${module}'))`;
  await player.until(`${storedAt} > ${after}`, LONGEST_SAVE);
}
