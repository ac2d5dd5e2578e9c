import { RimMaterial } from "./RimMaterial.ts";
import { shades } from "./shades.ts";

/** Material of props. Their edges shine through walls. */
export class RimAddMaterial extends RimMaterial {
  constructor() {
    super([
      { shader: shades.outline, depthTest: "greater", depthWrite: false, blend: true, blendDestination: "one" },
      {},
    ]);
  }
}
