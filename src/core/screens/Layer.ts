/** Drawing orders on the stage. */
export const Layer = {
  /** Each screen that opens lies one above the one before. */
  firstScreen: 1000,
  tips: 100_000,
  curtain: 100_001,
} as const;
