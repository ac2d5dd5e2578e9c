import type { Mesh } from "three";
import { type Material3D, RenderQueue } from "../Material3D.ts";

/** So many kinds of each look are told apart. */
const STEPS = 16;
/** After effects, of which it would hide those behind it. */
const QUEUE = RenderQueue.transparent + 500;
/** Figures come before furniture, through which one wants to see them. */
const FIGURES = QUEUE - 100;

const glasses = new WeakMap<Material3D, Material3D[]>();

/** Metres beyond which it no longer matters which is nearer. */
const FAR = 50;

/** Draws what is see-through from far to near: each hides whatever comes after it and stands behind. `metres`: from the camera to these passes of one thing. */
export function drawFarFirst(passes: readonly Mesh[], metres: number): void {
  const near = Math.max(0, 1 - metres / FAR) * 90;
  for (let i = 0; i < passes.length; i++) passes[i].renderOrder = QUEUE + near + i * 1e-4;
}

/** A look as it is now, but see-through; the inside of what wears it isn't seen. `opacity`: from 0 to 1. */
export function glassOf(look: Material3D, opacity: number, isFigure = false): Material3D {
  const step = Math.round(opacity * STEPS);
  let kinds = glasses.get(look);
  if (!kinds) glasses.set(look, (kinds = []));
  const glass = (kinds[step] ??= look.clone());
  glass.copyLook(look).renderMode = "transparent";
  // Light hides nothing. Else each pass decides: one that shows what is hidden would let the rest of it through, too.
  glass.depthWrite = look.blendDestination === "one" ? false : undefined;
  glass.renderQueue = isFigure ? FIGURES : QUEUE;
  const hasOwnShader = look.passes.at(-1)?.shader !== undefined;
  if (look.lighting === "baked" || hasOwnShader || isFigure) glass.albedoColor.w = look.albedoColor.w * (step / STEPS);
  else glass.lens = 1 - step / STEPS;
  return glass;
}
