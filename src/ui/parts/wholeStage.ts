/** Of a box that covers any stage, however wide it is, also within content that shrinks on narrow ones. */
export const wholeStage = { width: 3200, height: 1200, centerX: 0, centerY: 0 } as const;
