import type { SoundPlace } from "./SoundPanner.ts";

/** How a sound effect is played. */
export interface SoundSettings {
  /** Number of plays; 0: until stopped. Default: 1 */
  loops?: number;
  /** 0 to 1 */
  volume?: number;
  /** Moving source of the sound. Without it the sound has no direction, and doors don't muffle it. */
  place?: SoundPlace;
  /** Share of the volume that is heard at a distance, from 0 to 1. Called again while the sound plays. */
  reach?: (metres: number) => number;
  /** Playback rate. Default: 1 */
  speed?: number;
  /** Varies pitch and volume a little with each play, as for voices and steps. */
  isVaried?: boolean;
  /** Ducks sounds with `isDucked` while it begins. */
  ducksOthers?: boolean;
  /** Is ducked by `ducksOthers` sounds. Default: true for endless sounds */
  isDucked?: boolean;
}
