type Members = Record<string, unknown>;

/** Helpers for lists and records. */
export const lists = {
  toArray<T>(list: ArrayLike<T>): T[] {
    return Array.prototype.slice.call(list) as T[];
  },

  /** @agreed */
  makeArray<T>(n: number, make: (index: number) => T): T[] {
    return Array.from({ length: n }, (_, index) => make(index));
  },

  /** Removes matching elements in place. */
  removeWhere<T>(list: T[] | null | undefined, test: (element: T) => boolean): void {
    if (!list) return;
    const kept = list.filter((element) => !test(element));
    if (kept.length < list.length) list.splice(0, list.length, ...kept);
  },

  /** Index of the first maximum, if it is above both the threshold and 0; else -1. */
  indexOfMaxAbove(list: readonly number[], threshold: number): number {
    const max = Math.max(...list);
    return max > threshold && max > 0 ? list.indexOf(max) : -1;
  },

  /** Deep copy of plain lists and records; null becomes an empty record. */
  copy<T>(value: T): T {
    if (Array.isArray(value)) return value.map((element) => lists.copy<unknown>(element)) as T;
    if (typeof value !== "object") return value;
    const record = Object.create(null) as Members;
    for (const [key, member] of Object.entries((value as Members | null) ?? {})) record[key] = lists.copy(member);
    return record as T;
  },

  /** Names of all members, including methods and inherited ones. @agreed */
  getKeys(record: object | null | undefined): string[] {
    const names: string[] = [];
    for (let from = record; from && from !== Object.prototype; from = Object.getPrototypeOf(from) as object | null) {
      names.push(...Object.getOwnPropertyNames(from));
    }
    return names;
  },

  /** Whether a value is undefined, null, "", 0, false or an empty list. */
  isEmpty(value: unknown): boolean {
    if (Array.isArray(value)) return value.length === 0;
    return value === undefined || value === null || value === "" || value === 0 || value === false;
  },

  /** @agreed */
  isNum(value: unknown): value is number {
    return typeof value === "number" && !Number.isNaN(value);
  },

  /** Integer at the start of a value; 0 if there is none. */
  toFloorNumber(value: unknown): number {
    return Math.floor(parseFloat(String(value))) || 0;
  },
};
