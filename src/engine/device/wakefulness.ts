const page = typeof document === "undefined" ? undefined : document;

let wanted = false;
let lock: WakeLockSentinel | undefined;

/** A hidden page loses it, so it is asked for again whenever the page comes back. */
async function renew(): Promise<void> {
  if (!wanted || page?.hidden || (lock && !lock.released)) return;
  try {
    const granted = await navigator.wakeLock.request("screen");
    if (wanted) lock = granted;
    else void granted.release();
  } catch {
    // The device saves its battery, or doesn't know how.
  }
}

page?.addEventListener("visibilitychange", () => void renew());

export const wakefulness = {
  /** Whether the display may switch itself off while nobody touches it. */
  keepAwake(on: boolean): void {
    wanted = on;
    if (on) void renew();
    else {
      void lock?.release();
      lock = undefined;
    }
  },
};
