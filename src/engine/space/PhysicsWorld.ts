import { Ray, Vector3, type Vector3Like } from "three";
import type { Collider3D } from "./Collider3D.ts";
import { ColliderBatch } from "./ColliderBatch.ts";
import type { RayHit } from "./RayHit.ts";

const ray = new Ray();
const offset = new Vector3();

/**
 * Casts rays against the colliders of a scene. Static colliders share search trees; one that has moved gets its own.
 */
export class PhysicsWorld {
  /** Colliders that share a search tree, by key. */
  private readonly groups = new Map<string, Set<Collider3D>>();
  private readonly moving = new WeakSet<Collider3D>();
  private readonly built = new Map<string, ColliderBatch>();
  /** Undefined after colliders have changed. */
  private batches: ColliderBatch[] | undefined;

  /**
   * Finds the first collider within `length` metres. `direction` needn't be normalised. For a hit, the ray's group and
   * the collider's mask need a common bit, and so do the collider's group and the ray's mask.
   */
  rayCast(
    origin: Vector3Like,
    direction: Vector3Like,
    length: number,
    group: number,
    mask: number,
    out: RayHit,
  ): boolean {
    out.succeeded = false;
    out.node = undefined;
    ray.origin.copy(origin);
    ray.direction.copy(direction).normalize();
    if (ray.direction.lengthSq() === 0) return false;
    let nearest = length;
    this.batches ??= this.build();
    for (const batch of this.batches) {
      if (batch.isHitBy(group, mask)) nearest = batch.rayCast(ray, nearest, out);
    }
    return out.succeeded;
  }

  /** Whether horizontal rays from a point surely hit nothing within a distance in metres. Cheaper than casting them. */
  isClear(point: Vector3Like, metres: number, group: number, mask: number): boolean {
    this.batches ??= this.build();
    return this.batches.every((batch) => !batch.isHitBy(group, mask) || batch.prepare().isClear(point, metres));
  }

  /** Builds the search trees while a scene loads, which would delay the first ray cast. */
  prepare(): void {
    this.batches ??= this.build();
    for (const batch of this.batches) batch.prepare();
  }

  rayCastFromTo(from: Vector3Like, to: Vector3Like, group: number, mask: number, out: RayHit): boolean {
    offset.copy(to).sub(from);
    return this.rayCast(from, offset, offset.length(), group, mask, out);
  }

  add(collider: Collider3D): void {
    if (!collider.shape) return;
    const key = this.keyOf(collider);
    const set = this.groups.get(key);
    if (set) set.add(collider);
    else this.groups.set(key, new Set([collider]));
    this.changed(key);
  }

  remove(collider: Collider3D): void {
    const key = this.keyOf(collider);
    const set = this.groups.get(key);
    if (!set?.delete(collider)) return;
    if (!set.size) this.groups.delete(key);
    this.changed(key);
  }

  /** Called after the collider has moved. */
  move(collider: Collider3D): void {
    if (!this.built.has(this.keyOf(collider))) return;
    this.remove(collider);
    this.moving.add(collider);
    this.add(collider);
  }

  private keyOf(collider: Collider3D): string {
    return `${collider.group} ${collider.mask} ${collider.shape?.kind} ${collider.isApart || this.moving.has(collider) ? collider.node.id : ""}`;
  }

  private changed(key: string): void {
    this.built.delete(key);
    this.batches = undefined;
  }

  private build(): ColliderBatch[] {
    for (const [key, set] of this.groups) if (!this.built.has(key)) this.built.set(key, new ColliderBatch([...set]));
    return [...this.built.values()];
  }
}
