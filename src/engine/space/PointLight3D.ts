import { Vector3 } from "three";
import { Node3D } from "./Node3D.ts";
import type { Scene3D } from "./Scene3D.ts";

/**
 * Shines all round, weaker with the distance. Only the few that matter most to the picture are drawn. Its strength
 * follows the scale of its node, so that clips can make it flicker.
 */
export class PointLight3D extends Node3D {
  /** As on a screen, 0 to 1. */
  color = new Vector3(1, 1, 1);
  intensity = 1;
  /** Metres to where it ends. */
  range = 10;
  /** How fast it weakens with the distance: 2 as a lamp does, 1 as something large that shines. */
  decay = 2;
  /** Its light is in the colours of baked surfaces already: it only shines on the others. */
  baked = false;

  /** `intensity`, as it flickers. */
  get strength(): number {
    return this.intensity * this.object.scale.x;
  }

  protected override sceneChanged(before: Scene3D | undefined): void {
    before?.pointLights.delete(this);
    this.scene?.pointLights.add(this);
  }
}
