import type { Mesh } from "three";
import { Component3D } from "./Component3D.ts";
import { Material3D } from "./Material3D.ts";
import type { Space } from "./NodeExtras.ts";

/** Draws the mesh of its node. */
export class MeshRenderer extends Component3D {
  /** One for each part; they may share one. */
  materials: Material3D[];
  /** Drawn only while the camera is in one of these; always, if there are none. */
  seenFrom: readonly Space[] = [];

  constructor(
    /** The library's meshes: for the platform layer only. */
    readonly parts: readonly Mesh[] = [],
    materials: readonly Material3D[] = [],
  ) {
    super();
    this.materials = materials.length ? [...materials] : [new Material3D()];
  }

  get sharedMaterial(): Material3D {
    return this.materials[0];
  }

  /** Covers the whole mesh. */
  set sharedMaterial(material: Material3D) {
    this.materials = [material];
  }

  get castShadow(): boolean {
    return this.parts.some((part) => part.castShadow);
  }

  set castShadow(value: boolean) {
    for (const part of this.parts) part.castShadow = value;
  }

  get receiveShadow(): boolean {
    return this.parts.some((part) => part.receiveShadow);
  }

  set receiveShadow(value: boolean) {
    for (const part of this.parts) part.receiveShadow = value;
  }

  override onEnable(): void {
    this.node.scene?.renderers.add(this);
  }

  override onDisable(): void {
    this.node.scene?.renderers.delete(this);
  }
}
