import { DoubleSide, Ray, Vector3 } from "three";
import type { MeshBVH } from "three-mesh-bvh";
import { MeshBuilder, type BoneShares, type Point } from "../../gltf/MeshBuilder.ts";
import { buildBvh } from "../../gltf/buildBvh.ts";
import type { Rig } from "../rig/Rig.ts";
import type { Skin, Swatch } from "./Skin.ts";

/** A parametric surface: `u` runs round the body part (0.5 is its front), `v` along it. */
export interface Sheet {
  columns: number;
  rows: number;
  at: (u: number, v: number) => Vector3;
  paint: Swatch;
  /** Bones that deform the surface. Each vertex is weighted by its distance from them. */
  bones: readonly string[];
  /** Skin weights of a vertex, in place of the automatic ones. */
  weights?: (point: Vector3, u: number, v: number) => readonly (readonly [bone: string, share: number])[];
  /** Position on the swatch, by default (u, v). */
  uvAt?: (u: number, v: number, point: Vector3) => readonly [number, number];
  /** Number of first rows that all take the first line of the swatch. */
  lead?: number;
  /** Surfaces with the same name share smooth normals. */
  smoothGroup?: string;
  /** A fixed normal for surfaces that open only in motion, such as a mouth's inside. */
  normal?: Point;
  /** Visible from its hollow side, such as the lining of a cape. */
  inwards?: boolean;
  /** Without baked shadows. */
  flat?: boolean;
}

interface Placed {
  sheet: Sheet;
  first: number;
}

const RAY_COUNT = 28;
const OCCLUSION_DISTANCE = 0.4;

/** Evenly distributed directions on a sphere (Fibonacci lattice). */
const DIRECTIONS = Array.from({ length: RAY_COUNT * 2 }, (_, i) => {
  const y = 1 - (2 * i + 1) / (RAY_COUNT * 2);
  const angle = i * Math.PI * (3 - Math.sqrt(5));
  const radius = Math.sqrt(1 - y * y);
  return new Vector3(Math.cos(angle) * radius, y, Math.sin(angle) * radius);
});

/** Collects the surfaces of a character and makes one skinned mesh of them. */
export class Body {
  /** Half width and depth of the head as shares of its height, and its additional width at cheeks and jowls. */
  skull: { wide: number; deep: number; cheeks?: number; jowls?: number } = { wide: 0.37, deep: 0.4 };
  private readonly points: Vector3[] = [];
  private readonly normals: Vector3[] = [];
  private readonly pictureAt: (readonly [number, number])[] = [];
  private readonly shares: BoneShares[] = [];
  private readonly groups: string[] = [];
  private readonly triangles: number[] = [];
  private readonly placed: Placed[] = [];

  constructor(
    readonly rig: Rig,
    readonly skin: Skin,
  ) {}

  add(sheet: Sheet): this {
    const { columns, rows, paint, lead = 0 } = sheet;
    const first = this.points.length;
    const group = sheet.smoothGroup ?? `sheet ${this.placed.length}`;
    this.placed.push({ sheet, first });
    for (let row = 0; row <= rows; row += 1) {
      for (let column = 0; column <= columns; column += 1) {
        const [u, v] = [column / columns, row / rows];
        const point = sheet.at(u, v);
        const [x, y] = sheet.uvAt?.(u, v, point) ?? [u, Math.max(0, row - lead) / (rows - lead)];
        this.points.push(point);
        this.normals.push(new Vector3());
        this.pictureAt.push([(paint.x + x * paint.width) / this.skin.size, (paint.y + y * paint.height) / this.skin.size]);
        this.shares.push(sheet.weights?.(point, u, v).map(([bone, share]) => [this.rig.index(bone), share]) ?? this.automaticWeights(point, sheet.bones));
        this.groups.push(group);
      }
    }
    const made: number[] = [];
    for (let row = 0; row < rows; row += 1) {
      for (let column = 0; column < columns; column += 1) {
        const a = first + row * (columns + 1) + column;
        const below = a + columns + 1;
        for (const corners of [
          [a, below, a + 1],
          [a + 1, below, below + 1],
        ] as const) {
          if (this.area(corners) > 1e-9) made.push(...corners);
        }
      }
    }
    const outside = this.facingOutwards(made);
    this.triangles.push(...(sheet.inwards ? outside.toReversed() : outside));
    return this;
  }

  /** Computes the normals, bakes ambient occlusion into the skin's picture, and returns the mesh. */
  finish(): MeshBuilder {
    this.computeNormals();
    this.bakeOcclusion();
    const mesh = new MeshBuilder();
    this.points.forEach((point, i) => {
      mesh.bones = this.shares[i] ?? [];
      mesh.vertex(point.toArray(), (this.normals[i] ?? point).toArray(), this.pictureAt[i]);
    });
    for (let i = 0; i < this.triangles.length; i += 3) {
      const [a = 0, b = 0, c = 0] = this.triangles.slice(i, i + 3);
      mesh.triangle(a, b, c);
    }
    return mesh;
  }

  private point(index: number): Vector3 {
    return this.points[index] ?? new Vector3();
  }

  private area([a, b, c]: readonly [number, number, number]): number {
    return this.point(b)
      .clone()
      .sub(this.point(a))
      .cross(this.point(c).clone().sub(this.point(a)))
      .length();
  }

  /** Reverses the winding order of a surface if its faces point inwards. */
  private facingOutwards(corners: number[]): number[] {
    const middle = corners.reduce((sum, i) => sum.add(this.point(i)), new Vector3()).divideScalar(corners.length || 1);
    let volume = 0;
    for (let i = 0; i < corners.length; i += 3) {
      const [a, b, c] = [0, 1, 2].map((k) =>
        this.point(corners[i + k] ?? 0)
          .clone()
          .sub(middle),
      );
      if (a && b && c) volume += a.dot(b.cross(c));
    }
    return volume >= 0 ? corners : corners.toReversed();
  }

  /**
   * Automatic skin weights. They fall off steeply with the distance from a bone, so that joints bend in a narrow band.
   */
  private automaticWeights(point: Vector3, names: readonly string[]): BoneShares {
    const near = names
      .map((name): [number, number] => {
        const { at, tip } = this.rig.bone(name);
        const along = tip.clone().sub(at);
        const share = Math.min(1, Math.max(0, point.clone().sub(at).dot(along) / along.lengthSq()));
        const distance = at.clone().addScaledVector(along, share).distanceToSquared(point);
        return [this.rig.index(name), 1 / (distance + 0.0006) ** 3];
      })
      .sort((a, b) => b[1] - a[1])
      .slice(0, 4);
    const sum = near.reduce((total, [, share]) => total + share, 0);
    return near.map(([bone, share]) => [bone, share / sum]);
  }

  private computeNormals(): void {
    const together = new Map<string, Vector3>();
    const key = (i: number): string => {
      const { x, y, z } = this.point(i);
      return `${this.groups[i]} ${Math.round(x * 2e4)} ${Math.round(y * 2e4)} ${Math.round(z * 2e4)}`;
    };
    const keys = this.points.map((_, i) => key(i));
    for (let i = 0; i < this.triangles.length; i += 3) {
      const [a = 0, b = 0, c = 0] = this.triangles.slice(i, i + 3);
      const face = this.point(b)
        .clone()
        .sub(this.point(a))
        .cross(this.point(c).clone().sub(this.point(a)));
      for (const corner of [a, b, c]) {
        const name = keys[corner] ?? "";
        const sum = together.get(name) ?? new Vector3();
        together.set(name, sum.add(face));
      }
    }
    this.normals.forEach((normal, i) => normal.copy(together.get(keys[i] ?? "") ?? new Vector3(0, 1, 0)).normalize());
    for (const { sheet, first } of this.placed) {
      if (!sheet.normal) continue;
      for (const normal of this.normals.slice(first, first + (sheet.columns + 1) * (sheet.rows + 1))) normal.set(...sheet.normal).normalize();
    }
  }

  /** Bakes ambient occlusion into the skin's picture. */
  private bakeOcclusion(): void {
    const tree = buildBvh({ positions: this.points.flatMap((point) => point.toArray()), indices: this.triangles });
    for (const { sheet, first } of this.placed) {
      if (sheet.flat || sheet.uvAt || sheet.paint.shaded) continue;
      sheet.paint.shaded = true;
      const { lead = 0 } = sheet;
      const [columns, rows] = [sheet.columns + 1, sheet.rows + 1 - lead];
      const light = Array.from({ length: columns * rows }, (_, i) => this.occlusionAt(tree, first + lead * columns + i));
      this.skin.shade(sheet.paint, columns, rows, light);
    }
  }

  private occlusionAt(tree: MeshBVH, index: number): number {
    const normal = this.normals[index] ?? new Vector3(0, 1, 0);
    const ray = new Ray(this.point(index).clone().addScaledVector(normal, 0.004));
    let [seen, all] = [0, 0];
    for (const direction of DIRECTIONS) {
      const facing = direction.dot(normal);
      if (facing <= 0.05) continue;
      ray.direction.copy(direction);
      const hit = tree.raycastFirst(ray, DoubleSide);
      const weight = facing * (0.65 + 0.35 * direction.y);
      all += weight;
      seen += weight * (hit ? Math.min(1, hit.distance / OCCLUSION_DISTANCE) : 1);
    }
    const open = all > 0 ? seen / all : 1;
    return 0.48 + 0.52 * open * (0.86 + 0.14 * normal.y);
  }
}
