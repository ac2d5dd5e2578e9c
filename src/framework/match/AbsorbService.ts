import type { Vector3 } from "../../engine/space/Vector3.ts";

/** The conversion circle, in which hiders become puppets. */
export interface AbsorbService {
  /** Its middle; undefined without a circle. */
  getTransPos(): Vector3 | undefined;
  /** In metres. */
  getAbsorbRadius(): number;
  /** Time until it ends, in ms. */
  getTransHasTime(): number;
}
