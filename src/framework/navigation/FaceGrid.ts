import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { NavNode } from "./Zone.ts";

const CELL_SIZE = 1; // m
/** Largest difference in height between a face and a point on it, in metres. */
const MAX_HEIGHT = 1.5;
/** Largest distance between the floor and a point that still belongs to it, in metres. Less than half a wall. */
const MAX_DISTANCE = 0.5;

/** Spatial grid that finds the triangle under a point. */
export class FaceGrid {
  /** x, y and z of the three corners of each face. */
  private readonly corners: Float64Array;
  private readonly columns: number;
  private readonly rows: number;
  private readonly left: number;
  private readonly back: number;
  /** Index in `faces` of the first face of each cell. */
  private readonly starts: Int32Array;
  private readonly faces: Int32Array;

  constructor(nodes: readonly NavNode[], vertices: readonly Vector3[]) {
    this.corners = Float64Array.from(
      nodes.flatMap(({ vertexIds }) => vertexIds.flatMap((id) => vertices[id].toArray())),
    );
    const [xs, zs] = [0, 2].map((axis) => this.corners.filter((_, i) => i % 3 === axis));
    const minimum = (values: Float64Array) => values.reduce((a, b) => Math.min(a, b), Infinity) - MAX_DISTANCE;
    const maximum = (values: Float64Array) => values.reduce((a, b) => Math.max(a, b), -Infinity) + MAX_DISTANCE;
    this.left = minimum(xs);
    this.back = minimum(zs);
    this.columns = Math.floor((maximum(xs) - this.left) / CELL_SIZE) + 1;
    this.rows = Math.floor((maximum(zs) - this.back) / CELL_SIZE) + 1;

    const cells: number[][] = Array.from({ length: this.columns * this.rows }, () => []);
    nodes.forEach((_, face) => {
      for (const cell of this.cellsOf(face)) cells[cell].push(face);
    });
    this.starts = new Int32Array(cells.length + 1);
    cells.forEach((cell, i) => (this.starts[i + 1] = this.starts[i] + cell.length));
    this.faces = Int32Array.from(cells.flat());
  }

  /**
   * The face under a point. Of several, the one with the smallest `distance`. For a point beside the floor, the nearest
   * face up to 0.5 metres away. -1 without a face.
   */
  find(point: Vector3, distance: (face: number) => number): number {
    const column = Math.floor((point.x - this.left) / CELL_SIZE);
    const row = Math.floor((point.z - this.back) / CELL_SIZE);
    if (column < 0 || row < 0 || column >= this.columns || row >= this.rows) return -1;
    const cell = row * this.columns + column;
    let found = -1;
    let best = Infinity;
    for (let i = this.starts[cell]; i < this.starts[cell + 1]; i++) {
      const face = this.faces[i];
      if (!this.contains(face, point) || !this.isLevelWith(face, point)) continue;
      const value = distance(face);
      if (value >= best) continue;
      found = face;
      best = value;
    }
    return found < 0 ? this.findBeside(cell, point) : found;
  }

  /** Height of a face's plane at a point. */
  heightAt(face: number, { x, z }: Vector3): number {
    const c = this.corners;
    const i = face * 9;
    const ux = c[i + 3] - c[i];
    const uy = c[i + 4] - c[i + 1];
    const uz = c[i + 5] - c[i + 2];
    const vx = c[i + 6] - c[i];
    const vy = c[i + 7] - c[i + 1];
    const vz = c[i + 8] - c[i + 2];
    const slope = (uy * vz - uz * vy) * (x - c[i]) + (ux * vy - uy * vx) * (z - c[i + 2]);
    return c[i + 1] - slope / (uz * vx - ux * vz);
  }

  private findBeside(cell: number, point: Vector3): number {
    let found = -1;
    let best = MAX_DISTANCE * MAX_DISTANCE;
    for (let i = this.starts[cell]; i < this.starts[cell + 1]; i++) {
      const face = this.faces[i];
      const distance = this.distanceToBorder(face, point);
      if (distance >= best || !this.isLevelWith(face, point)) continue;
      found = face;
      best = distance;
    }
    return found;
  }

  private isLevelWith(face: number, point: Vector3): boolean {
    return Math.abs(this.heightAt(face, point) - point.y) <= MAX_HEIGHT;
  }

  private cellsOf(face: number): number[] {
    const [x1, , z1, x2, , z2, x3, , z3] = this.corners.subarray(face * 9, face * 9 + 9);
    const range = (origin: number, values: number[]): [number, number] => [
      Math.floor((Math.min(...values) - MAX_DISTANCE - origin) / CELL_SIZE),
      Math.floor((Math.max(...values) + MAX_DISTANCE - origin) / CELL_SIZE),
    ];
    const [first, last] = range(this.left, [x1, x2, x3]);
    const [top, bottom] = range(this.back, [z1, z2, z3]);
    const cells: number[] = [];
    for (let row = top; row <= bottom; row++) {
      for (let column = first; column <= last; column++) cells.push(row * this.columns + column);
    }
    return cells;
  }

  /** Whether a point lies on a face, seen from above. */
  private contains(face: number, { x, z }: Vector3): boolean {
    const c = this.corners;
    const i = face * 9;
    const first = (c[i + 5] - c[i + 2]) * (x - c[i]) - (c[i + 3] - c[i]) * (z - c[i + 2]);
    const second = (c[i + 8] - c[i + 5]) * (x - c[i + 3]) - (c[i + 6] - c[i + 3]) * (z - c[i + 5]);
    const third = (c[i + 2] - c[i + 8]) * (x - c[i + 6]) - (c[i] - c[i + 6]) * (z - c[i + 8]);
    return (first <= 0 && second <= 0 && third <= 0) || (first >= 0 && second >= 0 && third >= 0);
  }

  /** Squared distance from a point to a face's border, seen from above. */
  private distanceToBorder(face: number, { x, z }: Vector3): number {
    const c = this.corners;
    const first = face * 9;
    let smallest = Infinity;
    for (let from = first; from < first + 9; from += 3) {
      const to = from < first + 6 ? from + 3 : first;
      const dx = c[to] - c[from];
      const dz = c[to + 2] - c[from + 2];
      const px = x - c[from];
      const pz = z - c[from + 2];
      const share = Math.min(1, Math.max(0, (px * dx + pz * dz) / (dx * dx + dz * dz)));
      smallest = Math.min(smallest, (px - dx * share) ** 2 + (pz - dz * share) ** 2);
    }
    return smallest;
  }
}
