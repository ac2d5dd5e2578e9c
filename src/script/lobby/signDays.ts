/** Days of a series of gifts for signing in. */
export const signDays = 7;
