/** ms of one step: characters' speeds are given in metres a step. */
export const speedStep = 16.66;
