/**
 * A list that is filled anew for each picture. It keeps its room: an array that is emptied loses that, and what the pictures of a
 * match throw away makes some of them late.
 */
export class RefilledList<T> {
  readonly items: T[] = [];
  private count = 0;

  /** Begins anew. */
  restart(): void {
    this.count = 0;
  }

  add(item: T): void {
    this.items[this.count++] = item;
  }

  /** `items`, without what is left of last time. */
  finish(): T[] {
    this.items.length = this.count;
    return this.items;
  }
}
