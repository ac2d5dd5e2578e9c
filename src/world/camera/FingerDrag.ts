import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { PointerEvent2D } from "../../engine/stage/PointerEvent2D.ts";
import { stage } from "../../engine/stage/stage.ts";

export interface DragHandlers {
  onDown?(): void;
  /** The finger's movement since the last call, in pixels of the stage. */
  onMove(dx: number, dy: number): void;
  onUp?(): void;
}

/** Follows the first finger on an area, until it lifts or leaves. Other fingers wait for their turn. */
export class FingerDrag {
  private finger: number | undefined;
  private last = { x: 0, y: 0 };

  constructor(
    private readonly area: Node2D,
    private readonly handlers: DragHandlers,
  ) {
    area.on("mousedown", this, this.down).on("mouseout", this, this.up);
    this.takeWaiting();
  }

  end(): void {
    this.finger = undefined;
    this.area.offAllCaller(this);
    stage.offAllCaller(this);
  }

  private down({ touchId, stageX, stageY }: PointerEvent2D): void {
    if (this.finger === undefined) this.take(touchId, stageX, stageY);
  }

  private take(finger: number, x: number, y: number): void {
    this.finger = finger;
    this.last = { x, y };
    stage.on("mousemove", this, this.move).on("mouseup", this, this.up);
    this.handlers.onDown?.();
  }

  private move({ touchId, stageX: x, stageY: y }: PointerEvent2D): void {
    const [dx, dy] = [x - this.last.x, y - this.last.y];
    if (touchId !== this.finger || (!dx && !dy)) return;
    this.last = { x, y };
    this.handlers.onMove(dx, dy);
  }

  private up({ touchId }: PointerEvent2D): void {
    if (touchId !== this.finger) return;
    this.finger = undefined;
    stage.offAllCaller(this);
    this.handlers.onUp?.();
    this.takeWaiting(touchId);
  }

  /** A finger that rests on the area needn't come down anew, unless it has just left. */
  private takeWaiting(left?: number): void {
    const waiting = stage.touchOn(this.area);
    if (waiting && waiting.id !== left) this.take(waiting.id, waiting.x, waiting.y);
  }
}
