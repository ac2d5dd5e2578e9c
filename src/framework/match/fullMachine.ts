/** Fill of a full crystal machine. */
export const fullMachine = 1000;
