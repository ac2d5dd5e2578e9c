import { PatternType } from "../../src/framework/match/PatternType.ts";
import { Catcher } from "./Catcher.ts";
import { beginner, expert } from "./Habits.ts";
import { Hider } from "./Hider.ts";
import { Meddler } from "./Meddler.ts";
import { Newcomer } from "./Newcomer.ts";
import type { PlayedMatch } from "./PlayedHud.ts";
import type { StandIn } from "./StandIn.ts";

interface Role {
  pattern: PatternType;
  create(started: PlayedMatch): StandIn;
}

const idler: StandIn = { play() {} };

/** Stand-ins by name, with the kind of match that they play. */
export const standIns = {
  hider: { pattern: PatternType.Normal, create: (started) => new Hider(started, expert) },
  "hider-beginner": { pattern: PatternType.Normal, create: (started) => new Hider(started, beginner) },
  meddler: { pattern: PatternType.Normal, create: (started) => new Meddler(started) },
  "hider-idle": { pattern: PatternType.Normal, create: () => idler },
  catcher: { pattern: PatternType.CatcherIII, create: (started) => new Catcher(started, expert) },
  "catcher-beginner": { pattern: PatternType.CatcherIII, create: (started) => new Catcher(started, beginner) },
  "catcher-idle": { pattern: PatternType.CatcherIII, create: () => idler },
  newcomer: { pattern: PatternType.Guide, create: (started) => new Newcomer(started) },
} satisfies Record<string, Role>;

export type StandInName = keyof typeof standIns;
