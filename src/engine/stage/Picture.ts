import { Node2D } from "./Node2D.ts";
import { pictures } from "./pictures.ts";

/** Shows one picture, stretched to its size. */
export class Picture extends Node2D {
  private _skin = "";
  private _stateNum = 1;
  private _sizeGrid = "";

  /** The picture's address; empty shows nothing. */
  get skin(): string {
    return this._skin;
  }
  set skin(value: string) {
    if (this._skin === value) return;
    this._skin = value ?? "";
    this.sizeChanged();
  }

  /** How many states stand one below the other in the picture; the first is shown. */
  get stateNum(): number {
    return this._stateNum;
  }
  set stateNum(value: number) {
    this._stateNum = value;
    this.sizeChanged();
  }

  /** Borders that keep their size when the picture is stretched: "top,right,bottom,left" in pixels. */
  get sizeGrid(): string {
    return this._sizeGrid;
  }
  set sizeGrid(value: string) {
    this._sizeGrid = value;
    this.lookChanged();
  }

  protected override contentWidth(): number {
    return this._skin ? pictures.size(this._skin).width : 0;
  }

  protected override contentHeight(): number {
    return this._skin ? pictures.size(this._skin).height / this._stateNum : 0;
  }
}
