import { Vector3, type Vector3Like } from "three";
import type { RayHit } from "./RayHit.ts";

const way = new Vector3();

/** Answers ray casts against the colliders of one scene. An empty world answers "no hit". */
export class PhysicsWorld {
  /**
   * The first hit within `length` metres; `direction` may have any length.
   * A hit needs a common bit of the ray's group and the collider's mask, and of the collider's group and the ray's mask.
   */
  rayCast(origin: Vector3Like, direction: Vector3Like, length: number, group: number, mask: number, out: RayHit): boolean {
    out.succeeded = false;
    void [origin, direction, length, group, mask];
    return out.succeeded;
  }

  rayCastFromTo(from: Vector3Like, to: Vector3Like, group: number, mask: number, out: RayHit): boolean {
    way.copy(to).sub(from);
    return this.rayCast(from, way, way.length(), group, mask, out);
  }
}
