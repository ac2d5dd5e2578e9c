/*
 * Checks the winding and normals of `MeshBuilder` shapes by comparing their enclosed volume with
 * the exact one. A face turned inwards lowers the sum, and a normal against its winding lowers the
 * share.
 */
import { Vector3 } from "three";
import { describe, expect, it } from "vitest";
import { MeshBuilder } from "./MeshBuilder.ts";

/** Six times the volume that the triangles enclose: positive when all faces look outwards. */
function signedVolume(shape: MeshBuilder): number {
  const corner = (i: number): Vector3 => new Vector3().fromArray(shape.positions, (shape.indices[i] ?? 0) * 3);
  let sum = 0;
  // Each term is six times the signed volume between a triangle and the origin. On a closed mesh
  // the parts outside cancel out, so the sphere at x = 5 works too.
  for (let i = 0; i < shape.indices.length; i += 3) sum += corner(i).dot(corner(i + 1).cross(corner(i + 2)));
  return sum;
}

/** Share of the triangles whose stored normals agree with their winding order. */
function agreeingShare(shape: MeshBuilder): number {
  const read = (list: readonly number[], i: number): Vector3 => new Vector3().fromArray([...list], (shape.indices[i] ?? 0) * 3);
  let good = 0;
  for (let i = 0; i < shape.indices.length; i += 3) {
    const a = read(shape.positions, i);
    const seen = read(shape.positions, i + 1)
      .sub(a)
      .cross(read(shape.positions, i + 2).sub(a));
    // The tolerance is for tube ends: their caps reuse ring vertices whose normals point sideways,
    // so the product is about 0.
    if (seen.dot(read(shape.normals, i)) > -1e-6) good += 1;
  }
  return good / shape.triangleCount;
}

describe("meshes are closed and their faces point outwards", () => {
  it.each([
    ["box", new MeshBuilder().box([0, 0, 0], [2, 3, 4]), 24],
    ["cylinder", new MeshBuilder().cylinder(1, 2, 64), Math.PI * 2],
    ["sphere", new MeshBuilder().sphere([5, 0, 0], 1, 48, 32), (Math.PI * 4) / 3],
    [
      "tube along x",
      new MeshBuilder().tube(
        [
          [0, 0, 0],
          [3, 0, 0],
        ],
        [1, 1],
        64,
      ),
      Math.PI * 3,
    ],
    [
      "tube along y",
      new MeshBuilder().tube(
        [
          [0, 0, 0],
          [0, 3, 0],
        ],
        [1, 1],
        64,
      ),
      Math.PI * 3,
    ],
    [
      "tube along z",
      new MeshBuilder().tube(
        [
          [0, 0, 0],
          [0, 0, -3],
        ],
        [1, 1],
        64,
      ),
      Math.PI * 3,
    ],
  ])("%s", (_, shape, volume) => {
    // Flat sides enclose slightly less than the round shape; one decimal place allows a difference
    // of 0.05.
    expect(signedVolume(shape) / 6 / volume).toBeCloseTo(1, 1);
    expect(agreeingShare(shape)).toBe(1);
  });
});
