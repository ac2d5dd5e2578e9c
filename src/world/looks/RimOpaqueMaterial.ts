import { RimMaterial } from "./RimMaterial.ts";
import { shades } from "./shades.ts";

/** An afterimage: nothing but edges, hidden by what stands before it. */
export class RimOpaqueMaterial extends RimMaterial {
  constructor() {
    super([{ shader: shades.outline }]);
    this.renderMode = "transparent";
  }
}
