/** Rewarded videos watched to the end: today, this week, and ever. Bounty tasks name them. */
export const videoCounters = ["dailyCompleteAdTimes", "weeklyCompleteAdTimes", "perpetualCompleteAdTimes"] as const;
