import type { Node2D } from "./Node2D.ts";

interface Follower {
  moved(touch: Touch2D): void;
  ended(touch: Touch2D): void;
}

/** A finger, or the mouse with its button pressed, until it is released. */
export class Touch2D {
  readonly startX: number;
  readonly startY: number;
  /** After the end: whether it was a click. Drags and cancelled touches aren't. */
  clicked = false;
  /** The node that handles this touch as a drag. */
  private owner: Node2D | undefined;
  private followers: Follower[] = [];

  constructor(
    readonly id: number,
    public x: number,
    public y: number,
    /** Nodes below the start, topmost first. */
    readonly path: readonly Node2D[],
  ) {
    this.startX = x;
    this.startY = y;
  }

  /** Notifies the follower until the touch ends. */
  follow(follower: Follower): void {
    this.followers.push(follower);
  }

  /** Claims the touch for dragging. False if another node has it. */
  claim(owner: Node2D): boolean {
    this.owner ??= owner;
    return this.owner === owner;
  }

  move(x: number, y: number): void {
    this.x = x;
    this.y = y;
    for (const follower of this.followers) follower.moved(this);
  }

  end(x: number, y: number, mayClick: boolean): void {
    this.x = x;
    this.y = y;
    this.clicked = mayClick && !this.owner;
    for (const follower of this.followers) follower.ended(this);
  }
}
