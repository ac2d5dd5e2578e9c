/** Length of the sign-in series in days. */
export const signDays = 7;
