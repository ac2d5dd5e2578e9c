import type { Node2D } from "./Node2D.ts";
import { Panel } from "./Panel.ts";

/** A grid of equal cells, one for each entry of `array`. Cells out of sight are used again. */
export class List extends Panel {
  /** Columns and rows in sight. */
  repeatX = 0;
  repeatY = 0;
  spaceX = 0;
  spaceY = 0;
  selectEnable = false;
  // Each list knows its own cells and entries.
  // oxlint-disable-next-line no-explicit-any
  renderHandler: ((cell: any, index: number) => void) | undefined;
  selectHandler: ((index: number) => void) | undefined;
  /** Makes one cell. */
  makeCell: (() => Node2D) | undefined;
  // oxlint-disable-next-line no-explicit-any
  #array: readonly any[] = [];
  #selectedIndex = -1;

  // oxlint-disable-next-line no-explicit-any
  get array(): readonly any[] {
    return this.#array;
  }
  // oxlint-disable-next-line no-explicit-any
  set array(value: readonly any[]) {
    this.#array = value ?? [];
    this.refresh();
  }
  /** -1: none */
  get selectedIndex(): number {
    return this.#selectedIndex;
  }
  set selectedIndex(value: number) {
    if (this.#selectedIndex === value) return;
    this.#selectedIndex = value;
    this.refresh();
    this.selectHandler?.(value);
  }
  get cells(): readonly Node2D[] {
    return [];
  }

  /** Renders all cells in sight again. */
  refresh(): void {}
}
