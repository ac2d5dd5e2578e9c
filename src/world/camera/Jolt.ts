import type { Transform } from "../../engine/space/Transform.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";

/** Duration in ms. */
const DURATION = 240;
/** Greatest angle by which the picture rolls, in degrees. */
const ROLL = 1.7;
/** Greatest distance by which the camera moves up and down, in metres. */
const HEIGHT = 0.05;
/** Speed of the shaking, in radians per ms. */
const FREQUENCY = 0.055;

/** Shakes the picture at a blow. */
export class Jolt {
  private at = -Infinity;
  private strength = 0;

  /** `strength`: 1 for the victim, less for the striker. */
  begin(strength: number): void {
    this.at = matchTimer.now;
    this.strength = strength;
  }

  /** Called in each tick, when the camera has its place. */
  shake(camera: Transform): void {
    const passed = matchTimer.now - this.at;
    if (passed > DURATION) return;
    const rest = this.strength * (1 - passed / DURATION) ** 2;
    const { x, y } = camera.localRotationEuler;
    camera.localRotationEuler = new Vector3(x, y, ROLL * rest * Math.cos(passed * FREQUENCY));
    const place = camera.localPosition;
    camera.localPosition = place.setY(place.y - HEIGHT * rest * Math.cos(passed * FREQUENCY * 1.3));
  }
}
