import type { Vector3 } from "../../engine/space/Vector3.ts";

/** An edge to be crossed, as seen by who walks towards it. */
export interface Portal {
  left: Vector3;
  right: Vector3;
  /** Corners of the triangle that it leads out of. */
  faceIds?: readonly [number, number, number];
}

/** Twice the area of a triangle seen from above; above 0 when c lies to the left of the way from a to b. */
function triarea2(a: Vector3, b: Vector3, c: Vector3): number {
  return (c.x - a.x) * (b.z - a.z) - (b.x - a.x) * (c.z - a.z);
}

/** Seen from `from`, b lies to the left of a, or exactly opposite: then a string from there goes between them. */
function opens(from: Vector3, a: Vector3, b: Vector3): boolean {
  const area = triarea2(from, a, b);
  return area > 0 || (area === 0 && (a.x - from.x) * (b.x - from.x) + (a.z - from.z) * (b.z - from.z) < 0);
}

function vequal(a: Vector3, b: Vector3): boolean {
  return a.distanceToSquared(b) < 1e-5;
}

/** The edges between start and target. Pulls a string through them, which only bends at corners. */
export class PortalChannel {
  readonly portals: Portal[] = [];
  path: Vector3[] = [];

  /** One point alone is the start or the target. */
  push(left: Vector3, right = left): void {
    this.portals.push({ left, right });
  }

  push1(portal: Portal): void {
    this.portals.push(portal);
  }

  stringPull(): Vector3[] {
    const { portals } = this;
    const points: Vector3[] = [];
    let { left, right } = portals[0];
    let apex = left;
    let leftIndex = 0;
    let rightIndex = 0;
    points.push(apex);
    for (let i = 1; i < portals.length; i++) {
      const { left: l, right: r } = portals[i];
      // The portal at whose corner the string bends.
      let bend = -1;
      if (triarea2(apex, right, r) <= 0) {
        if (vequal(apex, right) || opens(apex, left, r)) {
          right = r;
          rightIndex = i;
        } else {
          apex = left;
          bend = leftIndex;
        }
      }
      if (bend < 0 && triarea2(apex, left, l) >= 0) {
        if (vequal(apex, left) || opens(apex, l, right)) {
          left = l;
          leftIndex = i;
        } else {
          apex = right;
          bend = rightIndex;
        }
      }
      if (bend < 0) continue;
      points.push(apex);
      left = right = apex;
      i = leftIndex = rightIndex = bend;
    }
    const target = portals[portals.length - 1].left;
    if (!vequal(points[points.length - 1], target)) points.push(target);
    return (this.path = points);
  }
}
