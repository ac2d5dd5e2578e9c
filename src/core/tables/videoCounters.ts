/** Counters of completed videos: today, this week and in total. Used by bounty tasks. */
export const videoCounters = ["dailyCompleteAdTimes", "weeklyCompleteAdTimes", "perpetualCompleteAdTimes"] as const;
