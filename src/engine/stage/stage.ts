import { Node2D } from "./Node2D.ts";

export type PointerKind = "down" | "move" | "up" | "cancel";

/** Height in the units of all layouts. */
const HEIGHT = 750;

class Stage extends Node2D {
  /** Pixels of the page for each unit. */
  clientScaleX = 1;
  clientScaleY = 1;
  mouseX = 0;
  mouseY = 0;
  /** Off: no node hears of new touches. */
  inputEnabled = true;
  /** Off: only one finger counts at a time. */
  multiTouch = false;

  constructor() {
    super();
    this.name = "stage";
    this.width = 1334;
    this.height = HEIGHT;
  }

  override get displayedInStage(): boolean {
    return true;
  }

  /** Size of the page in its own pixels. Higher than wide: the stage is shown turned by 90°. */
  resize(cssWidth: number, cssHeight: number): void {
    const long = Math.max(cssWidth, cssHeight);
    const short = Math.min(cssWidth, cssHeight);
    this.clientScaleX = this.clientScaleY = short / HEIGHT;
    this.width = (HEIGHT * long) / short;
  }

  /** Feeds a touch, in units of the stage. */
  pointer(_kind: PointerKind, _id: number, x: number, y: number): void {
    this.mouseX = x;
    this.mouseY = y;
  }
}

/** The root of everything that is shown. */
export const stage = new Stage();
