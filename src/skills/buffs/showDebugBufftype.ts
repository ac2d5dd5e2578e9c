/** Which line of the debug panel belongs to a buff. */
export const showDebugBufftype: Readonly<Record<number, number>> = {
  700201001: 2,
  700301001: 3,
  700401001: 4,
  700501001: 5,
  700601002: 6,
  700901001: 9,
  701001001: 10,
  701101001: 11,
  701301001: 13,
  701401001: 14,
};
