import type { Mesh } from "three";
import { type Material3D, RenderQueue } from "../Material3D.ts";

/** Number of copies with different opacity for each material. */
const OPACITY_STEPS = 16;
/** Drawn after effects, which it would hide otherwise. */
const TRANSPARENT_QUEUE = RenderQueue.transparent + 500;
/** Figures are drawn before furniture, so that they are visible through it. */
const FIGURE_QUEUE = TRANSPARENT_QUEUE - 100;

const copies = new WeakMap<Material3D, Material3D[]>();

/** Distance in metres beyond which the order doesn't matter. */
const MAX_SORT_DISTANCE = 50;

/** Makes transparent meshes draw from far to near. `metres`: distance of an object's `passes` from the camera. */
export function sortByDistance(passes: readonly Mesh[], metres: number): void {
  const near = Math.max(0, 1 - metres / MAX_SORT_DISTANCE) * 90;
  for (let i = 0; i < passes.length; i++) passes[i].renderOrder = TRANSPARENT_QUEUE + near + i * 1e-4;
}

/** A cached transparent version of a material, with its current colours and textures. `opacity`: from 0 to 1. */
export function transparentCopy(original: Material3D, opacity: number, isFigure = false): Material3D {
  const step = Math.round(opacity * OPACITY_STEPS);
  let versions = copies.get(original);
  if (!versions) copies.set(original, (versions = []));
  const copy = (versions[step] ??= original.clone());
  copy.copyLook(original).renderMode = "transparent";
  // Additive light writes no depth; otherwise each pass decides.
  copy.depthWrite = original.blendDestination === "one" ? false : undefined;
  copy.renderQueue = isFigure ? FIGURE_QUEUE : TRANSPARENT_QUEUE;
  const hasOwnShader = original.passes.at(-1)?.shader !== undefined;
  if (original.lighting === "baked" || hasOwnShader)
    copy.albedoColor.w = original.albedoColor.w * (step / OPACITY_STEPS);
  else copy.cutaway = 1 - step / OPACITY_STEPS;
  return copy;
}
