/*
 * Draws one grave, choosing its shape by `kind` and its lean by position and `kind`.
 */
import { placed } from "../../../gltf/placed.ts";
import type { Zone } from "../../../castle/Zone.ts";
import { randomAt } from "../../../noise.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";

/** A gravestone or a cross. */
export function grave(zone: Zone, [x, y, z]: Point, kind: number): void {
  zone.mesh
    .surface("rubble", "#a8a2b4")
    .within(
      placed(
        [x, y - 0.1, z],
        [randomAt(Math.round(x * 9), kind) * 12 - 6, randomAt(kind, Math.round(z * 9)) * 40 - 20, randomAt(kind, Math.round(x)) * 16 - 8],
      ),
      (it) => {
        // Kinds 0, 3, 6 and so on are crosses; the others are slabs.
        if (kind % 3 === 0) it.box([0, 0.7, 0], [0.2, 1.4, 0.16], "-y").box([0, 0.95, 0], [0.8, 0.2, 0.16]);
        else {
          it.box([0, 0.4, 0], [0.8, 0.8, 0.2], "-y");
          // The cylinder lies along z, centred on the slab's top edge, so its upper half rounds
          // the head.
          it.within(placed([0, 0.8, 0], [90, 0, 0]), (top) => top.within(placed([0, -0.1, 0]), (round) => round.cylinder(0.4, 0.2, 14)));
        }
      },
    );
}
