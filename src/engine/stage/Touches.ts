import { assign } from "../base/assign.ts";
import { hitTest } from "./hitTest.ts";
import type { Node2D } from "./Node2D.ts";
import { PointerEvent2D, type PointerEventName } from "./PointerEvent2D.ts";
import { Touch2D } from "./Touch2D.ts";

export type PointerKind = "down" | "move" | "up" | "cancel";

/** Dispatches pointer events to a tree of nodes. */
export class Touches {
  private readonly root: Node2D;
  private touches = new Map<number, Touch2D>();
  /** Nodes below each pointer, topmost first. */
  private hovered = new Map<number, readonly Node2D[]>();

  constructor(root: Node2D) {
    this.root = root;
  }

  get count(): number {
    return this.touches.size;
  }

  has(id: number): boolean {
    return this.touches.has(id);
  }

  /** An active touch that matches. */
  find(matches: (touch: Touch2D) => boolean): Touch2D | undefined {
    return [...this.touches.values()].find(matches);
  }

  begin(id: number, x: number, y: number): void {
    if (this.touches.has(id)) this.cancel(id, x, y);
    const path = this.pathAt(x, y);
    const touch = new Touch2D(id, x, y, path);
    this.touches.set(id, touch);
    this.enterAndLeave(id, x, y, path);
    for (const node of path) node.touchBegan(touch);
    bubble("mousedown", id, x, y, path);
  }

  /** Tracks a touch while input is blocked, without events. Controls such as the stick can take it over afterwards. */
  trackSilently(id: number, x: number, y: number, isNew: boolean): void {
    const touch = this.touches.get(id);
    if (touch && !isNew) assign(touch, { x, y });
    if (!isNew) return;
    if (touch) this.cancel(id, x, y);
    this.touches.set(id, new Touch2D(id, x, y, []));
  }

  move(id: number, x: number, y: number): void {
    const path = this.pathAt(x, y);
    this.enterAndLeave(id, x, y, path);
    this.touches.get(id)?.move(x, y);
    bubble("mousemove", id, x, y, path);
  }

  /** `clicks`: false when input is blocked, so that there is no "click". */
  end(id: number, x: number, y: number, clicks = true): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    touch.end(x, y, clicks);
    if (!touch.path.length) return;
    const path = this.pathAt(x, y);
    this.enterAndLeave(id, x, y, path);
    bubble("mouseup", id, x, y, path);
    if (touch.clicked)
      bubble(
        "click",
        id,
        x,
        y,
        path.filter((node) => touch.path.includes(node)),
      );
  }

  /** Ends a touch without a click: the system cancelled it, or the pointer left the window. */
  cancel(id: number, x: number, y: number): void {
    const touch = this.touches.get(id);
    this.touches.delete(id);
    touch?.end(x, y, false);
    this.enterAndLeave(id, x, y, []);
    this.hovered.delete(id);
    if (touch) bubble("mouseup", id, x, y, [this.root]);
  }

  cancelAll(): void {
    for (const { id, x, y } of this.touches.values()) this.cancel(id, x, y);
  }

  private pathAt(x: number, y: number): readonly Node2D[] {
    const path: Node2D[] = [];
    for (let node = hitTest(this.root, x, y) ?? this.root; ; node = node.parent) {
      path.push(node);
      if (!node.parent) return path;
    }
  }

  private enterAndLeave(id: number, x: number, y: number, path: readonly Node2D[]): void {
    const before = this.hovered.get(id) ?? [];
    this.hovered.set(id, path);
    for (const node of before) if (!path.includes(node)) notify(node, new PointerEvent2D("mouseout", id, x, y, node));
    for (const node of path) if (!before.includes(node)) notify(node, new PointerEvent2D("mouseover", id, x, y, node));
  }
}

function notify(node: Node2D, event: PointerEvent2D): void {
  event.currentTarget = node;
  node.event(event.type, event);
}

/** Sends the event from the topmost node upwards until it is stopped. */
function bubble(type: PointerEventName, id: number, x: number, y: number, path: readonly Node2D[]): void {
  const target = path[0];
  if (!target) return;
  const event = new PointerEvent2D(type, id, x, y, target);
  for (const node of path) {
    notify(node, event);
    if (event.stopped) return;
  }
}
