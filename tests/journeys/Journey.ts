import type { BrowserPlayer, PlayerOptions } from "../../scripts/BrowserPlayer.ts";

/** Opens the game on a new device. The save decides whose account it is. */
export type Open = (options?: Partial<PlayerOptions>) => Promise<BrowserPlayer>;

/** A test in the browser. It fails if it throws, or if one of its pages has reported an error. */
export type Journey = (open: Open) => Promise<void>;
