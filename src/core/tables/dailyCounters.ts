/** What tasks count, by the names in their tables. All but the login begin each day at 0. */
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
