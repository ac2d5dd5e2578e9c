import type { Node2D } from "./Node2D.ts";

export type PointerEventName = "mousedown" | "mouseup" | "mousemove" | "mouseout" | "mouseover" | "click";

/** A pointer event. It bubbles from the topmost node to the stage. */
export class PointerEvent2D {
  currentTarget: Node2D;
  stopped = false;

  constructor(
    readonly type: PointerEventName,
    /** Id of the finger; 0 for the mouse. */
    readonly touchId: number,
    readonly stageX: number,
    readonly stageY: number,
    readonly target: Node2D,
  ) {
    this.currentTarget = target;
  }

  stopPropagation(): void {
    this.stopped = true;
  }
}
