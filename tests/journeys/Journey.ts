import type { BrowserPlayer, PlayerOptions } from "../../scripts/BrowserPlayer.ts";

/** Opens the game anew for another player, or for the same one on another device. */
export type Open = (options?: Partial<PlayerOptions>) => Promise<BrowserPlayer>;

/** Fails by throwing. Whom it has opened must not have met an error. */
export type Journey = (open: Open) => Promise<void>;
