import { Vector3 } from "three";
import { Node3D } from "./Node3D.ts";
import type { Scene3D } from "./Scene3D.ts";

/** Light that shines along `forward` on the whole scene. */
export class DirectionalLight3D extends Node3D {
  /** RGB from 0 to 1, as on a screen. */
  color = new Vector3(1, 1, 1);
  intensity = 1;

  protected override sceneChanged(before: Scene3D | undefined): void {
    before?.directionalLights.delete(this);
    this.scene?.directionalLights.add(this);
  }
}
