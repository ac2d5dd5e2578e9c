import { ByEye } from "../standIns/ByEye.ts";
import type { StandIn } from "../standIns/StandIn.ts";
import { steerByMap } from "../standIns/steerByMap.ts";
import { type StandInName, standIns } from "../standIns/standIns.ts";
import { type StartedMatch, startMatch } from "../startMatch.ts";

export interface MatchOrder {
  seed: number;
  player: StandInName;
  skin?: number;
  props?: readonly number[];
  wins?: number;
  /** The stand-in steers by the picture, as people do. */
  byEye?: boolean;
  /** With `byEye`: it decides only twice a second. */
  isSlow?: boolean;
}

export interface OrderedMatch extends StartedMatch {
  /** Plays for the player. Call `play` before each tick. */
  standIn: StandIn;
}

/** Starts a match as `npm run matches` plays it, with its opening scene. */
export async function startOrder({ player, byEye, isSlow, ...options }: MatchOrder): Promise<OrderedMatch> {
  const { pattern, create } = standIns[player];
  const started = await startMatch({ ...options, pattern, opening: true });
  if (byEye) return { ...started, standIn: new ByEye(started, create, isSlow) };
  steerByMap(started.match);
  return { ...started, standIn: create(started) };
}
