import { Ray, Vector3, type Vector3Like } from "three";
import type { Collider3D } from "./Collider3D.ts";
import { ColliderBatch } from "./ColliderBatch.ts";
import type { RayHit } from "./RayHit.ts";

const ray = new Ray();
const way = new Vector3();

/**
 * Answers ray casts against the colliders of one scene; an empty world answers "no hit". Colliders are searched
 * together. One that moves after the first cast is searched by itself from then on.
 */
export class PhysicsWorld {
  /** Colliders with the same bits and kind of shape; or a moving one, by itself. */
  private readonly sets = new Map<string, Set<Collider3D>>();
  private readonly moving = new WeakSet<Collider3D>();
  private readonly built = new Map<string, ColliderBatch>();
  /** Undefined when colliders have changed since the last cast. */
  private batches: ColliderBatch[] | undefined;

  /**
   * Finds the first collider within `length` metres; `direction` may have any length. A hit needs a common bit of
   * the ray's group and the collider's mask, and one of the collider's group and the ray's mask.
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
      if (batch.isMetBy(group, mask)) nearest = batch.rayCast(ray, nearest, out);
    }
    return out.succeeded;
  }

  /** Whether level rays from a point surely meet nothing within `metres` to each side: to be asked before several of them. */
  isClear(point: Vector3Like, metres: number, group: number, mask: number): boolean {
    this.batches ??= this.build();
    return this.batches.every((batch) => !batch.isMetBy(group, mask) || batch.prepare().isClear(point, metres));
  }

  /** To be called while a scene loads, so that its first ray doesn't hold up the game. */
  prepare(): void {
    this.batches ??= this.build();
    for (const batch of this.batches) batch.prepare();
  }

  rayCastFromTo(from: Vector3Like, to: Vector3Like, group: number, mask: number, out: RayHit): boolean {
    way.copy(to).sub(from);
    return this.rayCast(from, way, way.length(), group, mask, out);
  }

  add(collider: Collider3D): void {
    if (!collider.shape) return;
    const key = this.keyOf(collider);
    const set = this.sets.get(key);
    if (set) set.add(collider);
    else this.sets.set(key, new Set([collider]));
    this.changed(key);
  }

  remove(collider: Collider3D): void {
    const key = this.keyOf(collider);
    const set = this.sets.get(key);
    if (!set?.delete(collider)) return;
    if (!set.size) this.sets.delete(key);
    this.changed(key);
  }

  /** Called when the collider stands elsewhere than before. */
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
    for (const [key, set] of this.sets) if (!this.built.has(key)) this.built.set(key, new ColliderBatch([...set]));
    return [...this.built.values()];
  }
}
