import { PatternKind } from "../framework/match/PatternKind.ts";
import type { GameModes } from "../world/GameMode.ts";
import { NormalPattern } from "./normal/NormalPattern.ts";

/** The kinds of match. */
export const modes: GameModes = {
  [PatternKind.Normal]: NormalPattern,
  [PatternKind.CatcherIII]: NormalPattern,
  [PatternKind.Guide]: NormalPattern,
};
