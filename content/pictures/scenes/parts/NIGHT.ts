/** What is left of light where no lamp reaches. */
export const NIGHT = [0.014, 0.013, 0.034] as const;
