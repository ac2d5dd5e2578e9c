import { FrontSide, Ray, Vector3 } from "three";
import type { MeshBuilder, Point } from "../gltf/MeshBuilder.ts";
import { buildBvh } from "../gltf/buildBvh.ts";
import { insideRoom } from "./insideRoom.ts";
import type { Zone } from "./Zone.ts";

/** Number of values for a beacon's index. The last one stands for no beacon. */
const INDEX_COUNT = 16;

/**
 * Packs the index of a beacon and the strength of its light, 0 to 1, into the opacity of a vertex.
 * `src/engine/space/drawing/beaconLight.ts` unpacks it.
 */
function storedBeacon(index: number, share: number): number {
  if (index >= INDEX_COUNT - 1) throw new Error(`A castle has at most ${INDEX_COUNT - 1} beacons`);
  // With a margin, so that rounding never changes the index.
  return (index + 0.02 + 0.96 * Math.min(1, share)) / INDEX_COUNT;
}

/** Range of a beacon in metres. Its light falls through doors into the next rooms, and so leads hiders to it. */
const BEACON_RANGE = 19;
/** Distance of a ray's origin from its surface, in metres. */
const RAY_OFFSET = 0.03;

/**
 * Stores for each vertex the beacon that lights it most, and how strongly. The game then shows the light of beacons
 * that are on, with shadows, without fifteen real lamps. `solid`: meshes that cast shadows.
 */
export function bakeBeacons(zones: readonly Zone[], beacons: readonly Point[], solid: MeshBuilder): void {
  const tree = buildBvh(solid);
  const lamps = beacons.map((at) => new Vector3(...at));
  const [ray, to] = [new Ray(), new Vector3()];

  const shareOf = (lamp: Vector3, from: Vector3, normal: Vector3): number => {
    const distance = to.subVectors(lamp, from).length();
    if (distance > BEACON_RANGE) return 0;
    to.divideScalar(distance);
    const facing = (to.dot(normal) + 0.35) / 1.35;
    if (facing <= 0) return 0;
    ray.origin.copy(from);
    ray.direction.copy(to);
    if (tree.raycastFirst(ray, FrontSide, 0, distance - 0.1)) return 0;
    return (facing * (1 - (distance / BEACON_RANGE) ** 2) ** 2) / (1 + 0.022 * distance * distance);
  };

  for (const { mesh, marks, area } of zones) {
    for (const body of [mesh, marks]) {
      for (let i = 0; i < body.vertexCount; i += 1) {
        const normal = new Vector3().fromArray(body.normals, i * 3);
        const from = insideRoom(new Vector3().fromArray(body.positions, i * 3), normal, area).clone().addScaledVector(normal, RAY_OFFSET);
        const shares = lamps.map((lamp) => shareOf(lamp, from, normal));
        const most = Math.max(...shares);
        if (most > 0.004) body.alphas[i] = storedBeacon(shares.indexOf(most), most);
      }
    }
  }
}
