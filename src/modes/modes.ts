import { PatternType } from "../framework/match/PatternType.ts";
import type { GameModes } from "../world/GameMode.ts";
import { CatcherPattern } from "./catcher/CatcherPattern.ts";
import { GuidePattern } from "./guide/GuidePattern.ts";
import { NormalPattern } from "./normal/NormalPattern.ts";

/** Classes of the kinds of match. */
export const modes: GameModes = {
  [PatternType.Normal]: NormalPattern,
  [PatternType.CatcherIII]: CatcherPattern,
  [PatternType.Guide]: GuidePattern,
};
