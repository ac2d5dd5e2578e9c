/** What kind of match is played: as a hider, as a catcher, or the guided first one. */
export const PatternType = { Normal: 0, CatcherIII: 1, Guide: 2 } as const;

export type PatternType = (typeof PatternType)[keyof typeof PatternType];
