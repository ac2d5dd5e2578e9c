import type { Vector3 } from "../../engine/space/Vector3.ts";

/** An edge between two triangles of a path, as seen in walking direction. */
export interface Portal {
  left: Vector3;
  right: Vector3;
  /** Vertices of the triangle before the edge. */
  faceIds?: readonly [number, number, number];
}

/** Twice the signed area of a triangle seen from above. Above 0 when c lies to the left of the line from a to b. */
function triarea2(a: Vector3, b: Vector3, c: Vector3): number {
  return (c.x - a.x) * (b.z - a.z) - (b.x - a.x) * (c.z - a.z);
}

/** Whether a view from `apex` between a (left) and b (right) is open. */
function isOpen(apex: Vector3, a: Vector3, b: Vector3): boolean {
  const area = triarea2(apex, a, b);
  return area > 0 || (area === 0 && (a.x - apex.x) * (b.x - apex.x) + (a.z - apex.z) * (b.z - apex.z) < 0);
}

function vequal(a: Vector3, b: Vector3): boolean {
  return a.distanceToSquared(b) < 1e-5;
}

/** The portals between start and target, and the funnel algorithm that finds the shortest path through them. */
export class PortalChannel {
  readonly portals: Portal[] = [];
  path: Vector3[] = [];

  /** Start and target are portals of one point. */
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
      // The portal where the path bends.
      let bend = -1;
      if (triarea2(apex, right, r) <= 0) {
        if (vequal(apex, right) || isOpen(apex, left, r)) {
          right = r;
          rightIndex = i;
        } else {
          apex = left;
          bend = leftIndex;
        }
      }
      if (bend < 0 && triarea2(apex, left, l) >= 0) {
        if (vequal(apex, left) || isOpen(apex, l, right)) {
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
