import type { Node2D } from "./Node2D.ts";

export type PointerEventName = "mousedown" | "mouseup" | "mousemove" | "mouseout" | "mouseover" | "click";

/** A touch as the nodes under it see it. It climbs from the topmost node to the stage. */
export class PointerEvent2D {
  currentTarget: Node2D;
  stopped = false;

  constructor(
    readonly type: PointerEventName,
    /** Tells fingers apart; the mouse is 0. */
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
