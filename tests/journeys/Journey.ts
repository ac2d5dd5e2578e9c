import type { BrowserPlayer, PlayerOptions } from "../../scripts/BrowserPlayer.ts";

/** Opens the game for another player, or for the same one on another device. */
export type Open = (options?: Partial<PlayerOptions>) => Promise<BrowserPlayer>;

/** Fails by throwing; whom it has opened must not have met an error either. */
export type Journey = (open: Open) => Promise<void>;
