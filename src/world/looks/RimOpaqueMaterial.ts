import { RimMaterial } from "./RimMaterial.ts";
import { shades } from "./shades.ts";

/** An afterimage: a shape of light, hidden by what stands before it. */
export class RimOpaqueMaterial extends RimMaterial {
  constructor() {
    super([{ shader: shades.ghost }], "none");
    this.renderMode = "transparent";
    // The far side doesn't shine through the near one.
    this.depthWrite = undefined;
  }
}
