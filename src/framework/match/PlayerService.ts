import type { DynamicDifficultyRow } from "../../core/tables/dynamicDifficulty.ts";

/** What the match reads of the player's save, and counts there. */
export interface PlayerService {
  /** The player's first matches. */
  readonly isnoviciate: boolean;
  /** The guided match lets the player crouch. */
  readonly isstand: boolean;
  dailyHideTimes: number;
  /** Hiders that the player has knocked down, ever. */
  totalHitDownNum: number;
  dailyRescueTimes: number;
  /** Carried props, in three slots counted from 0; an empty text frees one. */
  replaceSuitProps(value: string, slot: number): void;
  /** How the game leans against a series of wins or losses; undefined for a short one. */
  getDynamicDifficultyCfgByStreak(): DynamicDifficultyRow | undefined;
}
