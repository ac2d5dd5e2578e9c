import { PatternKind } from "../../src/framework/match/PatternKind.ts";
import { Catcher } from "./Catcher.ts";
import { beginner, expert } from "./Habits.ts";
import { Hider } from "./Hider.ts";
import { Newcomer } from "./Newcomer.ts";
import type { PlayedMatch } from "./PlayedHud.ts";
import type { StandIn } from "./StandIn.ts";

interface Part {
  pattern: PatternKind;
  create(started: PlayedMatch): StandIn;
}

/** Has put the phone away. */
const idler: StandIn = { play() {} };

/** Who can play in the player's place, and in which kind of match. */
export const standIns = {
  hider: { pattern: PatternKind.Normal, create: (started) => new Hider(started, expert) },
  "hider-beginner": { pattern: PatternKind.Normal, create: (started) => new Hider(started, beginner) },
  "hider-idle": { pattern: PatternKind.Normal, create: () => idler },
  catcher: { pattern: PatternKind.CatcherIII, create: (started) => new Catcher(started, expert) },
  "catcher-beginner": { pattern: PatternKind.CatcherIII, create: (started) => new Catcher(started, beginner) },
  "catcher-idle": { pattern: PatternKind.CatcherIII, create: () => idler },
  newcomer: { pattern: PatternKind.Guide, create: (started) => new Newcomer(started) },
} satisfies Record<string, Part>;

export type StandInName = keyof typeof standIns;
