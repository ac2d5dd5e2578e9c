import { isWithin } from "./hitTest.ts";
import type { Node2D } from "./Node2D.ts";
import { Panel } from "./Panel.ts";
import type { Touch2D } from "./Touch2D.ts";

// Each list knows its own cells and entries.
// oxlint-disable-next-line no-explicit-any
type Any = any;

interface Cell {
  node: Node2D;
  index: number;
  /** To be filled again although its entry is the same. */
  stale: boolean;
  /** Where the template's upper left corner stands. */
  x: number;
  y: number;
}

/** A grid of equal cells, one for each entry of `array`. Cells out of sight are used again. */
export class List extends Panel {
  /** Makes one cell. */
  makeCell: (() => Node2D) | undefined;
  selectHandler: ((index: number) => void) | undefined;
  /** Whether a tap selects a cell. */
  selectEnable = false;

  #array: readonly Any[] = [];
  #renderHandler: ((cell: Any, index: number) => void) | undefined;
  #selectedIndex = -1;
  #repeatX = 0;
  #repeatY = 0;
  #spaceX = 0;
  #spaceY = 0;
  #shown: Cell[] = [];
  #spare: Cell[] = [];
  #cellSize: { width: number; height: number } | undefined;

  get array(): readonly Any[] {
    return this.#array;
  }
  set array(value: readonly Any[]) {
    this.#array = value ?? [];
    if (this.#selectedIndex >= this.#array.length) this.#selectedIndex = -1;
    this.keepWithin();
    this.refresh();
  }
  /** Fills a cell. Its parts are found by name. */
  get renderHandler(): ((cell: Any, index: number) => void) | undefined {
    return this.#renderHandler;
  }
  set renderHandler(value: ((cell: Any, index: number) => void) | undefined) {
    this.#renderHandler = value;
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
  /** Columns in sight. */
  get repeatX(): number {
    return this.#repeatX;
  }
  set repeatX(value: number) {
    this.#repeatX = value;
    this.#arrange();
  }
  /** Rows in sight. */
  get repeatY(): number {
    return this.#repeatY;
  }
  set repeatY(value: number) {
    this.#repeatY = value;
    this.#arrange();
  }
  get spaceX(): number {
    return this.#spaceX;
  }
  set spaceX(value: number) {
    this.#spaceX = value;
    this.#arrange();
  }
  get spaceY(): number {
    return this.#spaceY;
  }
  set spaceY(value: number) {
    this.#spaceY = value;
    this.#arrange();
  }

  /** The cells in sight, in the order of their entries. */
  get cells(): readonly Node2D[] {
    return this.#shown.map((cell) => cell.node);
  }

  /** Undefined while it's out of sight. */
  cellOf(index: number): Node2D | undefined {
    return this.#shown.find((cell) => cell.index === index)?.node;
  }

  /** Without bar pictures a single row scrolls sideways. */
  override get scrollsSideways(): boolean {
    if (this.hScrollBarSkin !== undefined || this.vScrollBarSkin !== undefined) return super.scrollsSideways;
    return this.#repeatY === 1 && this.#repeatX > 1;
  }

  /** What stands out of a grid that needn't scroll is shown. */
  override get clips(): boolean {
    return this.maxScrollX > 0 || this.maxScrollY > 0;
  }

  /** Fills all cells in sight again. */
  refresh(): void {
    for (const cell of this.#shown) cell.stale = true;
    this.#arrange();
  }

  override touchBegan(touch: Touch2D): void {
    super.touchBegan(touch);
    touch.follow({ moved() {}, ended: () => this.#tapped(touch) });
  }

  protected override innerWidth(): number {
    return this.#extent(this.scrollsSideways ? this.#lines : this.#lanes, this.#size.width, this.#spaceX);
  }
  protected override innerHeight(): number {
    return this.#extent(this.scrollsSideways ? this.#lanes : this.#lines, this.#size.height, this.#spaceY);
  }
  protected override contentWidth(): number {
    return this.#extent(this.#repeatX || 1, this.#size.width, this.#spaceX);
  }
  protected override contentHeight(): number {
    return this.#extent(this.#repeatY || 1, this.#size.height, this.#spaceY);
  }

  protected override scrolled(): void {
    this.#arrange();
  }

  override sizeChanged(): void {
    super.sizeChanged();
    this.#arrange();
  }

  protected override onDestroyed(): void {
    super.onDestroyed();
    this.#shown = [];
    this.#spare = [];
  }

  #tapped(touch: Touch2D): void {
    if (!this.selectEnable || touch.dragging) return;
    const cell = this.#shown.find(({ node }) => {
      const { x, y } = node.stageToLocal(touch);
      return isWithin(node, x, y);
    });
    if (cell) this.selectedIndex = cell.index;
  }

  /** Cells side by side across the scrolled direction. */
  get #lanes(): number {
    if (this.scrollsSideways) return this.#repeatY || 1;
    return this.#repeatX || Math.max(1, Math.floor((this.width + this.#spaceX) / (this.#size.width + this.#spaceX)));
  }
  get #lines(): number {
    return Math.ceil(this.#array.length / this.#lanes);
  }
  get #size(): { width: number; height: number } {
    if (this.#cellSize || !this.makeCell) return this.#cellSize ?? { width: 0, height: 0 };
    const cell = this.#newCell();
    this.#spare.push(cell);
    this.#cellSize = { width: cell.node.width * cell.node.scaleX, height: cell.node.height * cell.node.scaleY };
    return this.#cellSize;
  }

  #extent(count: number, size: number, space: number): number {
    return Math.max(0, count * (size + space) - space);
  }

  #newCell(): Cell {
    const node = this.makeCell!();
    node.visible = false;
    this.addChild(node);
    return { node, index: -1, stale: false, x: node.x - node.pivotX, y: node.y - node.pivotY };
  }

  /** Puts a cell at each place in sight; those that show another entry than before are filled. */
  #arrange(): void {
    if (!this.makeCell || this.destroyed || !(this.#array.length || this.#shown.length)) return;
    const [first, last] = this.#inSight();
    for (const cell of this.#shown) if (cell.index < first || cell.index > last) this.#putAway(cell);
    const before = new Map(this.#shown.filter((cell) => cell.index >= 0).map((cell) => [cell.index, cell]));
    this.#shown = [];
    for (let index = first; index <= last; index++) {
      const cell = before.get(index) ?? this.#spare.pop() ?? this.#newCell();
      this.#shown.push(cell);
      this.#putAt(cell, index);
    }
  }

  #putAway(cell: Cell): void {
    cell.index = -1;
    cell.node.visible = false;
    this.#spare.push(cell);
  }

  #putAt(cell: Cell, index: number): void {
    const lane = index % this.#lanes;
    const line = Math.floor(index / this.#lanes);
    const [column, row] = this.scrollsSideways ? [line, lane] : [lane, line];
    // Whoever fills a cell may give it another pivot.
    cell.node.x = cell.x + cell.node.pivotX + column * (this.#size.width + this.#spaceX);
    cell.node.y = cell.y + cell.node.pivotY + row * (this.#size.height + this.#spaceY);
    if (cell.index === index && !cell.stale) return;
    cell.index = index;
    cell.stale = false;
    cell.node.visible = true;
    this.#renderHandler?.(cell.node, index);
  }

  /** First and last entry in sight. */
  #inSight(): [number, number] {
    const sideways = this.scrollsSideways;
    const step = (sideways ? this.#size.width + this.#spaceX : this.#size.height + this.#spaceY) || Infinity;
    const [from, room] = sideways ? [this.scrollX, this.width] : [this.scrollY, this.height];
    const firstLine = Math.max(0, Math.floor(from / step));
    const lastLine = Math.floor((from + room) / step);
    return [firstLine * this.#lanes, Math.min(this.#array.length, (lastLine + 1) * this.#lanes) - 1];
  }
}
