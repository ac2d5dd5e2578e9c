import { Zone } from "../../../castle/Zone.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";
import { UP } from "../../../gltf/up.ts";
import type { Stage } from "../Stage.ts";
import { blindArcade } from "../parts/blindArcade.ts";
import { lancets } from "../parts/lancets.ts";
import { NIGHT } from "../parts/NIGHT.ts";

/** A dim hall with a hole in its roof and a round pool of moonlight on the floor. */
export async function moonPool(): Promise<Stage> {
  const zone = new Zone("rotunda");
  const { mesh } = zone;
  const [half, back, tall] = [11, 7.5, 9];
  mesh.surface("marble", "#a8a2b4").sheet([-half, 0, half], [1, 0, 0], [0, 0, -1], half * 2, half * 2);
  mesh.surface("ashlar", "#a09aa8");
  // Larger stones for a large hall.
  mesh.step = 4;
  mesh
    .sheet([-half, 0, -back], [1, 0, 0], UP, half * 2, tall)
    .sheet([half, 0, -half], [0, 0, 1], UP, half * 2, tall)
    .sheet([-half, 0, half], [0, 0, -1], UP, half * 2, tall);
  mesh.step = 2;
  blindArcade(zone, [-10.4, -6.4, -2.7], -back, 3.3, 5.4);
  blindArcade(zone, [2.7, 6.4, 10.4], -back, 3.3, 5.4);
  lancets(zone, [-1.55, 0, 1.55].map((x) => ({ x, foot: 2.2, width: 1.05, height: x ? 2.9 : 3.6 })), -back, 0.8);
  // Above the feet of the characters.
  const hole = { z: 1.5, radius: 0.95 };
  const SIDES = 36;
  mesh.surface("ashlar", "#807a88");
  for (let i = 0; i < SIDES; i += 1) {
    const at = (side: number, reach: number): Point => [
      Math.sin((side / SIDES) * Math.PI * 2) * reach,
      tall,
      hole.z + Math.cos((side / SIDES) * Math.PI * 2) * reach,
    ];
    mesh.face(at(i, hole.radius), at(i + 1, hole.radius), at(i + 1, half * 1.7), at(i, half * 1.7));
  }
  for (const side of [-1, 1]) {
    for (const z of [-6.4, -2.4, 1.6]) zone.furnish("column", [side * 6.4, 0, z], 0);
    for (const z of [-6, -1]) zone.furnish("statue", [side * 8.6, 0, z], side > 0 ? 90 : 270);
    zone.furnish("candelabra", [side * 2.9, 0, -2.8], 0);
    zone.furnish("statue", [side * 4.3, 0, -4.4], 180 + side * 24);
    zone.furnish("banner", [side * 4.5, 1.4, -back + 0.3], 180);
  }
  for (const side of [-1, 1]) zone.furnish("armour", [side * 1.5, 0, -back + 0.8], 180);
  return {
    zones: [zone],
    // The camera of the character selection, whose characters stand in the pool.
    camera: { at: [0.09, 1.84, 4.6], towards: [0.09, 0.98, 0], fieldOfView: 60 },
    sky: () => [0.5, 0.6, 1.2],
    sun: { from: [0, 1, 0], light: [2.6, 3, 5.4], soft: 0.03 },
    ambient: NIGHT,
    air: { density: 0.005 },
  };
}
