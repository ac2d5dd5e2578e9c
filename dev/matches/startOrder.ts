import type { StandIn } from "../standIns/StandIn.ts";
import { steerByMap } from "../standIns/steerByMap.ts";
import { type StandInName, standIns } from "../standIns/standIns.ts";
import { type StartedMatch, startMatch } from "../startMatch.ts";

export interface MatchOrder {
  seed: number;
  player: StandInName;
  skin?: number;
  props?: readonly number[];
}

export interface OrderedMatch extends StartedMatch {
  /** Plays in the player's place, if it is asked to before each tick. */
  standIn: StandIn;
}

/** Starts a match as `npm run matches` plays it, opening and all. */
export async function startOrder({ player, ...options }: MatchOrder): Promise<OrderedMatch> {
  const { pattern, create } = standIns[player];
  const started = await startMatch({ ...options, pattern, opening: true });
  steerByMap(started.match);
  return { ...started, standIn: create(started) };
}
