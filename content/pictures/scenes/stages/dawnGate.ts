import { placed } from "../../../gltf/placed.ts";
import { Zone } from "../../../castle/Zone.ts";
import { UP } from "../../../gltf/up.ts";
import type { Stage } from "../Stage.ts";
import { archCorners, archFrame } from "../../../castle/openings.ts";
import { blindArcade } from "../parts/blindArcade.ts";


/** The gate from inside, open, with the first light behind it. */
export async function dawnGate(): Promise<Stage> {
  const zone = new Zone("gatehouse");
  const { mesh } = zone;
  // The arch ends below the upper edge of the table that lies over it.
  const [half, tall, gate, arch] = [9, 8, 2.1, 3.7];
  mesh.wear("marble", "#b0a8a8").sheet([-half, 0, 16], [1, 0, 0], [0, 0, -1], half * 2, 16);
  mesh.wear("ashlar", "#a8a0a4");
  mesh
    .sheet([-half, 0, 0], [1, 0, 0], UP, half - gate + 1.6, tall, [-half, 0])
    .sheet([gate + 1.6, 0, 0], [1, 0, 0], UP, half - gate - 1.6, tall, [gate + 1.6, 0]);
  mesh.sheet([-gate + 1.6, arch, 0], [1, 0, 0], UP, gate * 2, tall - arch, [-gate + 1.6, arch]);
  mesh
    .sheet([half, 0, 0], [0, 0, 1], UP, 16, tall)
    .sheet([-half, 0, 16], [0, 0, -1], UP, 16, tall)
    .sheet([half, 0, 16], [-1, 0, 0], UP, half * 2, tall);
  mesh.wear("planks", "#8a7464").sheet([-half, tall, 0], [1, 0, 0], [0, 0, 1], half * 2, 16);
  for (let z = 1.5; z < 16; z += 3) mesh.box([0, tall - 0.2, z], [half * 2, 0.4, 0.3]);
  mesh.within(placed([1.6, 0, 0], [0, 180, 0]), (it) => {
    const [width, height] = [gate * 2, arch];
    archCorners(it, { width, height }, -0.01, -1, "ashlar", 0, "#a8a0a4");
    for (const i of [0, 1]) archFrame(it, { width: width + i * 0.6, height: height + i * 0.42, front: -0.3 - i * 0.2, back: 0.1, proud: 0.3 });
  });
  blindArcade(zone, [-8.6, -5.4, -2.2], 0, 3, 4.9);
  for (const side of [-1, 1]) {
    mesh.within(placed([1.6 + side * gate, 0, -0.2], [0, side * 62, 0]), (it) => {
      it.wear("planks", "#8a6a52")
        .box([side * -0.95, 1.3, 0], [1.9, 2.6, 0.12], "-y")
        .wear("plain", "#3c3844");
      for (const y of [0.4, 1.3, 2.2]) it.box([side * -0.95, y, 0], [1.8, 0.12, 0.17]);
    });
    zone.furnish("column", [side * 6.2 + 0.8, 0, 7], 0);
  }
  zone.furnish("armour", [5.4, 0, 0.8], 180);
  zone.furnish("banner", [6.9, 1.6, 0.15], 180);
  for (const x of [-7, -3.8]) zone.furnish("sconce", [x, 0, 0.15], 180);
  mesh.wear("earth", "#7a7470").sheet([-30, -0.02, 0], [1, 0, 0], [0, 0, -1], 60, 60);
  for (const [x, z] of [
    [-1, -9],
    [4.4, -13],
    [0.6, -20],
  ])
    zone.furnish("deadTree", [x, 0, z], x * 40);
  return {
    zones: [zone],
    camera: { at: [-0.4, 1.7, 10.5], towards: [-0.4, 2.1, 0], fieldOfView: 38 },
    sky: (_, y) => [0.5 - y * 0.9, 0.25 - y * 0.3, 0.17 + y * 0.1],
    sun: { from: [0.16, 0.2, -1], light: [5.4, 3.3, 1.7], soft: 0.03 },
    ambient: [0.03, 0.026, 0.045],
    air: { density: 0.002 },
  };
}
