/*
 * Adds one row of vertices for each ring to the given builder, then joins neighbouring rows with
 * two triangles per side. Vertices and normals both come from one function for points on the
 * surface.
 */
import { Vector3 } from "three";
import type { MeshBuilder } from "./MeshBuilder.ts";

/** `deep`: depth of the flutes in metres. */
export type FlutedRing = readonly [radius: number, height: number, deep?: number];

/**
 * A surface of revolution round the y axis, from the bottom up, with flutes: for beaten gold, or the folds of a robe.
 */
export function fluted<M extends MeshBuilder>(mesh: M, rings: readonly FlutedRing[], flutes: number, sides = flutes * 4): M {
  const at = (ring: number, side: number): Vector3 => {
    // Clamping makes the first and last ring their own neighbour when the slope is measured below.
    const [radius, height, deep = 0] = rings[Math.min(rings.length - 1, Math.max(0, ring))] ?? [0, 0];
    const turn = (side / sides) * Math.PI * 2;
    // The flutes reach from 0.4 of the depth outside the radius to 0.6 inside: 0.1 gives +0.04 to
    // -0.06.
    const out = radius + deep * (Math.abs(Math.cos((turn * flutes) / 2)) ** 0.7 - 0.6);
    return new Vector3(Math.sin(turn) * out, height, Math.cos(turn) * out);
  };
  const first = mesh.vertexCount;
  rings.forEach((_, ring) => {
    // The last vertex repeats the first one's place, so that u can end at 1.
    for (let side = 0; side <= sides; side += 1) {
      const up = at(ring + 1, side + 0.001).sub(at(ring - 1, side));
      const along = at(ring, side + 0.3).sub(at(ring, side - 0.3));
      // A ring shrunk to a point has no direction around it, so its normal is vertical.
      const normal = along.lengthSq() > 1e-9 ? along.cross(up) : new Vector3(0, ring === 0 ? -1 : 1, 0);
      mesh.vertex(at(ring, side).toArray(), normal.toArray(), [side / sides, 1 - ring / (rings.length - 1)]);
    }
  });
  for (let ring = 0; ring < rings.length - 1; ring += 1) {
    for (let side = 0; side < sides; side += 1) {
      const a = first + ring * (sides + 1) + side;
      const above = a + sides + 1;
      if ((rings[ring]?.[0] ?? 0) > 0) mesh.triangle(a, a + 1, above + 1);
      if ((rings[ring + 1]?.[0] ?? 0) > 0) mesh.triangle(a, above + 1, above);
    }
  }
  return mesh;
}
