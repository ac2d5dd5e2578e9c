import { type Mesh, Ray, Vector3, type Vector3Like } from "three";
import type { BodyPiece } from "./BodyPiece.ts";
import { Component3D } from "./Component3D.ts";
import { Material3D } from "./Material3D.ts";
import type { Outlook } from "./NodeExtras.ts";

const ray = new Ray();
const met = new Vector3();

/** Draws the mesh of its node. */
export class MeshRenderer extends Component3D {
  /** One for each part; they may share one. */
  materials: Material3D[];
  /** Drawn only while the camera has one of these; always, if there are none. */
  seenFrom: readonly Outlook[] = [];
  /** From 0 to 1; at 0 it isn't drawn. Others that wear the same materials stay as they are. */
  opacity = 1;
  /** What can be see-through by itself. */
  pieces: readonly BodyPiece[] = [];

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

  /** How many of the places it hides from a point: the box round one of its parts is between. */
  countHidden(from: Vector3Like, places: readonly Vector3Like[]): number {
    const intoBody = this.node.transform.worldMatrix.invert();
    ray.origin.copy(from).applyMatrix4(intoBody);
    return places.filter((place) => {
      const length = ray.direction.copy(place).applyMatrix4(intoBody).sub(ray.origin).length();
      ray.direction.divideScalar(length || 1);
      return this.parts.some(({ geometry }) => {
        if (!geometry.boundingBox) geometry.computeBoundingBox();
        return ray.intersectBox(geometry.boundingBox!, met) !== null && met.distanceTo(ray.origin) <= length;
      });
    }).length;
  }

  override onEnable(): void {
    this.node.scene?.renderers.add(this);
  }

  override onDisable(): void {
    this.node.scene?.renderers.delete(this);
  }
}
