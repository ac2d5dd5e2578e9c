import type { Transform } from "../../engine/space/Transform.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";

/** ms, degrees that the picture rolls, metres that it jumps, and how quickly it does so. */
const SHAKE = { time: 240, roll: 1.7, up: 0.05, pace: 0.055 } as const;

/** A blow that is felt: the picture trembles. */
export class Jolt {
  private at = -Infinity;
  private strength = 0;

  /** `strength`: 1 for who is hit, less for who strikes. */
  begin(strength: number): void {
    this.at = matchTimer.now;
    this.strength = strength;
  }

  /** Called in each tick, once the camera stands where it would without the blow. */
  shake(camera: Transform): void {
    const passed = matchTimer.now - this.at;
    if (passed > SHAKE.time) return;
    const rest = this.strength * (1 - passed / SHAKE.time) ** 2;
    const { x, y } = camera.localRotationEuler;
    camera.localRotationEuler = new Vector3(x, y, SHAKE.roll * rest * Math.cos(passed * SHAKE.pace));
    const place = camera.localPosition;
    camera.localPosition = place.setY(place.y - SHAKE.up * rest * Math.cos(passed * SHAKE.pace * 1.3));
  }
}
