import * as three from "three";
import type { BlendFactor, CullMode, DepthTest, DrawStates } from "../DrawStates.ts";
import type { MaterialPass } from "../MaterialPass.ts";

const DEPTH: Record<DepthTest, three.DepthModes> = {
  always: three.AlwaysDepth,
  never: three.NeverDepth,
  less: three.LessDepth,
  lessEqual: three.LessEqualDepth,
  equal: three.EqualDepth,
  greaterEqual: three.GreaterEqualDepth,
  greater: three.GreaterDepth,
  notEqual: three.NotEqualDepth,
};

/** The library names the side that is drawn. */
const SIDE: Record<CullMode, three.Side> = { none: three.DoubleSide, front: three.BackSide, back: three.FrontSide };

const FACTOR: Record<BlendFactor, three.BlendingDstFactor> = {
  zero: three.ZeroFactor,
  one: three.OneFactor,
  sourceColor: three.SrcColorFactor,
  oneMinusSourceColor: three.OneMinusSrcColorFactor,
  sourceAlpha: three.SrcAlphaFactor,
  oneMinusSourceAlpha: three.OneMinusSrcAlphaFactor,
  destinationColor: three.DstColorFactor,
  oneMinusDestinationColor: three.OneMinusDstColorFactor,
};

/** Applies the states of a material, then those of its pass, then the defaults. */
export function setDrawStates(material: three.Material, states: DrawStates, pass: MaterialPass = {}): void {
  const destination = states.blendDestination ?? pass.blendDestination ?? "oneMinusSourceAlpha";
  material.depthFunc = DEPTH[states.depthTest ?? pass.depthTest ?? "lessEqual"];
  material.depthWrite = states.depthWrite ?? pass.depthWrite ?? true;
  material.stencilWrite = pass.once ?? false;
  material.stencilFunc = three.EqualStencilFunc;
  material.stencilZPass = three.IncrementStencilOp;
  const side = SIDE[states.cull ?? pass.cull ?? "back"];
  if (material.side !== side) material.needsUpdate = true;
  material.side = side;
  material.forceSinglePass = true;
  material.blending = (states.blend ?? pass.blend) ? three.CustomBlending : three.NoBlending;
  material.blendSrc = FACTOR[states.blendSource ?? pass.blendSource ?? "sourceAlpha"];
  material.blendDst = FACTOR[destination];
  // Additive light doesn't make the picture more opaque.
  material.blendSrcAlpha = destination === "one" ? three.ZeroFactor : three.OneFactor;
  material.blendDstAlpha = destination === "one" ? three.OneFactor : three.OneMinusSrcAlphaFactor;
}
