/** Result of a node's tick. */
export const BTStatus = { Running: 0, Success: 1, Fail: 2 } as const;

export type BTStatus = (typeof BTStatus)[keyof typeof BTStatus];
