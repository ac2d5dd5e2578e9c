/** Largest difference in height on one floor, in metres. The castle's floors are over 6 metres apart. */
const MAX_HEIGHT = 2;

/** Whether two heights belong to the same floor. */
export const isSameFloor = (a: number, b: number): boolean => Math.abs(a - b) < MAX_HEIGHT;
