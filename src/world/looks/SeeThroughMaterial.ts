import { assign } from "../../engine/base/assign.ts";
import type { Vector4 } from "../../engine/space/Vector4.ts";
import { shades } from "./shades.ts";
import { TintedMaterial } from "./TintedMaterial.ts";

/** Behind walls an outline that glows, before them the usual look. */
export class SeeThroughMaterial extends TintedMaterial {
  /** Without states of its own the outline adds its light to what is before it, and burns brighter. */
  constructor(applyOwnStates = true) {
    super([
      { shader: shades.outline, depthTest: "greater", depthWrite: false, blend: true, blendDestination: "one" },
      {},
    ]);
    if (applyOwnStates)
      assign<SeeThroughMaterial>(this, {
        blend: true,
        blendSource: "sourceAlpha",
        blendDestination: "oneMinusSourceAlpha",
      });
  }

  get pColor(): Vector4 {
    return this.tint;
  }

  set pColor(colour: Vector4) {
    this.tint = colour;
  }
}
