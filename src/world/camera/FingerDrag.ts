import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { PointerEvent2D } from "../../engine/stage/PointerEvent2D.ts";
import { stage } from "../../engine/stage/stage.ts";

export interface DragHandlers {
  onDown?(): void;
  /** Pixels of the stage since the last call. */
  onMove(dx: number, dy: number): void;
  onUp?(): void;
}

/** Follows the last finger that went down on an area, until it lifts or leaves the area: nobody may have heard how an earlier one was lifted. That one counts again once it moves. One that rests there already needn't come down anew. */
export class FingerDrag {
  private finger: number | undefined;
  private readonly fingers = new Set<number>();
  private last = { x: 0, y: 0 };

  constructor(
    private readonly area: Node2D,
    private readonly handlers: DragHandlers,
  ) {
    area.on("mousedown", this, this.down).on("mouseout", this, this.up);
    const waiting = stage.touchOn(area);
    if (waiting) this.add(waiting.id, waiting.x, waiting.y);
  }

  end(): void {
    this.finger = undefined;
    this.fingers.clear();
    this.area.offAllCaller(this);
    stage.offAllCaller(this);
  }

  private down({ touchId, stageX, stageY }: PointerEvent2D): void {
    this.add(touchId, stageX, stageY);
  }

  private add(finger: number, x: number, y: number): void {
    if (!this.fingers.size) stage.on("mousemove", this, this.move).on("mouseup", this, this.up);
    this.fingers.add(finger);
    this.take(finger, x, y);
  }

  private take(finger: number, x: number, y: number): void {
    this.finger = finger;
    this.last = { x, y };
    this.handlers.onDown?.();
  }

  private move({ touchId, stageX: x, stageY: y }: PointerEvent2D): void {
    if (this.finger === undefined && this.fingers.has(touchId)) return this.take(touchId, x, y);
    const [dx, dy] = [x - this.last.x, y - this.last.y];
    if (touchId !== this.finger || (!dx && !dy)) return;
    this.last = { x, y };
    this.handlers.onMove(dx, dy);
  }

  private up({ touchId }: PointerEvent2D): void {
    this.fingers.delete(touchId);
    if (!this.fingers.size) stage.offAllCaller(this);
    if (touchId !== this.finger) return;
    this.finger = undefined;
    this.handlers.onUp?.();
  }
}
