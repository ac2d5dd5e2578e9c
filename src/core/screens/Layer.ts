/** `zOrder` of nodes on the stage. */
export const Layer = {
  /** Each new screen is one above the last one. */
  firstScreen: 1000,
  tips: 100_000,
  curtain: 100_001,
} as const;
