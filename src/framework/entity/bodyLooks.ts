import { Folder } from "../../core/Folder.ts";
import { loader } from "../../engine/device/loader.ts";
import type { Material3D } from "../../engine/space/Material3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Texture3D } from "../../engine/space/Texture3D.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { bodyOf } from "./bodyOf.ts";
import { type MaterialKind, modelMaterialSets } from "./modelMaterialSets.ts";

const TEXTURES = `${Folder.prefabs}Assets/Resources/textures/characters/`;
const FADED = 0.3;
/** ms */
const FADE_TIME = 500;
const STEALTH = 0.35;

const stealthLooks = new WeakMap<Material3D, Material3D>();
/** How materials were before they faded. */
const unfaded = new Map<Material3D, { opacity: number; blend: boolean | undefined }>();

/** The same look, half seen through. */
function stealthOf(normal: Material3D): Material3D {
  const known = stealthLooks.get(normal);
  if (known) return known;
  const look = normal.clone();
  look.renderMode = "transparent";
  look.albedoColor.w = STEALTH;
  stealthLooks.set(normal, look);
  return look;
}

function endFade(material: Material3D): void {
  const before = unfaded.get(material);
  if (!before) return;
  unfaded.delete(material);
  tweens.stopAll(material.albedoColor);
  material.albedoColor.w = before.opacity;
  material.blend = before.blend;
}

/** Changes what the body of a model looks like. Materials are shared by all who wear the same skin. */
export const bodyLooks = {
  fade(model: Node3D | undefined, on: boolean): void {
    const material = bodyOf(model)?.renderer.sharedMaterial;
    if (!material) return;
    const { albedoColor, blend } = material;
    const before = unfaded.get(material) ?? { opacity: albedoColor.w, blend };
    unfaded.set(material, before);
    tweens.stopAll(albedoColor);
    material.blend = true;
    if (on) tweens.to(albedoColor, { w: FADED }, FADE_TIME);
    else tweens.to(albedoColor, { w: before.opacity }, FADE_TIME, { onDone: () => endFade(material) });
  },

  /** At once, for a model that goes back to where it came from. */
  endFade(model: Node3D): void {
    const material = bodyOf(model)?.renderer.sharedMaterial;
    if (material) endFade(material);
  },

  /** Nothing changes when the model has no look of this kind. */
  wear(model: Node3D | undefined, name: string, kind: MaterialKind): void {
    const look = modelMaterialSets.get(name)?.[kind];
    const body = bodyOf(model);
    if (look && body) body.renderer.sharedMaterial = look;
  },

  wearStealth(model: Node3D | undefined, name: string): void {
    const look = modelMaterialSets.get(name)?.DefaultMat;
    const body = bodyOf(model);
    if (look && body) body.renderer.sharedMaterial = stealthOf(look);
  },

  show(model: Node3D | undefined, visible: boolean): void {
    const body = bodyOf(model);
    if (body) body.active = visible;
  },

  /** A file among the characters' textures; until it is loaded the body keeps the one it has. */
  setTexture(model: Node3D | undefined, file: string): void {
    const texture = loader.get<Texture3D>(TEXTURES + file);
    const body = bodyOf(model);
    if (texture && body) body.renderer.sharedMaterial.albedoTexture = texture;
  },
};
