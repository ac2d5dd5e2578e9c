import { Node2D } from "./Node2D.ts";
import { pictures } from "./pictures.ts";

/** A picture, stretched to the node's size. */
export class Picture extends Node2D {
  private _skin = "";
  private _stateNum = 1;
  private _sizeGrid = "";

  /** Address of the picture; empty for none. */
  get skin(): string {
    return this._skin;
  }
  set skin(value: string) {
    if (this._skin === value) return;
    this._skin = value ?? "";
    this.sizeChanged();
  }

  /** Number of states, which lie one below another in the picture. Only the first one is shown. */
  get stateNum(): number {
    return this._stateNum;
  }
  set stateNum(value: number) {
    this._stateNum = value;
    this.sizeChanged();
  }

  /** Borders that aren't stretched: "top,right,bottom,left" in pixels. */
  get sizeGrid(): string {
    return this._sizeGrid;
  }
  set sizeGrid(value: string) {
    this._sizeGrid = value;
    this.invalidate();
  }

  protected override contentWidth(): number {
    return this._skin ? pictures.size(this._skin).width : 0;
  }

  protected override contentHeight(): number {
    return this._skin ? pictures.size(this._skin).height / this._stateNum : 0;
  }
}
