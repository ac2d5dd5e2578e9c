const page = typeof document === "undefined" ? undefined : document;

let wanted = false;
let lock: WakeLockSentinel | undefined;

/** Requests the lock again after a hidden page lost it. */
async function renew(): Promise<void> {
  if (!wanted || page?.hidden || (lock && !lock.released)) return;
  try {
    const granted = await navigator.wakeLock.request("screen");
    if (wanted) lock = granted;
    else void granted.release();
  } catch {
    // Refused to save the battery, or not supported.
  }
}

page?.addEventListener("visibilitychange", () => void renew());

export const wakefulness = {
  /** Keeps the display on while nobody touches it. */
  keepAwake(on: boolean): void {
    wanted = on;
    if (on) void renew();
    else {
      void lock?.release();
      lock = undefined;
    }
  },
};
