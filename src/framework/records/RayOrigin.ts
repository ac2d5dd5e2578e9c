import { pool } from "../../engine/base/pool.ts";
import type { RayHit } from "../../engine/space/RayHit.ts";
import { Vector3Ex } from "../geometry/Vector3Ex.ts";

/** A ray that waits to be cast. Who orders it sets every field. */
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
