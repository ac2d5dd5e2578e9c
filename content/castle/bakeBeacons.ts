import { FrontSide, Ray, Vector3 } from "three";
import type { MeshBuilder, Point } from "../gltf/MeshBuilder.ts";
import { treeOf } from "../gltf/treeOf.ts";
import { insideRoom } from "./insideRoom.ts";
import { storedBeacon } from "./storedBeacon.ts";
import type { Zone } from "./Zone.ts";

/** Metres: it falls through doors into the next rooms, so that it shows the way. */
const RANGE = 19;
const LIFT = 0.03;

/**
 * Stores for each corner of the castle which beacon shines on it most, and how strongly. In a match those shine that
 * are lit, with shadows, and nobody has to reckon with fifteen lamps. `solid`: what stops light.
 */
export function bakeBeacons(zones: readonly Zone[], beacons: readonly Point[], solid: MeshBuilder): void {
  const tree = treeOf(solid);
  const lamps = beacons.map((at) => new Vector3(...at));
  const [ray, to] = [new Ray(), new Vector3()];

  const shareOf = (lamp: Vector3, from: Vector3, normal: Vector3): number => {
    const distance = to.subVectors(lamp, from).length();
    if (distance > RANGE) return 0;
    to.divideScalar(distance);
    const facing = (to.dot(normal) + 0.35) / 1.35;
    if (facing <= 0) return 0;
    ray.origin.copy(from);
    ray.direction.copy(to);
    if (tree.raycastFirst(ray, FrontSide, 0, distance - 0.1)) return 0;
    return (facing * (1 - (distance / RANGE) ** 2) ** 2) / (1 + 0.022 * distance * distance);
  };

  for (const { mesh, marks, area } of zones) {
    for (const body of [mesh, marks]) {
      for (let i = 0; i < body.vertexCount; i += 1) {
        const normal = new Vector3().fromArray(body.normals, i * 3);
        const from = insideRoom(new Vector3().fromArray(body.positions, i * 3), normal, area).clone().addScaledVector(normal, LIFT);
        const shares = lamps.map((lamp) => shareOf(lamp, from, normal));
        const most = Math.max(...shares);
        if (most > 0.004) body.alphas[i] = storedBeacon(shares.indexOf(most), most);
      }
    }
  }
}
