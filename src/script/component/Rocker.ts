import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { hitTest } from "../../engine/stage/hitTest.ts";
import type { Point } from "../../engine/stage/Point.ts";
import { stage } from "../../engine/stage/stage.ts";
import type { Touch2D } from "../../engine/stage/Touch2D.ts";
import { timer } from "../../engine/time/timer.ts";
import { RockerUI } from "../../ui/item/RockerUI.ts";

/** `angle`: whole degrees, 0 is down, 90 right, 180 up, 270 left, -1 after `removeControl`. `strength`: 0 to 1. */
export type StickHandler = (angle: number, strength: number) => void;

/** Virtual joystick. It follows one finger, also outside its area, and calls the handler in every tick of the drag. */
export class Rocker extends RockerUI {
  angle = -1;
  per = 0;
  /** Minimum strength of a stick that is off its centre. */
  startPer = 0.5;
  private handler: StickHandler | undefined;
  private finger: Touch2D | undefined;

  /** Distance from the centre to the rim, in pixels. */
  get radius(): number {
    return this.width / 2;
  }

  bindControl(handler: StickHandler): void {
    this.handler = handler;
    this.removeControl();
    this.mouseEnabled = true;
    this.takeWaiting();
  }

  /** Starts a drag with a finger that already rests on the joystick when that appears or is uncovered. */
  takeWaiting(): void {
    timer.frameLoop(1, this, this.lookForThumb);
    this.lookForThumb();
  }

  private lookForThumb(): void {
    const waiting = this.visible && !this.finger && stage.touchFrom(this);
    if (waiting && this.isUncovered(waiting)) this.take(waiting);
  }

  private isUncovered({ startX, startY }: Touch2D): boolean {
    let top = hitTest(stage, startX, startY);
    while (top && top !== this) top = top.parent;
    return top === this;
  }

  /** Ends the drag. The next touch starts a new one. */
  removeControl(): void {
    this.letGo();
    this.report();
  }

  /** Plays the hint animation until the next touch. */
  playMoveAni(): void {
    this.ani1.play(0, true);
  }

  endMoveAni(): void {
    if (!this.ani1.isPlaying) return;
    this.ani1.stop();
    this.placeStick({ x: this.radius, y: this.radius });
  }

  override touchBegan(touch: Touch2D): void {
    super.touchBegan(touch);
    this.endMoveAni();
    this.take(touch);
  }

  protected override onAwake(): void {
    super.onAwake();
    this.startPer = ConfigMgr.instance.getGlobalCfg().rockerMinStrength.value;
  }

  private take(touch: Touch2D): void {
    if (this.finger || !this.handler) return;
    this.finger = touch;
    touch.follow({ moved: (moved) => this.push(moved), ended: (ended) => this.lift(ended) });
    this.push(touch);
    timer.frameLoop(1, this, this.report);
  }

  private push(touch: Touch2D): void {
    if (touch !== this.finger) return;
    const point = this.stageToLocal(touch);
    const [x, y] = [point.x - this.roker.x, point.y - this.roker.y];
    const way = Math.atan2(x, y);
    this.angle = (Math.round((way * 180) / Math.PI) + 360) % 360;
    this.per = Math.min(1, Math.hypot(x, y) / this.radius);
    this.placeStick(this.per < 1 ? point : this.rimAt(way));
  }

  private rimAt(way: number): Point {
    const { radius } = this;
    return { x: Math.round(radius + radius * Math.sin(way)), y: Math.round(radius + radius * Math.cos(way)) };
  }

  private placeStick({ x, y }: Point): void {
    this.stick.x = x;
    this.stick.y = y;
  }

  private report(): void {
    if (this.per > 0) this.per = Math.max(this.per, this.startPer);
    this.handler?.(this.angle, this.per);
  }

  private lift(touch: Touch2D): void {
    if (touch !== this.finger) return;
    const { angle } = this;
    this.letGo();
    this.takeWaiting();
    this.handler?.(angle, 0);
  }

  private letGo(): void {
    timer.clearAll(this);
    this.finger = undefined;
    this.angle = -1;
    this.per = 0;
    this.placeStick({ x: this.radius, y: this.radius });
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/Rocker": Rocker;
  }
}
