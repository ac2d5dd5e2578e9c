import { Vector3 } from "three";
import type { Node3D } from "./Node3D.ts";

/** Result of a ray cast. The other fields are only valid when it `succeeded`. */
export class RayHit {
  succeeded = false;
  readonly point = new Vector3();
  /** Unit vector towards the origin of the ray. */
  readonly normal = new Vector3();
  node: Node3D | undefined;

  copy(other: RayHit): this {
    this.succeeded = other.succeeded;
    this.point.copy(other.point);
    this.normal.copy(other.normal);
    this.node = other.node;
    return this;
  }
}
