const shelves = new Map<string, object[]>();
const pooled = new WeakSet<object>();
const lent = new Map<string, number>();

const count = (key: string, change: number) => void lent.set(key, (lent.get(key) ?? 0) + change);

/** Keeps objects that come and go often, by a key of the caller's choice. */
export const pool = {
  /** How many of each key were taken and not given back. Below 0 for what others made. */
  lent: lent as ReadonlyMap<string, number>,
  take<T extends object>(key: string, make: () => T): T {
    count(key, 1);
    const object = shelves.get(key)?.pop() as T | undefined;
    if (!object) return make();
    pooled.delete(object);
    return object;
  },
  /** Does nothing for an object that is already here. */
  give(key: string, object: object): void {
    if (pooled.has(object)) return;
    pooled.add(object);
    count(key, -1);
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
