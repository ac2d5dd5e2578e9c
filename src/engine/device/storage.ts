const memory = new Map<string, string>();
const local = (): Storage | undefined => {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined; // some browsers forbid even the look at it
  }
};

/** Texts that outlive the page; where the device keeps none, they last as long as the page does. */
export const storage = {
  get(key: string): string | null {
    // On a full device the newer text is in memory.
    return memory.get(key) ?? local()?.getItem(key) ?? null;
  },
  /** False: the device didn't take it. */
  set(key: string, value: string): boolean {
    try {
      const device = local();
      if (!device) throw new Error("no storage");
      device.setItem(key, value);
      memory.delete(key);
      return true;
    } catch {
      memory.set(key, value);
      return false;
    }
  },
  remove(key: string): void {
    local()?.removeItem(key);
    memory.delete(key);
  },
  clear(): void {
    local()?.clear();
    memory.clear();
  },
  keys(): string[] {
    const device = local();
    const kept = device ? Array.from({ length: device.length }, (_, i) => device.key(i)!) : [];
    return [...new Set([...kept, ...memory.keys()])];
  },
  /** When another tab has changed something. */
  onChange(callback: () => void): void {
    globalThis.addEventListener?.("storage", callback);
  },
};
