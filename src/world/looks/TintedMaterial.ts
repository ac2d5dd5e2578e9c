import { type Lighting, Material3D } from "../../engine/space/Material3D.ts";
import type { MaterialPass } from "../../engine/space/MaterialPass.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";

/** A look with a colour of its own, which its shaders know as `tint`. */
export class TintedMaterial extends Material3D {
  constructor(passes: readonly MaterialPass[], lighting: Lighting = "lit") {
    super(lighting, passes);
    this.uniforms.tint = new Vector4(1, 0.7, 0.4, 1);
  }

  /** Red, green, blue and strength, 0 to 1. */
  protected get tint(): Vector4 {
    return this.uniforms.tint as Vector4;
  }

  protected set tint(colour: Vector4) {
    this.uniforms.tint = colour;
  }
}
