import { Node2D } from "./Node2D.ts";

/** Clips its children and scrolls them. Events: "scroll" on every change, "scrollend". */
export class Panel extends Node2D {
  /** May be pulled past its ends and springs back. */
  elasticEnabled = false;
  /** Address of the bar's picture; a blank scrolls without a visible bar. */
  vScrollBarSkin = "";
  hScrollBarSkin = "";
  #scrollX = 0;
  #scrollY = 0;

  get scrollX(): number {
    return this.#scrollX;
  }
  set scrollX(value: number) {
    if (this.#scrollX === value) return;
    this.#scrollX = value;
    this.event("scroll");
  }
  get scrollY(): number {
    return this.#scrollY;
  }
  set scrollY(value: number) {
    if (this.#scrollY === value) return;
    this.#scrollY = value;
    this.event("scroll");
  }
  get maxScrollX(): number {
    return Math.max(0, super.contentWidth() - this.width);
  }
  get maxScrollY(): number {
    return Math.max(0, super.contentHeight() - this.height);
  }

  scrollTo(x: number, y: number): void {
    this.stopScroll();
    this.scrollX = Math.min(Math.max(x, 0), this.maxScrollX);
    this.scrollY = Math.min(Math.max(y, 0), this.maxScrollY);
  }

  /** Ends the run that follows a swipe. */
  stopScroll(): void {}
}
