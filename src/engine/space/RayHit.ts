import { Vector3 } from "three";
import type { Node3D } from "./Node3D.ts";

/** What a ray met first. `point`, `normal` and `node` only count when it `succeeded`. */
export class RayHit {
  succeeded = false;
  readonly point = new Vector3();
  /** Of length 1, on the side that the ray came from. */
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
