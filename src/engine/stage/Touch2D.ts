import type { Node2D } from "./Node2D.ts";

interface Follower {
  moved(touch: Touch2D): void;
  ended(touch: Touch2D): void;
}

/** A finger on the stage, or the mouse with its button down, from press to release. */
export class Touch2D {
  readonly startX: number;
  readonly startY: number;
  /** Once it has ended: whether that was a click. Who dragged something, or was taken away by the system, clicks nothing. */
  clicked = false;
  /** Who drags something with this finger. */
  private owner: Node2D | undefined;
  private followers: Follower[] = [];

  constructor(
    readonly id: number,
    public x: number,
    public y: number,
    /** The nodes that it came down on, the topmost first. */
    readonly path: readonly Node2D[],
  ) {
    this.startX = x;
    this.startY = y;
  }

  /** Follows this finger wherever it goes. */
  follow(follower: Follower): void {
    this.followers.push(follower);
  }

  /** False when somebody else already drags with this finger. */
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
