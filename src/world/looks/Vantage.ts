import { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres from the camera from which anything would lie over the whole picture. */
export const TOUCHES = 0.5;

/** Where the camera stands at this moment, and the player's feet. */
export class Vantage {
  eye = new Vector3();
  feet = new Vector3();

  /** Whether a place is further from the camera than the player, seen from above. */
  isBeyond(place: Vector3): boolean {
    return this.metresTo(place) > this.metresTo(this.feet);
  }

  /** From the camera, seen from above. */
  metresTo(place: Vector3): number {
    return Math.hypot(place.x - this.eye.x, place.z - this.eye.z);
  }
}
