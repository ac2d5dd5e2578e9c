import { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import { debugLines } from "./debugLines.ts";
import { distances } from "./distances.ts";
import { sceneTree } from "./sceneTree.ts";
import { triangles } from "./triangles.ts";

/** Scratch objects: any function may overwrite them. @agreed */
const scratch = {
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

  // Constants
  ZeroV3: new Vector3(),
  UpV3: new Vector3(0, 1, 0),
};

/** 3D mathematics and scene helpers of a match. */
export const GeometryUtils = { ...scratch, ...distances, ...triangles, ...sceneTree, ...debugLines };
