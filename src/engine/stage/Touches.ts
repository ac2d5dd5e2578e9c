import { assign } from "../base/assign.ts";
import { hitTest } from "./hitTest.ts";
import type { Node2D } from "./Node2D.ts";
import { PointerEvent2D, type PointerEventName } from "./PointerEvent2D.ts";
import { Touch2D } from "./Touch2D.ts";

export type PointerKind = "down" | "move" | "up" | "cancel";

/** Tells the nodes of a tree about fingers and the mouse. */
export class Touches {
  private readonly root: Node2D;
  private down = new Map<number, Touch2D>();
  /** The nodes under each pointer, the topmost first. */
  private over = new Map<number, readonly Node2D[]>();

  constructor(root: Node2D) {
    this.root = root;
  }

  get count(): number {
    return this.down.size;
  }

  has(id: number): boolean {
    return this.down.has(id);
  }

  /** One that is still down, wherever it has gone since. */
  find(isIt: (touch: Touch2D) => boolean): Touch2D | undefined {
    return [...this.down.values()].find(isIt);
  }

  begin(id: number, x: number, y: number): void {
    if (this.down.has(id)) this.cancel(id, x, y);
    const path = this.pathAt(x, y);
    const touch = new Touch2D(id, x, y, path);
    this.down.set(id, touch);
    this.enterAndLeave(id, x, y, path);
    for (const node of path) node.touchBegan(touch);
    send("mousedown", id, x, y, path);
  }

  /** One that comes down, or moves, while nobody may hear of it. It may still take what waits for a finger that rests there, such as a stick, and pushes that from where it is by then. */
  rest(id: number, x: number, y: number, isNew: boolean): void {
    const touch = this.down.get(id);
    if (touch && !isNew) assign(touch, { x, y });
    if (!isNew) return;
    if (touch) this.cancel(id, x, y);
    this.down.set(id, new Touch2D(id, x, y, []));
  }

  move(id: number, x: number, y: number): void {
    const path = this.pathAt(x, y);
    this.enterAndLeave(id, x, y, path);
    this.down.get(id)?.move(x, y);
    send("mousemove", id, x, y, path);
  }

  /** `clicks` is false when input was locked after the press: the nodes learn that it ended, and no more. */
  end(id: number, x: number, y: number, clicks = true): void {
    const touch = this.down.get(id);
    if (!touch) return;
    this.down.delete(id);
    touch.end(x, y, clicks);
    if (!touch.path.length) return;
    const path = this.pathAt(x, y);
    this.enterAndLeave(id, x, y, path);
    send("mouseup", id, x, y, path);
    if (touch.clicked)
      send(
        "click",
        id,
        x,
        y,
        path.filter((node) => touch.path.includes(node)),
      );
  }

  /** The system took the finger away, or the pointer left the window. */
  cancel(id: number, x: number, y: number): void {
    const touch = this.down.get(id);
    this.down.delete(id);
    touch?.end(x, y, false);
    this.enterAndLeave(id, x, y, []);
    this.over.delete(id);
    if (touch) send("mouseup", id, x, y, [this.root]);
  }

  cancelAll(): void {
    for (const { id, x, y } of this.down.values()) this.cancel(id, x, y);
  }

  private pathAt(x: number, y: number): readonly Node2D[] {
    const path: Node2D[] = [];
    for (let node = hitTest(this.root, x, y) ?? this.root; ; node = node.parent) {
      path.push(node);
      if (!node.parent) return path;
    }
  }

  private enterAndLeave(id: number, x: number, y: number, path: readonly Node2D[]): void {
    const before = this.over.get(id) ?? [];
    this.over.set(id, path);
    for (const node of before) if (!path.includes(node)) tell(node, new PointerEvent2D("mouseout", id, x, y, node));
    for (const node of path) if (!before.includes(node)) tell(node, new PointerEvent2D("mouseover", id, x, y, node));
  }
}

function tell(node: Node2D, event: PointerEvent2D): void {
  event.currentTarget = node;
  node.event(event.type, event);
}

/** The event climbs from the topmost node until somebody stops it. */
function send(type: PointerEventName, id: number, x: number, y: number, path: readonly Node2D[]): void {
  const target = path[0];
  if (!target) return;
  const event = new PointerEvent2D(type, id, x, y, target);
  for (const node of path) {
    tell(node, event);
    if (event.stopped) return;
  }
}
