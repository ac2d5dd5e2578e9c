let read: () => number = () => Date.now();

/** The time of day in ms since the epoch; it runs on while the game is paused. */
export const runningClock = {
  now: (): number => read(),
  /** Lets a test or a tool say what time it is; without an argument the device's clock counts again. */
  set(clock: () => number = () => Date.now()): void {
    read = clock;
  },
};
