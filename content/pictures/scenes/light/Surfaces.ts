/*
 * Turns the meshes of a scene's zones into two searchable triangle trees and answers ray queries
 * on them. The solid tree gives the nearest hit with its normal and colour, or just whether a
 * stretch of a ray is unblocked; the glow tree holds triangles that add light and block nothing.
 * Both trees report corner numbers, which index flat per-vertex arrays, so arrays and trees have
 * to join their meshes in the same order. A hit is worked out by weighting the values of its three
 * corners, then refined with two decoded pictures, one for colour and one for relief.
 */
import { createCanvas, loadImage } from "@napi-rs/canvas";
import { BufferAttribute, BufferGeometry, DoubleSide, type Ray } from "three";
import { MeshBVH } from "three-mesh-bvh";
import { fileURLToPath } from "node:url";
import type { MeshBuilder } from "../../../gltf/MeshBuilder.ts";
import { airLightMesh } from "./airLightMesh.ts";
import type { Zone } from "../../../castle/Zone.ts";

const pathOf = (picture: string): string => fileURLToPath(new URL(`../../../castle/surfaces/${picture}`, import.meta.url));
/** Strength of the relief. */
const RELIEF_STRENGTH = 2.6;

/** The surface that a ray hits. */
export interface Hit {
  distance: number;
  /**
   * Unit length. It is turned against the ray before the relief bends it, so moving a point a
   * little along it leaves the surface on the side the ray came from.
   */
  normal: [number, number, number];
  /** Albedo. */
  colour: [number, number, number];
  /**
   * When true, colour counts as light given out: LightSampler adds it directly and gathers no
   * lamps or sun there.
   */
  shines: boolean;
}

interface Pixels {
  /**
   * Four bytes per pixel, row by row from the top.
   */
  data: Uint8ClampedArray;
  width: number;
  height: number;
}

async function read(picture: string): Promise<Pixels> {
  const image = await loadImage(pathOf(picture));
  const context = createCanvas(image.width, image.height).getContext("2d");
  context.drawImage(image, 0, 0);
  return context.getImageData(0, 0, image.width, image.height);
}

/**
 * Table from sRGB bytes to linear light, so that blending and multiplying are done on amounts of
 * light. Byte 128, for example, gives about 0.216, not 0.5.
 */
const linear = Float32Array.from({ length: 256 }, (_, i) => {
  const part = i / 255;
  return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
});

/** All meshes of a scene in a bounding volume hierarchy, with their textures. */
export class Surfaces {
  private readonly solid: MeshBVH;
  private readonly glow?: MeshBVH;
  private readonly data: Record<"positions" | "normals" | "colours" | "uvs" | "glowColours", Float32Array>;
  private readonly emissive: Uint8Array;

  /**
   * Private because the pictures have to be decoded first, which needs the await in `of`.
   */
  private constructor(
    zones: readonly Zone[],
    private readonly picture: Pixels,
    private readonly relief: Pixels,
  ) {
    const join = (parts: readonly (readonly number[])[]): Float32Array => {
      const all = new Float32Array(parts.reduce((sum, part) => sum + part.length, 0));
      let at = 0;
      for (const part of parts) {
        all.set(part, at);
        at += part.length;
      }
      return all;
    };
    const meshes = zones.map(({ mesh }) => mesh);
    const glows = zones.flatMap(({ glow, airLights }) => [glow, airLightMesh(airLights)]);
    this.data = {
      positions: join(meshes.map(({ positions }) => positions)),
      normals: join(meshes.map(({ normals }) => normals)),
      colours: join(meshes.map(({ colours }) => colours)),
      uvs: join(meshes.map(({ uvs }) => uvs)),
      glowColours: join(glows.map(({ colours }) => colours)),
    };
    // One flag per vertex, 0 unless an emissive range covers it.
    this.emissive = new Uint8Array(this.data.positions.length / 3);
    let first = 0;
    for (const zone of zones) {
      // Ranges count vertices within their own zone and leave out their end, so they are shifted
      // by the vertices of the zones before.
      for (const [from, end] of zone.emissiveRanges) this.emissive.fill(1, first + from, first + end);
      first += zone.mesh.vertexCount;
    }
    this.solid = treeOf(meshes, this.data.positions);
    // Without triangles the tree stays undefined, and addGlow returns at once.
    if (glows.some(({ triangleCount }) => triangleCount > 0)) this.glow = treeOf(glows, join(glows.map(({ positions }) => positions)));
  }

  static async of(zones: readonly Zone[]): Promise<Surfaces> {
    return new Surfaces(zones, await read("atlas.webp"), await read("relief.webp"));
  }

  /**
   * Surfaces block from both sides, emissive ones too, but glow doesn't. The near limit of 0.001
   * keeps a ray from hitting the surface it starts on.
   */
  isOpen(ray: Ray, distance: number): boolean {
    return !this.solid.raycastFirst(ray, DoubleSide, 0.001, distance);
  }

  cast(ray: Ray, far = Infinity): Hit | undefined {
    const found = this.solid.raycastFirst(ray, DoubleSide, 0.001, far);
    if (!found?.face) return undefined;
    const { a, b, c } = found.face;
    const { positions, normals, colours, uvs } = this.data;
    const [u, v, w] = barycentric(positions, a, b, c, found.point);
    const x = normals[a * 3] * u + normals[b * 3] * v + normals[c * 3] * w;
    const y = normals[a * 3 + 1] * u + normals[b * 3 + 1] * v + normals[c * 3 + 1] * w;
    const z = normals[a * 3 + 2] * u + normals[b * 3 + 2] * v + normals[c * 3 + 2] * w;
    const { direction } = ray;
    // A normal that points along the ray gets a negative length, so the division below also flips
    // it. This lets both sides of a triangle be lit. A zero length becomes 1 to avoid NaN.
    const length = Math.hypot(x, y, z) * (x * direction.x + y * direction.y + z * direction.z > 0 ? -1 : 1) || 1;
    const [left, top] = [0, 1].map((part) => uvs[a * 2 + part] * u + uvs[b * 2 + part] * v + uvs[c * 2 + part] * w);
    const colour = this.colourAt(left, top);
    for (let part = 0; part < 3; part += 1)
      colour[part] *= colours[a * 3 + part] * u + colours[b * 3 + part] * v + colours[c * 3 + part] * w;
    const normal = this.applyRelief([x / length, y / length, z / length], [a, b, c], left, top);
    // One corner decides for the whole triangle, so an emissive range has to cover whole
    // triangles.
    return { distance: found.distance, normal, colour, shines: this.emissive[a] === 1 };
  }

  /** Applies the relief as a bump map to a normal. */
  private applyRelief(normal: Hit["normal"], [a, b, c]: readonly [number, number, number], left: number, top: number): Hit["normal"] {
    const { data, width, height } = this.relief;
    // Height from the green channel, 0 to 1. Clamping makes the last column and row their own
    // neighbours, so the slope there is 0.
    const felt = (x: number, y: number): number => data[(Math.min(height - 1, y) * width + Math.min(width - 1, x)) * 4 + 1] / 255;
    const [column, row] = [Math.floor(left * width), Math.floor(top * height)];
    const slopes = [felt(column + 1, row) - felt(column, row), felt(column, row + 1) - felt(column, row)];
    if (slopes[0] === 0 && slopes[1] === 0) return normal;
    const { positions, uvs } = this.data;
    const along = (corner: number, axis: number): number => positions[corner * 3 + axis] - positions[a * 3 + axis];
    const across = (corner: number, part: number): number => uvs[corner * 2 + part] - uvs[a * 2 + part];
    // The sign is -1 where the texture is mirrored on the triangle, and 0 where its corners span
    // no texture area; then both ways are zero and the normal stays as it was.
    const turned = Math.sign(across(b, 0) * across(c, 1) - across(c, 0) * across(b, 1));
    // Unit directions in space in which u and v grow across the triangle.
    const ways = [0, 1].map((part) => {
      const other = 1 - part;
      const way = [0, 1, 2].map((axis) => (part ? -turned : turned) * (along(b, axis) * across(c, other) - along(c, axis) * across(b, other)));
      const length = Math.hypot(...way) || 1;
      return way.map((value) => value / length);
    });
    // Leans the normal away from rising ground. With normal (0, 0, 1) and a slope of 0.1 along x,
    // it becomes (-0.26, 0, 1), then about (-0.25, 0, 0.97).
    const bent = normal.map((value, axis) => value - (ways[0][axis] * slopes[0] + ways[1][axis] * slopes[1]) * RELIEF_STRENGTH);
    const length = Math.hypot(...bent) || 1;
    return bent.map((value) => value / length) as Hit["normal"];
  }

  /** Adds the light of flames, halos and beams along a ray. */
  addGlow(ray: Ray, far: number, add: Float32Array, at: number): void {
    if (!this.glow) return;
    const { glowColours } = this.data;
    // Takes every crossing, not just the nearest, because glows add up. Those beyond `far` are
    // skipped one by one, as the hits needn't come sorted.
    for (const { face, distance, point } of this.glow.raycast(ray, DoubleSide)) {
      if (!face || distance > far) continue;
      const { a, b, c } = face;
      const [u, v, w] = barycentric(this.glow.geometry.attributes.position.array as Float32Array, a, b, c, point);
      for (let part = 0; part < 3; part += 1)
        add[at + part] += glowColours[a * 3 + part] * u + glowColours[b * 3 + part] * v + glowColours[c * 3 + part] * w;
    }
  }

  private colourAt(u: number, v: number): [number, number, number] {
    const { data, width, height } = this.picture;
    // Texel centres lie at half steps, hence the 0.5. The upper limit keeps x0 + 1 inside the
    // picture: at width 4, u = 1 gives 2.999, so texels 2 and 3 are blended almost wholly towards
    // 3.
    const [x, y] = [Math.min(width - 1.001, Math.max(0, u * width - 0.5)), Math.min(height - 1.001, Math.max(0, v * height - 0.5))];
    const [x0, y0] = [Math.floor(x), Math.floor(y)];
    const [right, down] = [x - x0, y - y0];
    const first = (y0 * width + x0) * 4;
    const below = first + (y0 < height - 1 ? width * 4 : 0);
    const colour: [number, number, number] = [0, 0, 0];
    for (let part = 0; part < 3; part += 1) {
      const above = linear[data[first + part]] * (1 - right) + linear[data[first + 4 + part]] * right;
      const under = linear[data[below + part]] * (1 - right) + linear[data[below + 4 + part]] * right;
      colour[part] = above * (1 - down) + under * down;
    }
    return colour;
  }
}

function treeOf(meshes: readonly MeshBuilder[], positions: Float32Array): MeshBVH {
  const geometry = new BufferGeometry();
  geometry.setAttribute("position", new BufferAttribute(positions, 3));
  const index = new Uint32Array(meshes.reduce((sum, { indices }) => sum + indices.length, 0));
  let [at, first] = [0, 0];
  for (const { indices, vertexCount } of meshes) {
    // Corner numbers start at 0 in each mesh: after a mesh of 4 vertices, corner 0 of the next
    // becomes 4.
    for (const corner of indices) index[at++] = corner + first;
    first += vertexCount;
  }
  geometry.setIndex(new BufferAttribute(index, 1));
  return new MeshBVH(geometry);
}

/** Barycentric coordinates of a point in a triangle. */
function barycentric(
  positions: Float32Array,
  a: number,
  b: number,
  c: number,
  { x, y, z }: { x: number; y: number; z: number },
): [number, number, number] {
  const [ax, ay, az] = [positions[a * 3], positions[a * 3 + 1], positions[a * 3 + 2]];
  const [bx, by, bz] = [positions[b * 3] - ax, positions[b * 3 + 1] - ay, positions[b * 3 + 2] - az];
  const [cx, cy, cz] = [positions[c * 3] - ax, positions[c * 3 + 1] - ay, positions[c * 3 + 2] - az];
  const [px, py, pz] = [x - ax, y - ay, z - az];
  const bb = bx * bx + by * by + bz * bz;
  const bc = bx * cx + by * cy + bz * cz;
  const cc = cx * cx + cy * cy + cz * cz;
  const pb = px * bx + py * by + pz * bz;
  const pc = px * cx + py * cy + pz * cz;
  // Zero for a triangle without area; dividing by 1 instead then puts the weight on corner a.
  const size = bb * cc - bc * bc || 1;
  // With edges (2, 0, 0) and (0, 2, 0) and the point at (1, 0.5, 0) from a, v = 8 / 16 and w = 4 /
  // 16, which leaves 0.25 for a.
  const [v, w] = [(cc * pb - bc * pc) / size, (bb * pc - bc * pb) / size];
  return [1 - v - w, v, w];
}
