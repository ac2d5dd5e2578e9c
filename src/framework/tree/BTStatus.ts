/** How a node's tick ended. `Running`: it wants to be ticked again. */
export const BTStatus = { Running: 0, Success: 1, Fail: 2 } as const;

export type BTStatus = (typeof BTStatus)[keyof typeof BTStatus];
