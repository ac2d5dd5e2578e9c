/** Rewards that are no goods: what a match gave in experience, and in skill with the character played. */
export const MatchGain = { EXPERIENCE: -1, MASTERY: -2 } as const;
