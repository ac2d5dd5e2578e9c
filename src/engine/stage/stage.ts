import { hits } from "./HitArea.ts";
import { Node2D } from "./Node2D.ts";
import type { Touch2D } from "./Touch2D.ts";
import { Touches, type PointerKind } from "./Touches.ts";

/** Pixels of the page that cut-outs and round corners of the display take at its edges. */
export interface Cutouts {
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}

const NONE: Cutouts = { left: 0, right: 0, top: 0, bottom: 0 };

/** Height in the units of all layouts. */
const HEIGHT = 750;

class Stage extends Node2D {
  /** Pixels of the page for each unit. */
  clientScaleX = 1;
  clientScaleY = 1;
  /** Units at either end that a cut-out of the display may cover: nothing to be read or pressed belongs there. */
  cutLeft = 0;
  cutRight = 0;
  /** Where the last touch was. */
  mouseX = 0;
  mouseY = 0;
  /** Off: only one finger counts at a time, the latest. */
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
  resize(cssWidth: number, cssHeight: number, cutouts: Cutouts = NONE): void {
    const long = Math.max(cssWidth, cssHeight);
    const short = Math.min(cssWidth, cssHeight);
    if (!short) return;
    const scale = (this.clientScaleX = this.clientScaleY = short / HEIGHT);
    const [left, right] = cssHeight > cssWidth ? [cutouts.top, cutouts.bottom] : [cutouts.left, cutouts.right];
    const width = (HEIGHT * long) / short;
    // A phone turned the other way round keeps its size.
    const isTurned = width === this.width && left / scale !== this.cutLeft;
    this.cutLeft = left / scale;
    this.cutRight = right / scale;
    this.width = width;
    if (isTurned) this.sizeChanged();
  }

  /** The finger that came down within a node's box and rests there or elsewhere; also when the node wasn't to be seen then. */
  touchFrom(node: Node2D): Touch2D | undefined {
    return this.touches.find(({ startX: x, startY: y }) => {
      const point = node.stageToLocal({ x, y });
      return hits({ x: 0, y: 0, width: node.width, height: node.height }, point.x, point.y);
    });
  }

  /** The finger that came down on a node, and on nothing before it, and is still down. */
  touchOn(node: Node2D): Touch2D | undefined {
    return this.touches.find(({ path }) => path[0] === node);
  }

  /** For when nobody can tell any more which of them lift. */
  cancelTouches(): void {
    this.touches.cancelAll();
  }

  /** Feeds a touch, in units of the stage. */
  pointer(kind: PointerKind, id: number, x: number, y: number): void {
    this.mouseX = x;
    this.mouseY = y;
    if (kind === "up") this.touches.end(id, x, y, this.inputEnabled);
    else if (kind === "cancel") this.touches.cancel(id, x, y);
    else if (!this.inputEnabled) this.touches.rest(id, x, y, kind === "down");
    else if (kind === "down") this.begin(id, x, y);
    else if (this.multiTouch || !this.touches.count || this.touches.has(id)) this.touches.move(id, x, y);
  }

  /** A hand that rests somewhere on the screen keeps nobody from pressing. */
  private begin(id: number, x: number, y: number): void {
    if (!this.multiTouch) this.touches.cancelAll();
    this.touches.begin(id, x, y);
  }
}

/** The root of everything that is shown. */
export const stage = new Stage();
