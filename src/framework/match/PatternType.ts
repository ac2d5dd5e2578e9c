/** Kind of match: as a hider, as a catcher, or the tutorial. */
export const PatternType = { Normal: 0, CatcherIII: 1, Guide: 2 } as const;

export type PatternType = (typeof PatternType)[keyof typeof PatternType];
