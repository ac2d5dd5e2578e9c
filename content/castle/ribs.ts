/**
 * Ribs of the high roofs by room: their z positions, between the doors, and the heights at which they begin and meet.
 */
export const RIBS = {
  hall: { places: [1.5, 6.45, 11.4, 16.35, 21.3, 26.25, 31.2, 36.15, 40.9, 45.1], spring: 9, top: 13.7 },
  chapel: { places: [19.3, 23.9, 27.9], spring: 6.5, top: 11.2 },
};
