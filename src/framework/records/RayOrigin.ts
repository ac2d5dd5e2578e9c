import { pool } from "../../engine/base/pool.ts";
import type { RayHit } from "../../engine/space/RayHit.ts";
import { Vector3Ex } from "../geometry/Vector3Ex.ts";

/** A queued raycast. */
export class RayOrigin {
  readonly origin = new Vector3Ex();
  readonly direction = new Vector3Ex();
  collisionGroup = 0;
  collisonMask = 0;
  distance = 0;
  onDone!: (hit: RayHit) => void;

  static create(): RayOrigin {
    return pool.take("RayOrigin", () => new RayOrigin());
  }

  recover(): void {
    pool.give("RayOrigin", this);
  }
}
