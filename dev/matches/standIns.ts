import { beginner, expert } from "../standIns/Habits.ts";
import { Hider } from "../standIns/Hider.ts";
import { Idler } from "../standIns/Idler.ts";
import type { StandIn } from "../standIns/StandIn.ts";
import type { StartedMatch } from "../startMatch.ts";

/** Who can play in place of the player. */
export const standIns = {
  idle: () => new Idler(),
  beginner: (started) => new Hider(started, beginner),
  expert: (started) => new Hider(started, expert),
} as const satisfies Record<string, (started: StartedMatch) => StandIn>;

export type StandInName = keyof typeof standIns;
