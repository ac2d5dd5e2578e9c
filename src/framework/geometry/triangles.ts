import { Vector2 } from "../../engine/space/Vector2.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { distances } from "./distances.ts";

/** x and y. */
type Pair = readonly [number, number];
type Point2 = Readonly<{ x: number; y: number }>;

/** Height of a triangle's prism above and below its corners, in metres. */
const PRISM_HEIGHT = 4;
const [edge, toCorner, toPoint] = [new Vector3(), new Vector3(), new Vector3()];

type Area = (x1: number, y1: number, x2: number, y2: number, x3: number, y3: number) => number;

/** Whether the triangles between a point and the sides are no larger than the whole triangle. */
function areasFit(round: (area: number) => number, c: number[], px: number, py: number): boolean {
  const area: Area = (...corners) => round(triangles.triangleArea(...corners));
  const [x1, y1, x2, y2, x3, y3] = c;
  return (
    area(x1, y1, x2, y2, px, py) + area(x1, y1, x3, y3, px, py) + area(x2, y2, x3, y3, px, py) <=
    area(x1, y1, x2, y2, x3, y3)
  );
}

/** Rounds down to hundredths, as an integer. */
const hundredths = (area: number) => Math.floor(area * 100 + 1e-6);

/** Cosine of the angle at `at` between two points, seen from above. */
function groundCosine(at: Vector3, one: Vector3, other: Vector3): number {
  const [ax, az, bx, bz] = [one.x - at.x, one.z - at.z, other.x - at.x, other.z - at.z];
  return (ax * bx + az * bz) / (Math.hypot(ax, az) * Math.hypot(bx, bz));
}

/** Distance from `p` to the line through a and b, seen from above. */
function groundDistanceToLine(a: Vector3, b: Vector3, p: Vector3): number {
  const [dx, dz] = [b.x - a.x, b.z - a.z];
  return Math.abs(dx * (p.z - a.z) - dz * (p.x - a.x)) / Math.hypot(dx, dz);
}

/** Projection of a point on the line from a (0) to b (1), seen from above. */
function shareOfLine(a: Vector3, b: Vector3, p: Vector3): number {
  const [dx, dz] = [b.x - a.x, b.z - a.z];
  return ((p.x - a.x) * dx + (p.z - a.z) * dz) / (dx * dx + dz * dz || 1);
}

/** Nearest point of a side, seen from above. Between the ends it has the height of `from`. */
function nearestOnSide(from: Vector3, to: Vector3, p: Vector3): Vector3 {
  const share = shareOfLine(from, to, p);
  if (share >= 1) return to.clone();
  return share <= 0 ? from.clone() : triangles.point_l_Line(p, from, to);
}

/** Tests on triangles. Functions with numbers work in a plane, those with vectors on the ground. @agreed */
export const triangles = {
  GetSideLength1(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x2 - x1, y2 - y1);
  },

  triangleArea(x1: number, y1: number, x2: number, y2: number, x3: number, y3: number): number {
    return Math.abs(triangles.signedTriangleArea([x1, y1], [x2, y2], [x3, y3]));
  },

  /** Above 0 for counter-clockwise corners, with y pointing up. */
  signedTriangleArea(a: Pair, b: Pair, c: Pair): number {
    return ((b[0] - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (b[1] - a[1])) / 2;
  },

  /** Coarse: compares areas rounded down to integers, so points a little outside count as inside. */
  isInTriangel(
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    x3: number,
    y3: number,
    px: number,
    py: number,
  ): boolean {
    return areasFit(Math.floor, [x1, y1, x2, y2, x3, y3], px, py);
  },

  /** Like `isInTriangel`, with areas rounded down to hundredths. */
  isInTriangleRounded(
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    x3: number,
    y3: number,
    px: number,
    py: number,
  ): boolean {
    return areasFit(hundredths, [x1, y1, x2, y2, x3, y3], px, py);
  },

  /** Exact, with the sides. The point comes first. */
  isInTriangleBarycentric(
    px: number,
    py: number,
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    x3: number,
    y3: number,
  ): boolean {
    const whole = (y2 - y3) * (x1 - x3) + (x3 - x2) * (y1 - y3);
    const first = ((y2 - y3) * (px - x3) + (x3 - x2) * (py - y3)) / whole;
    const second = ((y3 - y1) * (px - x3) + (x1 - x3) * (py - y3)) / whole;
    return [first, second, 1 - first - second].every((share) => share >= 0 && share <= 1);
  },

  getPolygonCentroid(points: readonly Pair[]): Vector2 {
    const centre = new Vector2();
    let total = 0;
    for (let i = 2; i < points.length; i++) {
      const [a, b, c] = [points[0], points[i - 1], points[i]];
      const area = triangles.signedTriangleArea(a, b, c);
      total += area;
      centre.x += area * (a[0] + b[0] + c[0]);
      centre.y += area * (a[1] + b[1] + c[1]);
    }
    return centre.divideScalar(total * 3);
  },

  /** Barycentre of the first three points. */
  getTriangleBarycentre([a, b, c]: readonly Point2[]): Vector2 {
    return new Vector2((a.x + b.x + c.x) / 3, (a.y + b.y + c.y) / 3);
  },

  isPointInFourPoints(p: Point2, q0: Point2, q1: Point2, q2: Point2, q3: Point2): boolean {
    const sides = [
      [q0, q1],
      [q1, q2],
      [q2, q3],
      [q3, q0],
    ];
    return sides.every(([a, b]) => triangles.dotProduct(a, b, p) >= 0);
  },

  dotProduct(a: Point2, b: Point2, p: Point2): number {
    return (b.x - a.x) * Math.abs(p.x - a.x) + (b.y - a.y) * Math.abs(p.y - a.y);
  },

  /** Whether `p` lies on the same side of the line through a and b as c, or on the line. */
  Side(a: Vector3, b: Vector3, c: Vector3, p: Vector3): boolean {
    edge.copy(a).sub(b);
    toCorner.copy(a).sub(c).cross(edge);
    toPoint.copy(a).sub(p).cross(edge);
    return toCorner.dot(toPoint) >= 0;
  },

  isInTriangleSameSide(a: Vector3, b: Vector3, c: Vector3, p: Vector3): boolean {
    return triangles.Side(a, b, c, p) && triangles.Side(b, c, a, p) && triangles.Side(c, a, b, p);
  },

  /** Whether `p` lies less than d from the line, and inside the circle with the segment as diameter. Heights count. */
  isNearSegment(a: Vector3, b: Vector3, p: Vector3, d: number): boolean {
    const atStart = groundCosine(a, p, b);
    const height = a.distanceTo(p) * Math.sqrt(Math.max(0, 1 - atStart * atStart));
    return height < d && atStart > 0 && groundCosine(p, a, b) < 0;
  },

  isNearTriangleEdge(a: Vector3, b: Vector3, c: Vector3, p: Vector3, d: number): boolean {
    return (
      triangles.isNearSegment(a, b, p, d) || triangles.isNearSegment(a, c, p, d) || triangles.isNearSegment(b, c, p, d)
    );
  },

  /** Whether `p` lies less than d from one of the sides, as infinite lines. */
  isNearTriangleLine(a: Vector3, b: Vector3, c: Vector3, p: Vector3, d: number): boolean {
    const sides = [
      [a, b],
      [a, c],
      [b, c],
    ];
    return sides.some(([from, to]) => groundDistanceToLine(from, to, p) < d);
  },

  /** Projection of a point on the line through a and b, seen from above, at the height of a. */
  point_l_Line(p: Vector3, a: Vector3, b: Vector3): Vector3 {
    const share = shareOfLine(a, b, p);
    return new Vector3(a.x + (b.x - a.x) * share, a.y, a.z + (b.z - a.z) * share);
  },

  /** The nearest point on the border, seen from above. */
  getNearestEdgePoint(a: Vector3, b: Vector3, c: Vector3, p: Vector3): Vector3 {
    const distance = (point: Vector3) => distances.distancePointXZ(point, p);
    const points = [nearestOnSide(a, b, p), nearestOnSide(c, b, p), nearestOnSide(a, c, p)];
    return points.reduce((best, point) => (distance(point) <= distance(best) ? point : best));
  },

  /** Whether `p` lies above or below the triangle, on the same floor. */
  isInTrianglePrism(a: Vector3, b: Vector3, c: Vector3, p: Vector3): boolean {
    const heights = [a.y, b.y, c.y];
    if (p.y < Math.min(...heights) - PRISM_HEIGHT || p.y > Math.max(...heights) + PRISM_HEIGHT) return false;
    return triangles.isInTriangel(a.x, a.z, b.x, b.z, c.x, c.z, p.x, p.z);
  },
};
