import { Box3, Ray, Vector3 } from "three";
import type { MeshRenderer } from "./MeshRenderer.ts";
import type { PieceRecord } from "./NodeExtras.ts";

const ray = new Ray();
const met = new Vector3();

/** Triangles that follow each other stand close together: so many are looked for at once. */
const BATCH = 16;

/** Part of a body that never moves, as a piece of furniture in its room: it can be see-through while the rest isn't. */
export class BodyPiece {
  /** From 0 to 1; at 0 it isn't drawn. */
  opacity = 1;
  /** Its run of corners in the body's index. */
  readonly first: number;
  readonly count: number;
  /** In the world. */
  readonly box: Box3;
  /** The frame of an opening, or the wall beside it. */
  readonly isJamb: boolean;
  /** The corners of its triangles, in batches: none until somebody looks for it. */
  private batches: { box: Box3; corners: Vector3[] }[] | undefined;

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
    ray.origin.copy(from);
    const length = ray.direction.copy(to).sub(from).length();
    ray.direction.divideScalar(length || 1);
    const isNear = (point: Vector3 | null): boolean => point !== null && point.distanceTo(from) <= length;
    if (!this.box.containsPoint(from) && !isNear(ray.intersectBox(this.box, met))) return false;
    this.batches ??= this.readBatches();
    return this.batches.some(({ box, corners }) => {
      if (!ray.intersectsBox(box)) return false;
      for (let i = 0; i < corners.length; i += 3) if (isNear(ray.intersectTriangle(corners[i], corners[i + 1], corners[i + 2], false, met))) return true;
      return false;
    });
  }

  /** How many of the places it hides from a point. */
  countHidden(from: Vector3, places: readonly Vector3[]): number {
    return places.filter((place) => this.isBetween(from, place)).length;
  }

  private readBatches(): { box: Box3; corners: Vector3[] }[] {
    const { parts, node } = this.body;
    const { geometry } = parts[0];
    const places = geometry.getAttribute("position");
    const { worldMatrix } = node.transform;
    const corner = (i: number): Vector3 => new Vector3().fromBufferAttribute(places, geometry.index!.getX(this.first + i)).applyMatrix4(worldMatrix);
    return Array.from({ length: Math.ceil(this.count / 3 / BATCH) }, (_, batch) => {
      const from = batch * BATCH * 3;
      const corners = Array.from({ length: Math.min(BATCH * 3, this.count - from) }, (_, i) => corner(from + i));
      return { box: new Box3().setFromPoints(corners), corners };
    });
  }
}
