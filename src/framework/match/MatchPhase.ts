/** Phase of the present or last match. */
export const MatchPhase = { idle: 0, game: 1, end: 2 } as const;

export type MatchPhase = (typeof MatchPhase)[keyof typeof MatchPhase];
