/** A list that is filled again in each frame. Keeping its memory avoids garbage collections. */
export class ReusedList<T> {
  readonly items: T[] = [];
  private count = 0;

  /** Starts filling it again. */
  restart(): void {
    this.count = 0;
  }

  add(item: T): void {
    this.items[this.count++] = item;
  }

  /** Returns `items` without the rest of the last frame. */
  finish(): T[] {
    this.items.length = this.count;
    return this.items;
  }
}
