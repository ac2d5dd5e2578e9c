type Members = Record<string, unknown>;

/** Lists, records and loose values. */
export const lists = {
  toArray<T>(list: ArrayLike<T>): T[] {
    return Array.prototype.slice.call(list) as T[];
  },

  /** @agreed */
  makeArray<T>(n: number, make: (index: number) => T): T[] {
    return Array.from({ length: n }, (_, index) => make(index));
  },

  /** In place. */
  removeWhere<T>(list: T[] | null | undefined, test: (element: T) => boolean): void {
    if (!list) return;
    const kept = list.filter((element) => !test(element));
    if (kept.length < list.length) list.splice(0, list.length, ...kept);
  },

  /** The first of the largest elements above both the threshold and 0; -1 when there is none. */
  indexOfMaxAbove(list: readonly number[], threshold: number): number {
    const max = Math.max(...list);
    return max > threshold && max > 0 ? list.indexOf(max) : -1;
  },

  /** A deep copy in bare lists and records; null becomes an empty record. */
  copy<T>(value: T): T {
    if (Array.isArray(value)) return value.map((element) => lists.copy<unknown>(element)) as T;
    if (typeof value !== "object") return value;
    const record = Object.create(null) as Members;
    for (const [key, member] of Object.entries((value as Members | null) ?? {})) record[key] = lists.copy(member);
    return record as T;
  },

  /** Names of all members, also inherited ones and methods, the record's own first. @agreed */
  getKeys(record: object | null | undefined): string[] {
    const names: string[] = [];
    for (let from = record; from && from !== Object.prototype; from = Object.getPrototypeOf(from) as object | null) {
      names.push(...Object.getOwnPropertyNames(from));
    }
    return names;
  },

  /** Absent, null, "", 0, false or an empty list. */
  isEmpty(value: unknown): boolean {
    if (Array.isArray(value)) return value.length === 0;
    return value === undefined || value === null || value === "" || value === 0 || value === false;
  },

  /** @agreed */
  isNum(value: unknown): value is number {
    return typeof value === "number" && !Number.isNaN(value);
  },

  /** The whole number at the start of a value; 0 when there is none. */
  toFloorNumber(value: unknown): number {
    return Math.floor(parseFloat(String(value))) || 0;
  },
};
