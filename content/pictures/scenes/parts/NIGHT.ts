/** Ambient light at night. */
export const NIGHT = [0.014, 0.013, 0.034] as const;
