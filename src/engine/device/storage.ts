const memory = new Map<string, string>();

/** Undefined where the browser denies access to its storage, or the storage is full. */
function onDevice<T>(work: (device: Storage) => T): T | undefined {
  try {
    return work(globalThis.localStorage);
  } catch {
    return undefined;
  }
}

/** Texts that outlive the page; on devices without storage they last until it closes. */
export const storage = {
  get(key: string): string | null {
    // Memory holds newer texts that the device refused.
    return memory.get(key) ?? onDevice((device) => device.getItem(key)) ?? null;
  },
  /** Returns whether the device stored it. */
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
  /** Registers a callback for changes by other tabs. */
  onChange(callback: () => void): void {
    globalThis.addEventListener?.("storage", callback);
  },
};
