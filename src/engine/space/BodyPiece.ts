import { Box3, Ray, Vector3 } from "three";
import type { MeshRenderer } from "./MeshRenderer.ts";
import type { PieceRecord } from "./NodeExtras.ts";
import { TriangleBatches } from "./TriangleBatches.ts";

const ray = new Ray();
const met = new Vector3();

/** Part of a body that never moves, as a piece of furniture in its room: it can be see-through while the rest isn't. */
export class BodyPiece {
  /** From 0 to 1, round whom it hides: see `Camera3D.shown`. */
  opacity = 1;
  /** Its run of corners in the body's index. */
  readonly first: number;
  readonly count: number;
  /** In the world. */
  readonly box: Box3;
  /** The frame of an opening, or the wall beside it. */
  readonly isJamb: boolean;
  /** None until somebody looks for it. */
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

  /** Whether a straight line from one point to the other meets it, also from its inside. */
  isBetween(from: Vector3, to: Vector3): boolean {
    if (!this.isBoxBetween(from, to)) return false;
    const { parts, node } = this.body;
    this.triangles ??= new TriangleBatches(parts[0].geometry, this.first, this.count, node.transform.worldMatrix);
    return this.triangles.isOn(ray, from.distanceTo(to));
  }

  /** The same for the box round it: what shines dazzles beside its metal, too. */
  isBoxBetween(from: Vector3, to: Vector3): boolean {
    ray.origin.copy(from);
    const length = ray.direction.copy(to).sub(from).length();
    ray.direction.divideScalar(length || 1);
    return this.box.containsPoint(from) || (ray.intersectBox(this.box, met) !== null && met.distanceTo(from) <= length);
  }

  /** How many of the places it hides from a point. */
  countHidden(from: Vector3, places: readonly Vector3[]): number {
    return places.filter((place) => this.isBetween(from, place)).length;
  }
}
