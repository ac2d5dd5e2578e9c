interface Shelf {
  objects: object[];
  /** How many were taken and not given back. */
  lent: number;
}

/** Marks objects that lie here. A property is found faster than an entry in a set; copies don't get it. */
const isHere = Symbol("isHere");
type Pooled = { [isHere]?: boolean };

function mark(object: Pooled, here: boolean): void {
  if (object[isHere] === undefined) Object.defineProperty(object, isHere, { value: here, writable: true });
  else object[isHere] = here;
}

const shelves = new Map<string, Shelf>();

function shelfOf(key: string): Shelf {
  let shelf = shelves.get(key);
  if (!shelf) shelves.set(key, (shelf = { objects: [], lent: 0 }));
  return shelf;
}

/** Keeps objects that come and go often, by a key of the caller's choice. */
export const pool = {
  /** How many of each key were taken and not given back. Below 0 for what others made. */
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
  /** Does nothing for an object that is already here. */
  give(key: string, object: object): void {
    if (pool.has(object)) return;
    mark(object, true);
    const shelf = shelfOf(key);
    shelf.lent--;
    shelf.objects.push(object);
  },
  has(object: object): boolean {
    return (object as Pooled)[isHere] === true;
  },
  clear(key: string): void {
    const shelf = shelfOf(key);
    for (const object of shelf.objects) mark(object, false);
    shelf.objects.length = 0;
  },
};
