import { Node2D } from "./Node2D.ts";
import { Touches, type PointerKind } from "./Touches.ts";

/** Height in the units of all layouts. */
const HEIGHT = 750;

class Stage extends Node2D {
  /** Pixels of the page for each unit. */
  clientScaleX = 1;
  clientScaleY = 1;
  /** Where the last touch was. */
  mouseX = 0;
  mouseY = 0;
  /** Off: only one finger counts at a time. */
  multiTouch = false;
  private touches = new Touches(this);
  private blockers = new Set<unknown>();

  constructor() {
    super();
    this.name = "stage";
    this.mouseEnabled = true;
    this.height = HEIGHT;
    this.resize(1334, HEIGHT);
  }

  override get displayedInStage(): boolean {
    return true;
  }

  /** False: new touches reach nobody. Those that began before still end. */
  get inputEnabled(): boolean {
    return !this.blockers.size;
  }

  /** Switches touches off, until each owner that did so has allowed them again. */
  blockInput(owner: unknown): void {
    this.blockers.add(owner);
  }

  allowInput(owner: unknown): void {
    this.blockers.delete(owner);
  }

  /** Size of the page in its own pixels. A page that is higher than wide shows the stage turned by 90°. */
  resize(cssWidth: number, cssHeight: number): void {
    const long = Math.max(cssWidth, cssHeight);
    const short = Math.min(cssWidth, cssHeight);
    if (!short) return;
    this.clientScaleX = this.clientScaleY = short / HEIGHT;
    this.width = (HEIGHT * long) / short;
  }

  /** Feeds a touch, in units of the stage. */
  pointer(kind: PointerKind, id: number, x: number, y: number): void {
    this.mouseX = x;
    this.mouseY = y;
    if (kind === "up") this.touches.end(id, x, y, this.inputEnabled);
    else if (kind === "cancel") this.touches.cancel(id, x, y);
    else if (this.inputEnabled && this.counts(id)) {
      if (kind === "move") this.touches.move(id, x, y);
      else this.touches.begin(id, x, y);
    }
  }

  private counts(id: number): boolean {
    return this.multiTouch || !this.touches.count || this.touches.has(id);
  }
}

/** The root of everything that is shown. */
export const stage = new Stage();
