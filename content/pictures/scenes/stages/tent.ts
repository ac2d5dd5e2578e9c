import { placed } from "../../../gltf/placed.ts";
import { Zone } from "../../../castle/Zone.ts";
import { randomAt } from "../../../noise.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";
import type { Stage } from "../Stage.ts";

/** A fortune teller's tent with a shining ball in its middle. */
export async function tent(): Promise<Stage> {
  const zone = new Zone("tent");
  const { mesh } = zone;
  const SIDES = 20;
  mesh.surface("planks", "#6a5a5a").sheet([-7, 0, 7], [1, 0, 0], [0, 0, -1], 14, 14);
  for (let i = 0; i < SIDES; i += 1) {
    const at = (side: number, reach: number, y: number): Point => [
      Math.sin((side / SIDES) * Math.PI * 2) * reach,
      y,
      Math.cos((side / SIDES) * Math.PI * 2) * reach,
    ];
    const [a, b, c] = [i, i + 0.5, i + 1];
    mesh.surface("plaster", i % 2 ? "#4a2a86" : "#241650");
    for (const [from, to, reach] of [
      [a, b, 6.3],
      [b, c, 5.8],
    ] as const) {
      const end = reach === 6.3 ? 5.8 : 6.3;
      mesh.face(at(to, end, 0), at(from, reach, 0), at(from, reach, 2.7), at(to, end, 2.7));
      mesh.face(at(to, end, 2.7), at(from, reach, 2.7), at(from, 0.4, 5.6), at(to, 0.4, 5.6));
    }
    mesh.surface("plain", "#c0913a").sphere(at(i, 6.1, 2.7), 0.09, 8, 6);
  }
  mesh.surface("carpet", "#c0b0d0").sheet([-2.6, 0.02, 2.4], [1, 0, 0], [0, 0, -1], 5.2, 4.8);
  mesh.surface("plaster", "#3a1f70").within(placed([0, 0, 0]), (it) =>
    it.lathe(
      [
        [1.5, 0],
        [1.32, 0.5],
        [1.26, 0.86],
        [0, 0.87],
      ],
      28,
    ),
  );
  for (let i = 0; i < 16; i += 1)
    mesh.surface("plain", "#c0913a").sphere([Math.sin((i / 8) * Math.PI) * 1.29, 0.8, Math.cos((i / 8) * Math.PI) * 1.29], 0.045, 6, 5);
  mesh.surface("plain", "#4a3414").within(placed([0, 0.87, 0]), (it) =>
    it.lathe(
      [
        [0.3, 0],
        [0.26, 0.06],
        [0.12, 0.1],
        [0.22, 0.2],
        [0, 0.2],
      ],
      16,
    ),
  );
  zone.emissive(() => mesh.surface("plaster", "#b9a0ff").sphere([0, 1.38, 0], 0.36, 24, 16));
  zone.lamp([0, 1.38, 0.6], "#a88cff", 2.4, 9);
  zone.lamp([0, 2, -0.6], "#a88cff", 1.2, 8);
  for (const [x, z] of [
    [-0.8, 0.3],
    [0.82, 0.2],
    [-0.66, -0.4],
    [0.7, -0.46],
  ]) {
    const height = 0.2 + randomAt(Math.round(x * 10), 3) * 0.14;
    mesh.surface("plain", "#6a5c40").within(placed([x, 0.87, z]), (it) =>
      it.lathe(
        [
          [0.05, 0],
          [0.045, height],
          [0, height],
        ],
        8,
      ),
    );
    zone.lamp([x, 1.4, z], "#ffa552", 0.35, 5);
  }
  for (const [i, x] of [-0.5, -0.26, 0.34].entries())
    mesh
      .surface("plain", "#4a2a86")
      .within(placed([x, 0.885, 0.72 + i * 0.04], [0, i * 24 - 20, 0]), (it) => it.box([0, 0, 0], [0.18, 0.012, 0.3]));
  for (const side of [-1, 1]) {
    zone.furnish("candelabra", [side * 3.5, 0, -2], 0);
    zone.furnish("chest", [side * 4.4, 0, 0.6], side * 60);
  }
  zone.furnish("globe", [-3, 0, -3.6], 0);
  zone.furnish("telescope", [3, 0, -3.8], 30);
  return {
    zones: [zone],
    camera: { at: [0, 1.9, 5.2], towards: [0, 1.62, 0], fieldOfView: 40 },
    ambient: [0.016, 0.012, 0.04],
    air: { density: 0.0045 },
  };
}
