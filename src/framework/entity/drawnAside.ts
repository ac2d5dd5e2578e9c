import type { Animator3D } from "../../engine/space/Animator3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

/** Offset at which a body is drawn beside its place, to keep clear of walls and others. */
export const drawnAside = (animator: Animator3D | undefined): Vector3 =>
  animator?.lean?.aside?.().clone() ?? new Vector3();
