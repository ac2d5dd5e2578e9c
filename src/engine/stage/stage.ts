import { hits } from "./HitArea.ts";
import { Node2D } from "./Node2D.ts";
import type { Touch2D } from "./Touch2D.ts";
import { Touches, type PointerKind } from "./Touches.ts";

/** Parts of the page covered by display cutouts and round corners, in CSS pixels. */
export interface Cutouts {
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}

const NO_CUTOUTS: Cutouts = { left: 0, right: 0, top: 0, bottom: 0 };

/** Height of the stage in its own units, for which layouts are designed. */
const STAGE_HEIGHT = 750;

class Stage extends Node2D {
  /** CSS pixels per unit. */
  clientScaleX = 1;
  clientScaleY = 1;
  /** Width that a display cutout may cover at each end, in units. No texts or buttons belong there. */
  cutLeft = 0;
  cutRight = 0;
  /** Position of the last touch. */
  mouseX = 0;
  mouseY = 0;
  /** Whether several fingers count at once; else a new one replaces the previous one. */
  multiTouch = false;
  private touches = new Touches(this);
  private blockers = new Set<unknown>();

  constructor() {
    super();
    this.name = "stage";
    this.mouseEnabled = true;
    this.height = STAGE_HEIGHT;
    this.resize(1334, STAGE_HEIGHT);
  }

  override get displayedInStage(): boolean {
    return true;
  }

  /** Whether new touches are accepted. */
  get inputEnabled(): boolean {
    return !this.blockers.size;
  }

  /** Blocks new touches until each owner has called `allowInput`. */
  blockInput(owner: unknown): void {
    this.blockers.add(owner);
  }

  allowInput(owner: unknown): void {
    this.blockers.delete(owner);
  }

  /** Sets the size of the page in CSS pixels. In portrait orientation the stage is rotated by 90°. */
  resize(cssWidth: number, cssHeight: number, cutouts: Cutouts = NO_CUTOUTS): void {
    const long = Math.max(cssWidth, cssHeight);
    const short = Math.min(cssWidth, cssHeight);
    if (!short) return;
    const scale = (this.clientScaleX = this.clientScaleY = short / STAGE_HEIGHT);
    const [left, right] = cssHeight > cssWidth ? [cutouts.top, cutouts.bottom] : [cutouts.left, cutouts.right];
    const width = (STAGE_HEIGHT * long) / short;
    // A turn by 180° only moves the cutout.
    const isTurned = width === this.width && left / scale !== this.cutLeft;
    this.cutLeft = left / scale;
    this.cutRight = right / scale;
    this.width = width;
    if (isTurned) this.sizeChanged();
  }

  /** The active touch that began inside a node's box, even if the node was hidden or input blocked. */
  touchFrom(node: Node2D): Touch2D | undefined {
    return this.touches.find(({ startX: x, startY: y }) => {
      const point = node.stageToLocal({ x, y });
      return hits({ x: 0, y: 0, width: node.width, height: node.height }, point.x, point.y);
    });
  }

  /** The active touch that began on this node as the topmost one. */
  touchOn(node: Node2D): Touch2D | undefined {
    return this.touches.find(({ path }) => path[0] === node);
  }

  /** Cancels all touches, when their ends may be missed. */
  cancelTouches(): void {
    this.touches.cancelAll();
  }

  /** Handles a pointer event. Positions are in units of the stage. */
  pointer(kind: PointerKind, id: number, x: number, y: number): void {
    this.mouseX = x;
    this.mouseY = y;
    if (kind === "up") this.touches.end(id, x, y, this.inputEnabled);
    else if (kind === "cancel") this.touches.cancel(id, x, y);
    else if (!this.inputEnabled) this.touches.trackSilently(id, x, y, kind === "down");
    else if (kind === "down") this.begin(id, x, y);
    else if (this.multiTouch || !this.touches.count || this.touches.has(id)) this.touches.move(id, x, y);
  }

  /** The latest finger counts, so that a resting hand doesn't block input. */
  private begin(id: number, x: number, y: number): void {
    if (!this.multiTouch) this.touches.cancelAll();
    this.touches.begin(id, x, y);
  }
}

/** The root of everything that is shown. */
export const stage = new Stage();
