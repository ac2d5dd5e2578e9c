import { PatternKind } from "../framework/match/PatternKind.ts";
import type { GameModes } from "../world/GameMode.ts";
import { CatcherPattern } from "./catcher/CatcherPattern.ts";
import { GuidePattern } from "./guide/GuidePattern.ts";
import { NormalPattern } from "./normal/NormalPattern.ts";

/** The kinds of match. */
export const modes: GameModes = {
  [PatternKind.Normal]: NormalPattern,
  [PatternKind.CatcherIII]: CatcherPattern,
  [PatternKind.Guide]: GuidePattern,
};
