/** What a crystal machine holds when it is full. */
export const fullMachine = 1000;
