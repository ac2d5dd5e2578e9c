import { RimMaterial } from "./RimMaterial.ts";
import { shades } from "./shades.ts";

/** An afterimage that is seen through walls, too. */
export class RimTransparentMaterial extends RimMaterial {
  constructor() {
    super([{ shader: shades.ghost, depthTest: "greater", depthWrite: false }, { shader: shades.ghost }], "none");
    this.renderMode = "transparent";
    // The far side doesn't shine through the near one.
    this.depthWrite = undefined;
  }
}
