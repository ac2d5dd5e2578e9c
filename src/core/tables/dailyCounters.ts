/** Counters for daily tasks, by their names in the tables. All except the login restart each day at 0. */
export const dailyCounters = [
  "dailyLogin",
  "dailyFinishTimes",
  "dailyWinTimes",
  "dailyRescueTimes",
  "dailyHideTimes",
  "dailyLitStatueTimes",
  "dailyConvertPuppetTimes",
  "dailyStruggleOut",
  "dailyKnockDown",
  "dailyHideMode",
  "dailyHuntMode",
  "dailyPerfectEndOfHideMode",
  "dailySummon",
] as const;
