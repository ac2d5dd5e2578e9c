const shelves = new Map<string, object[]>();
const pooled = new WeakSet<object>();

/** Keeps objects that come and go often, by a key of the caller's choice. */
export const pool = {
  take<T extends object>(key: string, make: () => T): T {
    const object = shelves.get(key)?.pop() as T | undefined;
    if (!object) return make();
    pooled.delete(object);
    return object;
  },
  /** Does nothing for an object that is already here. */
  give(key: string, object: object): void {
    if (pooled.has(object)) return;
    pooled.add(object);
    const shelf = shelves.get(key);
    if (shelf) shelf.push(object);
    else shelves.set(key, [object]);
  },
  has(object: object): boolean {
    return pooled.has(object);
  },
  clear(key: string): void {
    for (const object of shelves.get(key) ?? []) pooled.delete(object);
    shelves.delete(key);
  },
};
