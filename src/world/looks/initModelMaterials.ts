import { Material3D } from "../../engine/space/Material3D.ts";
import type { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import type { SkinnedMeshNode3D } from "../../engine/space/SkinnedMeshNode3D.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { type MaterialSet, modelMaterialSets } from "../../framework/entity/modelMaterialSets.ts";
import { SeeThroughMaterial } from "./SeeThroughMaterial.ts";
import { shades } from "./shades.ts";
import { TintMaterial } from "./TintMaterial.ts";

/** Render queue of figures that glow behind walls: after the walls. */
const GLOWING = 2001;
/** Render queue of all other figures, which hide that glow. */
const AFTER_WALLS = 2002;
/** Opacity of what shines by itself. */
const SHINING = 0.2;

/** The looks of a model that shines by itself. */
function shiningSet(own: Material3D): MaterialSet {
  const [PerspectiveMat, seen] = [new PerspectiveMaterial(), new TintMaterial()];
  for (const look of [PerspectiveMat, seen]) look.albedoColor.copy(own.albedoColor);
  seen.albedoColor.w = 0.5;
  return { DefaultMat: own, PerspectiveMat, SeeThroughMat: seen, PerXrayMat: seen };
}

function litSet(own: Material3D): MaterialSet {
  return {
    DefaultMat: own,
    PerspectiveMat: new PerspectiveMaterial().copyLook(own),
    SeeThroughMat: new SeeThroughMaterial().copyLook(own),
    PerXrayMat: new TintMaterial().copyLook(own),
  };
}

/** Undoes the changes of the last match. */
function reset({ DefaultMat, PerspectiveMat, ...others }: MaterialSet): void {
  const own = DefaultMat!;
  matchTweens.stopAll(own.albedoColor);
  if (own.lighting === "none") own.albedoColor.w = SHINING;
  else {
    own.albedoColor.w = PerspectiveMat!.albedoColor.w = 1;
    own.renderMode = "opaque";
  }
  for (const look of [own, PerspectiveMat]) look!.renderQueue = AFTER_WALLS;
  for (const look of Object.values(others)) look.renderQueue = GLOWING;
}

/** The player's own material. Its shape shines through whatever is before it. */
class PerspectiveMaterial extends Material3D {
  constructor() {
    super("lit", [{ shader: shades.haze, depthTest: "greater", depthWrite: false, blend: true, once: true }, {}]);
  }
}

/** The looks of a model, shared by all its copies. They are reset for each copy that joins a match. */
export function initModelMaterials(name: string, body: MeshNode3D | SkinnedMeshNode3D): MaterialSet {
  let set = modelMaterialSets.get(name);
  if (!set) {
    const own = body.renderer.sharedMaterial;
    set = own.lighting === "none" ? shiningSet(own) : litSet(own);
    modelMaterialSets.set(name, set);
  }
  reset(set);
  return set;
}
