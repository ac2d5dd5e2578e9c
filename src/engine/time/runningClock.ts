let read: () => number = () => Date.now();

/** Time of day in ms since 1970. */
export const runningClock = {
  now: (): number => read(),
  /** Replaces the clock in tests and tools; without an argument restores it. */
  set(clock: () => number = () => Date.now()): void {
    read = clock;
  },
};
