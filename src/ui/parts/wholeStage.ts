/** Size and position of a box that covers every stage, also inside scaled content. */
export const wholeStage = { width: 3200, height: 1200, centerX: 0, centerY: 0 } as const;
