const memory = new Map<string, string>();

/** Undefined when the browser forbids it: some throw at the mere look, some at each entry, and full ones at new entries. */
function onDevice<T>(work: (device: Storage) => T): T | undefined {
  try {
    return work(globalThis.localStorage);
  } catch {
    return undefined;
  }
}

/** Texts that outlive the page; where the device keeps none, they last as long as the page does. */
export const storage = {
  get(key: string): string | null {
    // On a full device the newer text is in memory.
    return memory.get(key) ?? onDevice((device) => device.getItem(key)) ?? null;
  },
  /** False: the device didn't take it. */
  set(key: string, value: string): boolean {
    const isKept = onDevice((device) => (device.setItem(key, value), true)) ?? false;
    if (isKept) memory.delete(key);
    else memory.set(key, value);
    return isKept;
  },
  remove(key: string): void {
    onDevice((device) => device.removeItem(key));
    memory.delete(key);
  },
  clear(): void {
    onDevice((device) => device.clear());
    memory.clear();
  },
  keys(): string[] {
    const kept = onDevice((device) => Array.from({ length: device.length }, (_, i) => device.key(i)!)) ?? [];
    return [...new Set([...kept, ...memory.keys()])];
  },
  /** When another tab has changed something. */
  onChange(callback: () => void): void {
    globalThis.addEventListener?.("storage", callback);
  },
};
