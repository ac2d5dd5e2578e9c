import { runningTimer } from "../time/runningTimer.ts";
import { Node2D } from "./Node2D.ts";
import { ScrollAxis } from "./ScrollAxis.ts";
import type { Touch2D } from "./Touch2D.ts";

/** Distance from which a touch scrolls instead of tapping, in pixels. */
const TAP_DISTANCE = 8;
/** Time after the last turn of the mouse wheel when it counts as released, in ms. */
const WHEEL_TIMEOUT = 120;

/**
 * Scrolls its children. Events: "scroll" on each change, "wheel" on each turn of the mouse wheel, "letgo" when wheel or
 * finger are released.
 */
export class Panel extends Node2D {
  /** Whether it can be pulled beyond its ends. */
  elasticEnabled = false;
  /** Set one, even to an empty string, to scroll in that direction. Default: vertically. */
  vScrollBarSkin: string | undefined;
  hScrollBarSkin: string | undefined;
  private scrollerX = new ScrollAxis();
  private scrollerY = new ScrollAxis();
  /** Position of the finger when dragging began; undefined while it may still be a tap. */
  private dragStart: number | undefined;

  constructor() {
    super();
    this.mouseEnabled = true;
  }

  /** Only clips when there is something to scroll, since masks are slow. */
  override get clips(): boolean {
    return this.maxScrollX > 0 || this.maxScrollY > 0;
  }
  override get innerX(): number {
    return -this.scrollerX.value;
  }
  override get innerY(): number {
    return -this.scrollerY.value;
  }

  get scrollX(): number {
    return this.scrollerX.value;
  }
  set scrollX(value: number) {
    this.change(() => (this.scrollerX.value = Math.min(Math.max(value, 0), this.maxScrollX)));
  }
  get scrollY(): number {
    return this.scrollerY.value;
  }
  set scrollY(value: number) {
    this.change(() => (this.scrollerY.value = Math.min(Math.max(value, 0), this.maxScrollY)));
  }
  get maxScrollX(): number {
    return Math.max(0, this.innerWidth() - this.width);
  }
  get maxScrollY(): number {
    return Math.max(0, this.innerHeight() - this.height);
  }
  get scrollsSideways(): boolean {
    return this.hScrollBarSkin !== undefined && this.vScrollBarSkin === undefined;
  }

  scrollTo(x: number, y: number): void {
    this.stopScroll();
    this.scrollX = x;
    this.scrollY = y;
  }

  /** Scrolls by a turn of the mouse wheel, in pixels. */
  turnWheel(distance: number): void {
    this.event("wheel");
    const [x, y] = this.scrollsSideways ? [distance, 0] : [0, distance];
    this.scrollTo(this.scrollX + x, this.scrollY + y);
    runningTimer.once(WHEEL_TIMEOUT, this, this.release);
  }

  /** Stops the movement after a flick. */
  stopScroll(): void {
    this.axis.stop();
    runningTimer.clear(this, this.glide);
  }

  override removeChild<T extends Node2D>(child: T): T {
    // Delayed, since it is often filled again at once.
    runningTimer.callLater(this, this.clampScroll);
    return super.removeChild(child);
  }

  override touchBegan(touch: Touch2D): void {
    // Updated first, since outdated ends would look like movement.
    this.axis.max = this.scrollsSideways ? this.maxScrollX : this.maxScrollY;
    this.axis.elastic = this.elasticEnabled;
    // A touch on a moving panel only stops it.
    if (this.axis.moving) touch.claim(this);
    this.stopScroll();
    this.dragStart = undefined;
    touch.follow(this);
  }

  moved(touch: Touch2D): void {
    const position = this.alongAxis(touch.x, touch.y);
    if (this.dragStart === undefined) {
      if (!this.isDragStart(touch) || !touch.claim(this)) return;
      this.dragStart = position;
      this.axis.grab(runningTimer.now);
    }
    const distance = this.dragStart - position;
    this.change(() => this.axis.drag(distance, runningTimer.now));
  }

  ended(_touch: Touch2D): void {
    if (this.dragStart !== undefined) this.axis.release(runningTimer.now);
    if (this.dragStart !== undefined || this.axis.moving) runningTimer.frameLoop(1, this, this.glide);
    this.dragStart = undefined;
    this.release();
  }

  /** Size of the scrolled content. */
  protected innerWidth(): number {
    return this.childrenWidth();
  }
  protected innerHeight(): number {
    return this.childrenHeight();
  }

  /** Corrects the scroll position after the content has shrunk. */
  protected clampScroll(): void {
    if (this.scrollX > this.maxScrollX) this.scrollX = this.maxScrollX;
    if (this.scrollY > this.maxScrollY) this.scrollY = this.maxScrollY;
  }

  protected scrolled(): void {}

  protected override onDestroyed(): void {
    runningTimer.clearAll(this);
  }

  private release(): void {
    this.event("letgo");
  }

  private get axis(): ScrollAxis {
    return this.scrollsSideways ? this.scrollerX : this.scrollerY;
  }

  /** Position of a point on the stage along the scrolled axis. */
  private alongAxis(stageX: number, stageY: number): number {
    const point = this.stageToLocal({ x: stageX, y: stageY });
    return this.scrollsSideways ? point.x : point.y;
  }

  private isDragStart({ x, y, startX, startY }: Touch2D): boolean {
    const [along, across] = this.scrollsSideways ? [x - startX, y - startY] : [y - startY, x - startX];
    if (Math.abs(along) < TAP_DISTANCE || Math.abs(along) < Math.abs(across)) return false;
    return this.axis.max > 0;
  }

  private glide(): void {
    this.change(() => this.axis.advance(runningTimer.delta));
    if (!this.axis.moving) runningTimer.clear(this, this.glide);
  }

  private change(change: () => void): void {
    const [x, y] = [this.scrollX, this.scrollY];
    change();
    if (x === this.scrollX && y === this.scrollY) return;
    this.invalidate();
    this.scrolled();
    this.event("scroll");
  }
}
