import { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres from the camera from which anything would lie over the whole picture. */
export const TOUCHES = 0.5;

/** Metres above the player's feet up to which nothing is to be seen but of who lies there, or is further down. */
export const LIES = 0.6;

/** Where the camera stands at this moment, and the player's feet. */
export class Vantage {
  eye = new Vector3();
  feet = new Vector3();

  /** Whether a place is further from the camera than the player, seen from above. */
  isBeyond(place: Vector3): boolean {
    return this.metresTo(place) > this.metresTo(this.feet);
  }

  /** Whether somebody whose head and other parts are at these places lies on the floor. */
  isLying([head]: readonly Vector3[]): boolean {
    return head.y < this.feet.y + LIES;
  }

  /** From the camera, seen from above. */
  metresTo(place: Vector3): number {
    return Math.hypot(place.x - this.eye.x, place.z - this.eye.z);
  }
}
