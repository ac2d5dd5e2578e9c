import { type BufferGeometry, type Matrix4, Vector3 } from "three";
import type { BodyPiece } from "../BodyPiece.ts";

/** Cosine of the angle between two faces from which on one sees an edge: pillars look round. */
const SHARP = Math.cos((50 * Math.PI) / 180);
/** Shorter ones are left out: metres, and as a share of the piece's longest side. */
const SHORT = 0.2;
const SMALL = 0.25;
/** Corners that are nearer to each other than a share of a metre are one. */
const FINE = 200;

const size = new Vector3();
const corners = [new Vector3(), new Vector3(), new Vector3()];
const side = new Vector3();

/** Tells places apart by a number. */
const placeKey = ({ x, y, z }: Vector3): number => (Math.round(x * FINE) * 65536 + Math.round(y * FINE)) * 65536 + Math.round(z * FINE);

/** The long edges at which a piece of furniture bends or ends: six numbers each, for two places in the world. `place`: where its body stands. */
export function sharpEdges({ first, count, box }: BodyPiece, { index, attributes }: BufferGeometry, place: Matrix4): number[] {
  const least = Math.max(SHORT, SMALL * Math.max(...box.getSize(size).toArray()));
  const ids = new Map<number, number>();
  const idOf = (corner: Vector3): number => {
    const key = placeKey(corner);
    const known = ids.get(key);
    if (known === undefined) ids.set(key, ids.size);
    return known ?? ids.size - 1;
  };
  const edges = new Map<number, { normal: Vector3; ends: number[]; isSharp: boolean }>();
  for (let i = first; i < first + count; i += 3) {
    corners.forEach((corner, n) => corner.fromBufferAttribute(attributes.position, index!.getX(i + n)).applyMatrix4(place));
    let normal: Vector3 | undefined;
    corners.forEach((from, n) => {
      const to = corners[(n + 1) % 3];
      if (from.distanceToSquared(to) < least ** 2) return;
      normal ??= corners[1].clone().sub(corners[0]).cross(side.copy(corners[2]).sub(corners[0])).normalize();
      const ends = [idOf(from), idOf(to)];
      const key = Math.min(...ends) * 65536 + Math.max(...ends);
      const edge = edges.get(key);
      if (edge) edge.isSharp = edge.normal.dot(normal) < SHARP;
      else edges.set(key, { normal, ends: [...from, ...to], isSharp: true });
    });
  }
  return [...edges.values()].flatMap(({ isSharp, ends }) => (isSharp ? ends : []));
}
