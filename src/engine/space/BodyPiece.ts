import { Box3, Ray, Vector3 } from "three";
import type { MeshRenderer } from "./MeshRenderer.ts";
import type { PieceRecord } from "./NodeExtras.ts";
import { TriangleBatches } from "./TriangleBatches.ts";

const ray = new Ray();
const hitPoint = new Vector3();

/** A part of a static body, such as a piece of furniture in a room, that can become transparent by itself. */
export class BodyPiece {
  /** Lowest opacity, from 0 to 1, around the figures in `Camera3D.shown`. */
  opacity = 1;
  /** Range of its corners in the body's index. */
  readonly first: number;
  readonly count: number;
  /** Bounds in world axes. */
  readonly box: Box3;
  /** Whether it frames an opening. */
  readonly isJamb: boolean;
  /** Created at the first use. */
  private triangles: TriangleBatches | undefined;

  constructor(
    private readonly body: MeshRenderer,
    [first, count, x0, y0, z0, x1, y1, z1, isJamb = 0]: PieceRecord,
  ) {
    this.first = first;
    this.count = count;
    this.box = new Box3(new Vector3(x0, y0, z0), new Vector3(x1, y1, z1));
    this.isJamb = isJamb === 1;
  }

  /** Whether it blocks the straight line between two points. */
  isBetween(from: Vector3, to: Vector3): boolean {
    if (!this.isBoxBetween(from, to)) return false;
    const { parts, node } = this.body;
    this.triangles ??= new TriangleBatches(parts[0].geometry, this.first, this.count, node.transform.worldMatrix);
    return this.triangles.isHit(ray, from.distanceTo(to));
  }

  /** Whether its bounding box blocks the straight line between two points. */
  isBoxBetween(from: Vector3, to: Vector3): boolean {
    ray.origin.copy(from);
    const length = ray.direction.copy(to).sub(from).length();
    ray.direction.divideScalar(length || 1);
    return (
      this.box.containsPoint(from) ||
      (ray.intersectBox(this.box, hitPoint) !== null && hitPoint.distanceTo(from) <= length)
    );
  }

  /** Number of places that it hides from a point. */
  countHidden(from: Vector3, places: readonly Vector3[]): number {
    return places.filter((place) => this.isBetween(from, place)).length;
  }
}
