import type { Vector3 } from "../../engine/space/Vector3.ts";

/** The circles in which catchers turn hiders into puppets. */
export interface AbsorbService {
  /** The newest one's middle; undefined while there is none. */
  getTransPos(): Vector3 | undefined;
  /** Metres. */
  getAbsorbRadius(): number;
  /** ms that it stays. */
  getTransHasTime(): number;
}
