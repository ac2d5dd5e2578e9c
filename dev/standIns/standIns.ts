import { PatternKind } from "../../src/framework/match/PatternKind.ts";
import type { StartedMatch } from "../startMatch.ts";
import { Catcher } from "./Catcher.ts";
import { Hider } from "./Hider.ts";
import type { StandIn } from "./StandIn.ts";

interface Part {
  pattern: PatternKind;
  create(started: StartedMatch): StandIn;
}

/** Who can play in the player's place, and in which kind of match. */
export const standIns = {
  hider: { pattern: PatternKind.Normal, create: (started) => new Hider(started) },
  catcher: { pattern: PatternKind.CatcherIII, create: (started) => new Catcher(started) },
  /** A catcher who does nothing. */
  idler: { pattern: PatternKind.CatcherIII, create: () => ({ play() {} }) },
} satisfies Record<string, Part>;
