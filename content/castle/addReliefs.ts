import { Box3, Vector3 } from "three";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import type { Solids } from "./Solids.ts";
import type { Zone } from "./Zone.ts";

/** Metres over a floor between which cameras stand. */
const CAMERAS = [1, 3.6] as const;
/** Metres that something stands out at least. */
const PROUD = 0.03;

/** Adds what stands out of the walls, as it is drawn: piers, ribs, window sills. Not what thins out before a camera. */
export function addReliefs(mesh: MeshBuilder, solids: Solids, zones: readonly Zone[]): void {
  const walls = solids.cameraWalls().map(({ low, high }) => new Box3(new Vector3(...low), new Vector3(...high)).expandByScalar(PROUD));
  const isAmongCameras = ({ min, max }: Box3): boolean => solids.plan.storeys.some((y) => max.y > y + CAMERAS[0] && min.y < y + CAMERAS[1]);
  for (const { pieces, mesh: { indices, positions } } of zones) {
    const thin = new Set(pieces.flatMap(([first, count]) => Array.from({ length: count }, (_, i) => first + i)));
    for (let i = 0; i < indices.length; i += 3) {
      if (thin.has(i)) continue;
      const corners = [0, 1, 2].map((next) => new Vector3().fromArray(positions, indices[i + next] * 3));
      const box = new Box3().setFromPoints(corners);
      if (isAmongCameras(box) && !walls.some((wall) => wall.containsBox(box))) mesh.face(...corners.map((corner) => corner.toArray()));
    }
  }
}
