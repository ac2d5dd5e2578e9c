import type { Vector3 } from "../../engine/space/Vector3.ts";
import { freeShare } from "./freeShare.ts";

/** Metres above the camera that it wants free, and by which it goes lower otherwise. */
const ABOVE = 1;
const LOWER = 0.45;
/** Share of the way to its aim that it moves in each tick. */
const DOWN = 0.25;
const UP = 0.1;

/** Lets the camera duck while it follows somebody through a door, whose arch would fill the picture. */
export class Headroom {
  private lower = 0;

  /** Called in each tick. `back` leads from the head to where the camera usually stands; answers how many metres lower that is now. */
  lack(head: Vector3, back: Vector3): number {
    const aim = this.isUnderArch(head, back) ? LOWER : 0;
    return (this.lower += (aim - this.lower) * (aim ? DOWN : UP));
  }

  /** There is something above that ends before a lower way does: no wall. */
  private isUnderArch(head: Vector3, back: Vector3): boolean {
    const above = freeShare(head, back.clone().setY(back.y + ABOVE));
    return above < 1 && freeShare(head, back.clone().setY(back.y - LOWER)) > above;
  }
}
