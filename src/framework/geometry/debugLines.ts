import { numbers } from "../../core/common/numbers.ts";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import type { LineSprite3D } from "../../engine/space/LineSprite3D.ts";
import type { Matrix4 } from "../../engine/space/Matrix4.ts";
import { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

type Line = LineSprite3D | null | undefined;
type Triangles = Readonly<{ positions: ArrayLike<number>; indices: ArrayLike<number> }>;

const GREEN = "#00ff00";
const ACCENT = "#ff8000";
const AXIS = "#ffffff";
/** Height of circles and sectors above the floor, in metres. */
const SHAPE_HEIGHT = 0.1;
/** Height of triangles above their corners, in metres. */
const TRIANGLE_HEIGHT = 0.2;
/** Angle of each segment of an arc, in degrees. */
const ARC_STEP = 10;
const MAX_ARC_SEGMENTS = 18;

const PRISM_EDGES = [
  [0, 1],
  [0, 2],
  [0, 3],
  [1, 2],
  [1, 4],
  [2, 5],
  [3, 4],
  [3, 5],
  [4, 5],
];
const PRISM_DIAGONALS: [number, number, string, string][] = [
  [0, 5, GREEN, ACCENT],
  [2, 3, ACCENT, ACCENT],
  [1, 5, ACCENT, ACCENT],
  [2, 4, ACCENT, GREEN],
  [0, 4, ACCENT, ACCENT],
  [1, 3, ACCENT, ACCENT],
];

const [unit, end] = [new Vector3(), new Vector3()];
const corners = [new Vector3(), new Vector3(), new Vector3()];

/** A point of a horizontal circle. 0 degrees: +z, 90 degrees: +x. */
function onCircle(centre: Vector3, radius: number, degrees: number): Vector3 {
  const angle = numbers.degToRad(degrees);
  return new Vector3(centre.x + Math.sin(angle) * radius, centre.y, centre.z + Math.cos(angle) * radius);
}

/** Draws debug shapes with a line sprite. Does nothing without one. */
export const debugLines = {
  clearLines(line: Line): void {
    line?.clear();
  },

  drawLine(line: Line, a: Vector3, b: Vector3, colour: string): void {
    line?.addLine(a, b, colour);
  },

  /** `dir`: of any length. */
  drawRay(line: Line, origin: Vector3, dir: Vector3, colour: string, length = 2): void {
    unit.copy(dir).normalize();
    line?.addLine(origin, end.copy(origin).addScaledVector(unit, length), colour);
  },

  drawPolyline(line: Line, start: Vector3, points: readonly Vector3[], colour: string): void {
    points.forEach((point, i) => line?.addLine(points[i - 1] ?? start, point, colour));
  },

  drawTriangle(line: Line, a: Vector3, b: Vector3, c: Vector3, colour: string): void {
    const [p, q, r] = [a, b, c].map(({ x, y, z }) => new Vector3(x, y + TRIANGLE_HEIGHT, z));
    debugLines.drawPolyline(line, p, [q, r, p], colour);
  },

  /** `points`: three of the lower triangle, then three of the upper one. */
  drawPrism(line: Line, points: readonly Vector3[], colour: string): void {
    for (const [from, to] of PRISM_EDGES) line?.addLine(points[from], points[to], colour);
  },

  /** @agreed */
  drawPrismWithDiagonals(line: Line, points: readonly Vector3[], colour: string): void {
    debugLines.drawPrism(line, points, colour);
    for (const [from, to, first, last] of PRISM_DIAGONALS) line?.addLine(points[from], points[to], first, last);
  },

  /** @agreed */
  drawAxisCross(line: Line, { x, y, z }: Vector3, colour: string): void {
    const centre = new Vector3(x, y + 1, z);
    line?.addLine(centre, { x, y: y + 3, z }, AXIS);
    line?.addLine(centre, { x, y: y - 3, z }, AXIS);
    line?.addLine(centre, { x: x + 3, y: y + 1, z }, GREEN, ACCENT);
    line?.addLine(centre, { x: x - 3, y: y + 1, z }, ACCENT);
    line?.addLine(centre, { x, y: y + 1, z: z + 3 }, colour);
    line?.addLine(centre, { x, y: y + 1, z: z - 3 }, colour);
  },

  drawVerticalMarker(line: Line, p: Vector3, colour: string): void {
    line?.addLine(p, { x: p.x, y: p.y + 6, z: p.z }, colour);
  },

  /** Draws a horizontal circle around the line sprite. */
  drawCircle(line: Line, radius = 0.5, segments = 32, colour = GREEN): void {
    const centre = new Vector3(0, SHAPE_HEIGHT, 0);
    const point = (i: number) => onCircle(centre, radius, (i * 360) / segments);
    for (let i = 0; i < segments; i++) line?.addLine(point(i), point(i + 1), colour);
  },

  /** Draws the middle line, both edges and the arc. `halfAngle`: in degrees. Normalises `dir`. */
  drawSector(line: Line, dir: Vector3, radius: number, halfAngle: number, colour: string, origin?: Vector3): void {
    const centre = origin?.clone() ?? new Vector3(0, SHAPE_HEIGHT, 0);
    dir.normalize();
    const middle = numbers.radToDeg(Math.atan2(dir.x, dir.z));
    const [first, last] = [middle - Math.abs(halfAngle), middle + Math.abs(halfAngle)];
    debugLines.drawRay(line, centre, dir, GREEN, radius);
    for (const angle of [first, last]) line?.addLine(centre, onCircle(centre, radius, angle), colour);
    for (let i = 0; i < MAX_ARC_SEGMENTS; i++) {
      const from = first + i * ARC_STEP;
      // Tolerance for rounding errors.
      if (from + ARC_STEP > last + 1e-6) break;
      line?.addLine(onCircle(centre, radius, from), onCircle(centre, radius, from + ARC_STEP), colour);
    }
  },

  linearModelByMesh({ positions, indices }: Triangles, line: LineSprite3D, colour: string, matrix: Matrix4): void {
    for (let i = 0; i < indices.length; i += 3) {
      corners.forEach((corner, k) => corner.fromArray(positions, indices[i + k] * 3).applyMatrix4(matrix));
      corners.forEach((corner, k) => line.addLine(corner, corners[(k + 1) % 3], colour));
    }
  },

  /** Draws the meshes of a node and its children, or their colliders if they have no mesh. */
  drawMeshWireframe(node: Node3D, line: LineSprite3D, colour: string): void {
    const shape = node.getComponent(Collider3D)?.shape;
    const mesh = node instanceof MeshNode3D ? node.mesh : shape?.kind === "mesh" ? shape : undefined;
    if (mesh) debugLines.linearModelByMesh(mesh, line, colour, node.transform.worldMatrix);
    for (const child of node.children) debugLines.drawMeshWireframe(child, line, colour);
  },
};
