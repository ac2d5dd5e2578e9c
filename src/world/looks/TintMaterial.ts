import type { Vector4 } from "../../engine/space/Vector4.ts";
import { shades } from "./shades.ts";
import { TintedMaterial } from "./TintedMaterial.ts";

/** Behind walls a solid shape in one colour, before them the usual look. */
export class TintMaterial extends TintedMaterial {
  constructor() {
    super([{ shader: shades.solid, depthTest: "greater", depthWrite: false, blend: true, once: true }, {}]);
  }

  get pColor(): Vector4 {
    return this.tint;
  }

  set pColor(colour: Vector4) {
    this.tint = colour;
  }
}
