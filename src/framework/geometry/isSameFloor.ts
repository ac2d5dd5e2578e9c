/** Metres. The castle's floors lie over 6 m apart; on the stairs one belongs to the floor that is nearer. */
const NEAR = 2;

/** Whether two heights belong to one floor. */
export const isSameFloor = (a: number, b: number): boolean => Math.abs(a - b) < NEAR;
