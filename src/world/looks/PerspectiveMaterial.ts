import { Material3D } from "../../engine/space/Material3D.ts";
import { shades } from "./shades.ts";

/** The player's own look: whatever comes between it and the camera, its shape shines through as a haze. */
export class PerspectiveMaterial extends Material3D {
  constructor() {
    super("lit", [{ shader: shades.haze, depthTest: "greater", depthWrite: false, blend: true, once: true }, {}]);
  }
}
