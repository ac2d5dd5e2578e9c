import { runningTimer } from "../time/runningTimer.ts";
import { Node2D } from "./Node2D.ts";
import { ScrollAxis } from "./ScrollAxis.ts";
import type { Touch2D } from "./Touch2D.ts";

/** A finger that moved less than this taps; it doesn't scroll. Pixels. */
const TAP = 8;
/** ms without a turn after which the mouse's wheel counts as let go. */
const WHEEL_RESTS = 120;

/**
 * Scrolls its children, and clips them then. Events: "scroll" on every change, "wheel" at each turn of the mouse's wheel,
 * "letgo" when that rests, or when a finger that came down on it is lifted, wherever that is.
 */
export class Panel extends Node2D {
  /** May be pulled past its ends and springs back. */
  elasticEnabled = false;
  /** Once set, even to nothing, this direction scrolls. With neither set, a panel scrolls up and down. */
  vScrollBarSkin: string | undefined;
  hScrollBarSkin: string | undefined;
  private across = new ScrollAxis();
  private down = new ScrollAxis();
  /** Where along the axis the finger was when dragging began; undefined while it may still be a tap. */
  private grabbedAt: number | undefined;

  constructor() {
    super();
    this.mouseEnabled = true;
  }

  /** What stands out of one that needn't scroll is shown: each mask tears the screen into more pieces to draw. */
  override get clips(): boolean {
    return this.maxScrollX > 0 || this.maxScrollY > 0;
  }
  override get innerX(): number {
    return -this.across.value;
  }
  override get innerY(): number {
    return -this.down.value;
  }

  get scrollX(): number {
    return this.across.value;
  }
  set scrollX(value: number) {
    this.change(() => (this.across.value = Math.min(Math.max(value, 0), this.maxScrollX)));
  }
  get scrollY(): number {
    return this.down.value;
  }
  set scrollY(value: number) {
    this.change(() => (this.down.value = Math.min(Math.max(value, 0), this.maxScrollY)));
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

  /** The mouse's wheel turns over it by so many pixels. */
  turnWheel(distance: number): void {
    this.event("wheel");
    const [across, down] = this.scrollsSideways ? [distance, 0] : [0, distance];
    this.scrollTo(this.scrollX + across, this.scrollY + down);
    runningTimer.once(WHEEL_RESTS, this, this.letGo);
  }

  /** Ends the run that follows a swipe. */
  stopScroll(): void {
    this.axis.stop();
    runningTimer.clear(this, this.run);
  }

  override removeChild<T extends Node2D>(child: T): T {
    // Later, since it may be filled again at once.
    runningTimer.callLater(this, this.keepWithin);
    return super.removeChild(child);
  }

  override touchBegan(touch: Touch2D): void {
    // First of all: measured by old ends, a resting panel may seem to run.
    this.axis.max = this.scrollsSideways ? this.maxScrollX : this.maxScrollY;
    this.axis.elastic = this.elasticEnabled;
    // A tap on a running panel only stops it.
    if (this.axis.moving) touch.claim(this);
    this.stopScroll();
    this.grabbedAt = undefined;
    touch.follow(this);
  }

  moved(touch: Touch2D): void {
    const at = this.along(touch.x, touch.y);
    if (this.grabbedAt === undefined) {
      if (!this.begins(touch) || !touch.claim(this)) return;
      this.grabbedAt = at;
      this.axis.grab(runningTimer.now);
    }
    const distance = this.grabbedAt - at;
    this.change(() => this.axis.drag(distance, runningTimer.now));
  }

  ended(_touch: Touch2D): void {
    if (this.grabbedAt !== undefined) this.axis.release(runningTimer.now);
    if (this.grabbedAt !== undefined || this.axis.moving) runningTimer.frameLoop(1, this, this.run);
    this.grabbedAt = undefined;
    this.letGo();
  }

  /** The size of all that may be scrolled. */
  protected innerWidth(): number {
    return this.childrenWidth();
  }
  protected innerHeight(): number {
    return this.childrenHeight();
  }

  /** There may be less to scroll than before. */
  protected keepWithin(): void {
    if (this.scrollX > this.maxScrollX) this.scrollX = this.maxScrollX;
    if (this.scrollY > this.maxScrollY) this.scrollY = this.maxScrollY;
  }

  protected scrolled(): void {}

  protected override onDestroyed(): void {
    runningTimer.clearAll(this);
  }

  private letGo(): void {
    this.event("letgo");
  }

  private get axis(): ScrollAxis {
    return this.scrollsSideways ? this.across : this.down;
  }

  /** A place on the stage, measured along the scrolled direction in the panel's own pixels. */
  private along(stageX: number, stageY: number): number {
    const point = this.stageToLocal({ x: stageX, y: stageY });
    return this.scrollsSideways ? point.x : point.y;
  }

  private begins({ x, y, startX, startY }: Touch2D): boolean {
    const [along, across] = this.scrollsSideways ? [x - startX, y - startY] : [y - startY, x - startX];
    if (Math.abs(along) < TAP || Math.abs(along) < Math.abs(across)) return false;
    return this.axis.max > 0;
  }

  private run(): void {
    this.change(() => this.axis.run(runningTimer.delta));
    if (!this.axis.moving) runningTimer.clear(this, this.run);
  }

  private change(change: () => void): void {
    const [x, y] = [this.scrollX, this.scrollY];
    change();
    if (x === this.scrollX && y === this.scrollY) return;
    this.lookChanged();
    this.scrolled();
    this.event("scroll");
  }
}
