import { type Box3, type BufferGeometry, type Mesh, Ray, Vector3, type Vector3Like } from "three";
import type { BodyPiece } from "./BodyPiece.ts";
import { Component3D } from "./Component3D.ts";
import { Material3D } from "./Material3D.ts";
import type { Outlook } from "./NodeExtras.ts";
import { TriangleBatches } from "./TriangleBatches.ts";

const ray = new Ray();
const place = new Vector3();
const triangles = new WeakMap<BufferGeometry, TriangleBatches>();

function boxOf(geometry: BufferGeometry): Box3 {
  if (!geometry.boundingBox) geometry.computeBoundingBox();
  return geometry.boundingBox!;
}

function trianglesOf(geometry: BufferGeometry): TriangleBatches {
  let batches = triangles.get(geometry);
  if (!batches) triangles.set(geometry, (batches = new TriangleBatches(geometry)));
  return batches;
}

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

  /** How many of the places it hides from a point. */
  countHidden(from: Vector3Like, places: readonly Vector3Like[]): number {
    const intoBody = this.node.transform.worldMatrix.invert();
    ray.origin.copy(from).applyMatrix4(intoBody);
    let count = 0;
    for (const place of places) {
      const length = ray.direction.copy(place).applyMatrix4(intoBody).sub(ray.origin).length();
      ray.direction.divideScalar(length || 1);
      if (this.isOn(length)) count += 1;
    }
    return count;
  }

  /** Whether `ray` meets it within so many metres. */
  private isOn(length: number): boolean {
    for (const { geometry } of this.parts)
      if (ray.intersectsBox(boxOf(geometry)) && trianglesOf(geometry).isOn(ray, length)) return true;
    return false;
  }

  /** Metres from a point to the box round it; 0 within. */
  distanceTo(point: Vector3Like): number {
    const { worldMatrix } = this.node.transform;
    place.copy(point).applyMatrix4(worldMatrix.clone().invert());
    return (
      Math.min(...this.parts.map(({ geometry }) => boxOf(geometry).distanceToPoint(place))) *
      worldMatrix.getMaxScaleOnAxis()
    );
  }

  override onEnable(): void {
    this.node.scene?.renderers.add(this);
  }

  override onDisable(): void {
    this.node.scene?.renderers.delete(this);
  }
}
