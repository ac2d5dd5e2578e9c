import type { Vector3 } from "../../engine/space/Vector3.ts";
import { roomBehind } from "./roomBehind.ts";

/** Share of the way to its aim that the camera moves in each tick. */
const CLOSER = 0.6;
const AWAY = 0.1;

/** Holds the camera behind whom it follows, before walls and all that would hide them. */
export class CameraArm {
  /** How far it is stretched, from 0 to 1. */
  private stretch = 1;

  /**
   * Called in each tick. `neck` is what it must see; `back` leads from the head to where the camera would like to be. Answers
   * which share of that way it goes.
   */
  reach(neck: Vector3, head: Vector3, back: Vector3): number {
    const { free, aim } = roomBehind(neck, head, back);
    this.stretch += (aim - this.stretch) * (aim < this.stretch ? CLOSER : AWAY);
    return (this.stretch = Math.min(free, this.stretch));
  }
}
