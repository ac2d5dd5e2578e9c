import { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres within which one would rather not pass somebody, and metres of detour that a metre right beside them is worth. */
const BERTH = 6;
const DETOUR = 30;
/** So many times as far are those above or below. */
const STOREY = 2;
/** Metres of a way that are judged at once. */
const STRETCH = 1;

/** Metres from a place to a straight way. */
function metresTo(from: Vector3, to: Vector3, { x, y, z }: Vector3): number {
  const [ax, ay, az] = [from.x - x, (from.y - y) * STOREY, from.z - z];
  const [dx, dy, dz] = [to.x - from.x, (to.y - from.y) * STOREY, to.z - from.z];
  const share = Math.min(1, Math.max(0, -(ax * dx + ay * dy + az * dz) / (dx * dx + dy * dy + dz * dz || 1)));
  return Math.hypot(ax + dx * share, ay + dy * share, az + dz * share);
}

/** Metres by which a straight way counts as longer for who avoids some places. */
export function fearAlong(from: Vector3, to: Vector3, avoided: readonly Vector3[]): number {
  const length = from.distanceTo(to);
  const stretches = Math.ceil(length / STRETCH);
  const at = new Vector3();
  let fear = 0;
  for (const place of avoided) {
    if (metresTo(from, to, place) >= BERTH) continue;
    for (let i = 0; i < stretches; i++) {
      at.lerpVectors(from, to, (i + 0.5) / stretches);
      fear += Math.max(0, 1 - metresTo(at, at, place) / BERTH);
    }
  }
  return (fear / (stretches || 1)) * length * DETOUR;
}
