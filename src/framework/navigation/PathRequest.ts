import { pool } from "../../engine/base/pool.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector3Ex } from "../geometry/Vector3Ex.ts";
import type { PathFollower } from "./PathFollower.ts";

/** "Dynamic": start and target are read from their nodes when the path is searched. "DynamicStart": only the start. */
export type PathRequestType = "Static" | "Dynamic" | "DynamicStart";

/** A waiting search for a path. */
export class PathRequest {
  type: PathRequestType = "Static";
  readonly originVec = new Vector3Ex();
  readonly targetVec = new Vector3Ex();
  /** The walking character's node. */
  sp1: Node3D | undefined;
  targetSp: Node3D | undefined;
  /** Places that the path goes round if possible. */
  avoided: readonly Vector3[] | undefined;
  onDone!: (path: PathFollower) => void;

  static create(): PathRequest {
    return pool.take("PathRequest", () => new PathRequest());
  }

  recover(): void {
    this.originVec.toDefault();
    this.targetVec.toDefault();
    this.sp1 = this.targetSp = this.avoided = undefined;
    pool.give("PathRequest", this);
  }
}
