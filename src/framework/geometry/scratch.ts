import { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";

/**
 * Objects for passing results, so that nothing is made in each tick. Anybody may overwrite them: keep none of them
 * across a call.
 * @agreed
 */
export const scratch = {
  tempV3: new Vector3(),
  tempV30: new Vector3(),
  tempV31: new Vector3(),
  tempV32: new Vector3(),
  tempV33: new Vector3(),
  tempV34: new Vector3(),
  tempV35: new Vector3(),
  tempV36: new Vector3(),
  tempV39: new Vector3(),
  tempV4: new Vector4(),
  tempQuaternion: new Quaternion(),
  tempQuaternion2: new Quaternion(),

  /** These two keep their values. */
  ZeroV3: new Vector3(),
  UpV3: new Vector3(0, 1, 0),
};
