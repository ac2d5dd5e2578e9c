import { type Box3, type BufferGeometry, type Mesh, Ray, Vector3, type Vector3Like } from "three";
import type { BodyPiece } from "./BodyPiece.ts";
import { Component3D } from "./Component3D.ts";
import { Material3D } from "./Material3D.ts";
import type { Outlook } from "./NodeExtras.ts";
import { TriangleBatches } from "./TriangleBatches.ts";

const ray = new Ray();
const localPoint = new Vector3();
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
  /** One for each part, or a single one for all. */
  materials: Material3D[];
  /** Views from which it is drawn; empty for always. */
  seenFrom: readonly Outlook[] = [];
  /** From 0 to 1; not drawn at 0. Doesn't change the materials, which may be shared. */
  opacity = 1;
  /** Parts that can become transparent by themselves. */
  pieces: readonly BodyPiece[] = [];

  constructor(
    /** The library's meshes. Only for the engine. */
    readonly parts: readonly Mesh[] = [],
    materials: readonly Material3D[] = [],
  ) {
    super();
    this.materials = materials.length ? [...materials] : [new Material3D()];
  }

  get sharedMaterial(): Material3D {
    return this.materials[0];
  }

  /** Sets one material for all parts. */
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

  /** Number of places that it hides from a point. */
  countHidden(from: Vector3Like, places: readonly Vector3Like[]): number {
    const intoBody = this.node.transform.worldMatrix.invert();
    ray.origin.copy(from).applyMatrix4(intoBody);
    let count = 0;
    for (const localPoint of places) {
      const length = ray.direction.copy(localPoint).applyMatrix4(intoBody).sub(ray.origin).length();
      ray.direction.divideScalar(length || 1);
      if (this.isHit(length)) count += 1;
    }
    return count;
  }

  /** Whether `ray` hits it within a distance in metres. */
  private isHit(length: number): boolean {
    for (const { geometry } of this.parts)
      if (ray.intersectsBox(boxOf(geometry)) && trianglesOf(geometry).isHit(ray, length)) return true;
    return false;
  }

  /** Distance from a point to its bounding box in metres; 0 inside. */
  distanceTo(point: Vector3Like): number {
    const { worldMatrix } = this.node.transform;
    localPoint.copy(point).applyMatrix4(worldMatrix.clone().invert());
    return (
      Math.min(...this.parts.map(({ geometry }) => boxOf(geometry).distanceToPoint(localPoint))) *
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
