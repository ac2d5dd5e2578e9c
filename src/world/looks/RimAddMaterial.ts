import { RimMaterial } from "./RimMaterial.ts";
import { shades } from "./shades.ts";

/** Things to pick up, seen through walls: their edges shine, before walls they look as usual. */
export class RimAddMaterial extends RimMaterial {
  constructor() {
    super([
      { shader: shades.outline, depthTest: "greater", depthWrite: false, blend: true, blendDestination: "one" },
      {},
    ]);
  }
}
