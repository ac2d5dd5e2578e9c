import type { SoundPlace } from "./SoundWay.ts";

/** How an effect is heard. */
export interface SoundManner {
  /** 0: until it is stopped. Once, if not given */
  loops?: number;
  /** 0 to 1 */
  volume?: number;
  /** It is followed. Without a place a sound comes from everywhere, and through no door. */
  place?: SoundPlace;
  /** What share of it, 0 to 1, is heard so many metres away: asked for again and again while it sounds. */
  reach?: (metres: number) => number;
  /** 1, if not given: as it was recorded; faster is higher. */
  speed?: number;
  /** Something that lives made it: it is never twice as fast and as loud. */
  isAlive?: boolean;
  /** It has to be understood at once: what `yields` steps back while it begins. */
  isTelling?: boolean;
  /** One of many like it. What has no end yields, too. */
  yields?: boolean;
}
