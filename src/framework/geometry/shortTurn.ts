/** Wraps an angle to -180 to 180 degrees. */
export const shortTurn = (degrees: number): number => degrees - Math.round(degrees / 360) * 360;
