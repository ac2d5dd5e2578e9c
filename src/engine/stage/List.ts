/*
 * Shows an array of any length through the few cell nodes that fit in the view of a panel. Changes
 * to entries, spacing, size or scroll position end in `layOut`, which takes the visible range from
 * `inSight`, hands cells that left it to `unused`, and places and fills the rest. The grid rests
 * on one cell size, measured on the first cell made, so scroll ranges are calculated without a
 * node for each entry. A tap is judged when the touch ends and sets `selectedIndex`, which fills
 * the cells again before it tells the handler.
 */
import { isWithin } from "./hitTest.ts";
import type { Node2D } from "./Node2D.ts";
import { Panel } from "./Panel.ts";
import type { Point } from "./Point.ts";
import type { Touch2D } from "./Touch2D.ts";

// The types of cells and entries differ between lists.
// oxlint-disable-next-line no-explicit-any
type Any = any;

interface Cell {
  node: Node2D;
  /**
   * Entry it was last filled for, or -1 while it waits in `unused`.
   */
  index: number;
  /** Whether to fill it again for the same entry. */
  isOutdated: boolean;
  /** Position of the template's top left corner. */
  x: number;
  y: number;
}

function isInside(node: Node2D, place: Point): boolean {
  const { x, y } = node.stageToLocal(place);
  return isWithin(node, x, y);
}

/** A grid of equal cells, one for each entry of `array`. Reuses cells that scroll out of view. */
export class List extends Panel {
  /**
   * A plain field: assigning it lays nothing out by itself. Without it the list has no cells and a
   * cell size of 0.
   */
  makeCell: (() => Node2D) | undefined;
  selectHandler: ((index: number) => void) | undefined;
  /** Whether a tap selects a cell. */
  selectEnable = false;

  private _array: readonly Any[] = [];
  private _renderHandler: ((cell: Any, index: number) => void) | undefined;
  private _selectedIndex = -1;
  /**
   * With 0, as many columns as fit the width.
   */
  private _repeatX = 0;
  private _repeatY = 0;
  private _spaceX = 0;
  private _spaceY = 0;
  private shown: Cell[] = [];
  /**
   * Invisible cells that remain children of the list, ready for other entries.
   */
  private unused: Cell[] = [];
  private cellSize: { width: number; height: number } | undefined;

  get array(): readonly Any[] {
    return this._array;
  }
  /**
   * Changes inside the same array aren't noticed; call `refresh` after them.
   */
  set array(value: readonly Any[]) {
    this._array = value ?? [];
    // Sets the field itself, so the select handler isn't called.
    if (this._selectedIndex >= this._array.length) this._selectedIndex = -1;
    // Needs the new array for its range and must come before the layout, which reads the scroll
    // position.
    this.clampScroll();
    this.refresh();
  }
  /** Fills a cell. */
  get renderHandler(): ((cell: Any, index: number) => void) | undefined {
    return this._renderHandler;
  }
  set renderHandler(value: ((cell: Any, index: number) => void) | undefined) {
    this._renderHandler = value;
    this.refresh();
  }
  /** Index of the selected entry, or -1. */
  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    // A second tap on the selected cell therefore doesn't call the handler again.
    if (this._selectedIndex === value) return;
    this._selectedIndex = value;
    this.refresh();
    this.selectHandler?.(value);
  }
  /** Visible columns. */
  get repeatX(): number {
    return this._repeatX;
  }
  set repeatX(value: number) {
    this._repeatX = value;
    this.layOut();
  }
  /** Visible rows. */
  get repeatY(): number {
    return this._repeatY;
  }
  set repeatY(value: number) {
    this._repeatY = value;
    this.layOut();
  }
  get spaceX(): number {
    return this._spaceX;
  }
  set spaceX(value: number) {
    this._spaceX = value;
    this.layOut();
  }
  get spaceY(): number {
    return this._spaceY;
  }
  set spaceY(value: number) {
    this._spaceY = value;
    this.layOut();
  }

  /** The visible cells, in the order of their entries. */
  get cells(): readonly Node2D[] {
    return this.shown.map((cell) => cell.node);
  }

  /** Without scroll bar skins a single row scrolls sideways. */
  override get scrollsSideways(): boolean {
    if (this.hScrollBarSkin !== undefined || this.vScrollBarSkin !== undefined) return super.scrollsSideways;
    // One row with a `repeatX` of 0 or 1 still scrolls up and down.
    return this._repeatY === 1 && this._repeatX > 1;
  }

  /** Fills all visible cells again. */
  refresh(): void {
    for (const cell of this.shown) cell.isOutdated = true;
    this.layOut();
  }

  /** Scrolls as little as possible to show an entry completely. */
  reveal(index: number): void {
    // Counted from 1, so that `extent` gives the far edge of the line: index 5 in one column of 50
    // pixel cells gives 6 and an edge at 300.
    const line = Math.floor(index / this.cellsPerLine) + 1;
    const { width, height } = this.size;
    if (this.scrollsSideways) this.scrollTo(this.extent(line, width, this._spaceX) - this.width, 0);
    else this.scrollTo(0, this.extent(line, height, this._spaceY) - this.height);
  }

  override touchBegan(touch: Touch2D): void {
    super.touchBegan(touch);
    // Whether the touch was a tap is known only at its end.
    touch.follow({ moved() {}, ended: () => this.tapped(touch) });
  }

  protected override innerWidth(): number {
    // Calculated from the number of entries, because children exist only for the visible ones.
    return this.extent(this.scrollsSideways ? this.lines : this.cellsPerLine, this.size.width, this._spaceX);
  }
  protected override innerHeight(): number {
    return this.extent(this.scrollsSideways ? this.cellsPerLine : this.lines, this.size.height, this._spaceY);
  }
  protected override contentWidth(): number {
    // Size of a list without its own width. Counting 0 as one column matters, since `cellsPerLine`
    // then asks for this width.
    return this.extent(this._repeatX || 1, this.size.width, this._spaceX);
  }
  protected override contentHeight(): number {
    return this.extent(this._repeatY || 1, this.size.height, this._spaceY);
  }

  protected override scrolled(): void {
    // Cells that stay in view are only placed again, not filled.
    this.layOut();
  }

  override sizeChanged(): void {
    super.sizeChanged();
    this.layOut();
  }

  protected override onDestroyed(): void {
    super.onDestroyed();
    // The nodes are children and already destroyed by now.
    this.shown = [];
    this.unused = [];
  }

  private tapped(touch: Touch2D): void {
    if (!this.selectEnable || !touch.clicked) return;
    // The cell must contain both the start and the end of the touch. A tap in a gap finds none.
    const places = [touch, { x: touch.startX, y: touch.startY }];
    const cell = this.shown.find(({ node }) => places.every((place) => isInside(node, place)));
    if (cell) this.selectedIndex = cell.index;
  }

  /** Cells across the scroll direction. */
  private get cellsPerLine(): number {
    if (this.scrollsSideways) return this._repeatY || 1;
    // The last column needs no gap, hence the space added to the width: 320 pixels with cells of
    // 100 and gaps of 10 give 330 / 110 = 3. At least 1, as `lines` divides by it.
    return this._repeatX || Math.max(1, Math.floor((this.width + this._spaceX) / (this.size.width + this._spaceX)));
  }
  private get lines(): number {
    return Math.ceil(this._array.length / this.cellsPerLine);
  }
  /**
   * Reading it the first time makes a cell, which `layOut` then takes from `unused`. Without
   * `makeCell` the 0 isn't kept, so a later one is still measured.
   */
  private get size(): { width: number; height: number } {
    if (this.cellSize || !this.makeCell) return this.cellSize ?? { width: 0, height: 0 };
    const cell = this.newCell();
    this.unused.push(cell);
    this.cellSize = { width: cell.node.width * cell.node.scaleX, height: cell.node.height * cell.node.scaleY };
    return this.cellSize;
  }

  private extent(count: number, size: number, space: number): number {
    // One gap fewer than cells; the maximum keeps 0 cells from giving a negative size.
    return Math.max(0, count * (size + space) - space);
  }

  private newCell(): Cell {
    const node = this.makeCell!();
    node.visible = false;
    this.addChild(node);
    // Read after `addChild`, which applies margins and so may move the node.
    return { node, index: -1, isOutdated: false, x: node.x - node.pivotX, y: node.y - node.pivotY };
  }

  /** Creates and places the visible cells, and fills those with another entry than before. */
  private layOut(): void {
    // Whether it clips depends on the scroll range.
    this.invalidate();
    // An empty array still goes on while cells are shown, because these have to be hidden.
    if (!this.makeCell || this.destroyed || !(this._array.length || this.shown.length)) return;
    const [first, last] = this.inSight();
    for (const cell of this.shown) if (cell.index < first || cell.index > last) this.recycle(cell);
    const before = new Map(this.shown.filter((cell) => cell.index >= 0).map((cell) => [cell.index, cell]));
    this.shown = [];
    for (let index = first; index <= last; index++) {
      // A cell that already shows the entry comes first, since it needn't be filled again.
      const cell = before.get(index) ?? this.unused.pop() ?? this.newCell();
      this.shown.push(cell);
      this.placeCell(cell, index);
    }
  }

  private recycle(cell: Cell): void {
    // Makes `placeCell` fill it for whichever entry comes next, even the same one.
    cell.index = -1;
    cell.node.visible = false;
    this.unused.push(cell);
  }

  private placeCell(cell: Cell, index: number): void {
    const lane = index % this.cellsPerLine;
    const line = Math.floor(index / this.cellsPerLine);
    const [column, row] = this.scrollsSideways ? [line, lane] : [lane, line];
    // The render handler may change the pivot.
    cell.node.x = cell.x + cell.node.pivotX + column * (this.size.width + this._spaceX);
    cell.node.y = cell.y + cell.node.pivotY + row * (this.size.height + this._spaceY);
    if (cell.index === index && !cell.isOutdated) return;
    cell.index = index;
    cell.isOutdated = false;
    cell.node.visible = true;
    this._renderHandler?.(cell.node, index);
  }

  /** First and last visible entry. */
  private inSight(): [number, number] {
    const sideways = this.scrollsSideways;
    const step = (sideways ? this.size.width + this._spaceX : this.size.height + this._spaceY) || Infinity;
    const [from, room] = sideways ? [this.scrollX, this.width] : [this.scrollY, this.height];
    // A list pulled beyond its start has a negative position: -30 / 50 rounds down to -1, which
    // becomes 0.
    const firstLine = Math.max(0, Math.floor(from / step));
    const lastLine = Math.floor((from + room) / step);
    return [firstLine * this.cellsPerLine, Math.min(this._array.length, (lastLine + 1) * this.cellsPerLine) - 1];
  }
}
