interface Shelf {
  objects: object[];
  /** Number of objects taken and not given back. */
  lent: number;
}

/** Marks pooled objects. Not enumerable, so copies don't get it. */
const isPooled = Symbol("isPooled");
type Pooled = { [isPooled]?: boolean };

function mark(object: Pooled, here: boolean): void {
  if (object[isPooled] === undefined) Object.defineProperty(object, isPooled, { value: here, writable: true });
  else object[isPooled] = here;
}

const shelves = new Map<string, Shelf>();

function shelfOf(key: string): Shelf {
  let shelf = shelves.get(key);
  if (!shelf) shelves.set(key, (shelf = { objects: [], lent: 0 }));
  return shelf;
}

/** Pools of reusable objects, by key. */
export const pool = {
  /** Objects taken and not given back, by key. Negative when objects were given that weren't taken. */
  get lent(): ReadonlyMap<string, number> {
    return new Map([...shelves].map(([key, { lent }]) => [key, lent]));
  },
  take<T extends object>(key: string, make: () => T): T {
    const shelf = shelfOf(key);
    shelf.lent++;
    const object = shelf.objects.pop() as (T & Pooled) | undefined;
    if (!object) return make();
    mark(object, false);
    return object;
  },
  /** Does nothing for an object that is already in the pool. */
  give(key: string, object: object): void {
    if (pool.has(object)) return;
    mark(object, true);
    const shelf = shelfOf(key);
    shelf.lent--;
    shelf.objects.push(object);
  },
  has(object: object): boolean {
    return (object as Pooled)[isPooled] === true;
  },
  clear(key: string): void {
    const shelf = shelfOf(key);
    for (const object of shelf.objects) mark(object, false);
    shelf.objects.length = 0;
  },
};
