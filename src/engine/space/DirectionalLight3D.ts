import { Vector3 } from "three";
import { Node3D } from "./Node3D.ts";
import type { Scene3D } from "./Scene3D.ts";

/** Shines along its `forward` on everything. */
export class DirectionalLight3D extends Node3D {
  /** As on a screen, 0 to 1. */
  color = new Vector3(1, 1, 1);
  intensity = 1;

  protected override sceneChanged(before: Scene3D | undefined): void {
    before?.directionalLights.delete(this);
    this.scene?.directionalLights.add(this);
  }
}
