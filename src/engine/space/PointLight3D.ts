import { Vector3 } from "three";
import { Node3D } from "./Node3D.ts";
import type { Scene3D } from "./Scene3D.ts";

/**
 * Light that shines in all directions. Only the most important ones are drawn. The scale of the node multiplies its
 * strength, so that clips can make it flicker.
 */
export class PointLight3D extends Node3D {
  /** RGB from 0 to 1, as on a screen. */
  color = new Vector3(1, 1, 1);
  intensity = 1;
  /** Distance in metres at which it ends. */
  range = 10;
  /** Exponent of the attenuation: 2 for lamps, 1 for large glowing things. */
  decay = 2;
  /** Whether the colours of baked surfaces contain its light, so that it only lights the others. */
  baked = false;

  /** `intensity` including the flicker. */
  get strength(): number {
    return this.intensity * this.object.scale.x;
  }

  protected override sceneChanged(before: Scene3D | undefined): void {
    before?.pointLights.delete(this);
    this.scene?.pointLights.add(this);
  }
}
