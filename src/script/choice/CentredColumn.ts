import { SoundMgr } from "../../core/SoundMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import type { Panel } from "../../engine/stage/Panel.ts";
import { tweens } from "../../engine/time/tweens.ts";

export interface ColumnCell extends Node2D {
  /** Index in the column. */
  index: number;
  showSelected(selectedIndex: number): void;
}

interface Settings {
  /** Pixels from cell to cell, and distance from the middle at which a cell begins to grow. */
  step: number;
  reach: number;
  onChoose: (index: number) => void;
  /** Called when scrolling begins, and when the column rests again. */
  onHold?: (held: boolean) => void;
}

/** Scale of the cells far from the middle. */
const SMALL_SCALE = 0.8;
/** Scroll times in ms: to a touched cell, and at most to the nearest one. */
const SELECT_TIME = 100;
const SNAP_TIME = 50;

/** Vertical list that selects the cell in its middle and always rests on a cell. */
export class CentredColumn {
  private cells: readonly ColumnCell[] = [];
  private chosen = -1;

  constructor(
    private readonly panel: Panel,
    private readonly settings: Settings,
  ) {
    panel.vScrollBarSkin = "";
    panel.on("scroll", this, this.arrange);
    for (const grip of ["mousedown", "wheel"]) panel.on(grip, this, this.hold);
    panel.on("letgo", this, this.rest);
  }

  /** Visible cells from top to bottom. */
  get inSight(): readonly ColumnCell[] {
    return this.cells.slice(Math.max(0, this.chosen - 2), this.chosen + 3);
  }

  /** Starts with this cell in the middle. */
  fill(cells: readonly ColumnCell[], first: number): void {
    this.cells = cells;
    for (const [index, cell] of cells.entries()) {
      cell.index = index;
      cell.y = this.middle + this.settings.step * index;
      cell.on("click", this, () => this.moveTo(cell, SELECT_TIME));
      this.panel.addChild(cell);
    }
    // Space that lets the last cell reach the middle.
    const { width } = this.panel;
    this.panel.addChild(assign(new Node2D(), { width, height: this.middle, y: cells.at(-1)!.y }));
    this.panel.scrollY = cells[first].y - this.middle;
    this.arrange();
  }

  private get middle(): number {
    return this.panel.height / 2;
  }

  private distance(cell: ColumnCell): number {
    return Math.abs(this.panel.scrollY + this.middle - cell.y);
  }

  private nearest(): ColumnCell {
    return this.cells.reduce((best, cell) => (this.distance(cell) < this.distance(best) ? cell : best));
  }

  private hold(): void {
    tweens.stopAll(this.panel);
    this.settings.onHold?.(true);
  }

  private rest(): void {
    this.panel.stopScroll();
    const cell = this.nearest();
    this.moveTo(cell, (1 - this.distance(cell) / this.settings.step) * SNAP_TIME);
  }

  private moveTo(cell: ColumnCell, ms: number): void {
    tweens.stopAll(this.panel);
    tweens.to(this.panel, { scrollY: cell.y - this.middle }, ms);
    this.settings.onHold?.(false);
  }

  private arrange(): void {
    for (const cell of this.cells) this.place(cell);
    const { index } = this.nearest();
    if (index === this.chosen) return;
    if (this.chosen >= 0) SoundMgr.instance.playSoundByName(index > this.chosen ? "clickPushUp" : "clickPushDown");
    this.chosen = index;
    for (const cell of this.cells) cell.showSelected(index);
    this.settings.onChoose(index);
  }

  /** Scales the cells by their distance from the middle, and sorts them by it. */
  private place(cell: ColumnCell): void {
    const nearness = Math.max(0, 1 - this.distance(cell) / this.settings.reach);
    cell.scaleX = cell.scaleY = SMALL_SCALE + nearness * (1 - SMALL_SCALE);
    cell.zOrder = Math.round(nearness * 100);
  }
}
