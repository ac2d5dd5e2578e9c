import { RimMaterial } from "./RimMaterial.ts";
import { shades } from "./shades.ts";

/** An afterimage that is seen through walls, too. */
export class RimTransparentMaterial extends RimMaterial {
  constructor() {
    super([{ shader: shades.outline, depthTest: "greater", depthWrite: false }, { shader: shades.outline }]);
    this.renderMode = "transparent";
  }
}
