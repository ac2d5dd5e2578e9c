import type { Point } from "../../../gltf/MeshBuilder.ts";
import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { addFigure } from "../parts/addFigure.ts";
import { furnishedRoom } from "../parts/furnishedRoom.ts";
import { times } from "../parts/times.ts";

/** A mirror that reflects a figure, although nobody stands before it. */
export async function mirrorRoom(): Promise<Stage> {
  const zone = furnishedRoom({ area: [-6, -8, 6, 7], ceiling: 4.6, walls: "crimson", panels: "panelling", floor: "parquet" }, [
    ["candelabra", -2.7, -1.2, 0],
    ["candelabra", 2.7, -1.2, 0],
    ["carpet", 0, 2, 0],
    ["closet", -4.7, -1, 200],
    ["screen", 4.6, -0.8, 160],
  ]);
  const { mesh } = zone;
  const [wide, tall] = [1.05, 1.55];
  // The wall round the mirror's oval opening. The reflection is a second room behind it.
  const OVAL_SIDES = 40;
  mesh.surface("plain", "#5e1f26");
  for (let i = 0; i < OVAL_SIDES; i += 1) {
    const at = (side: number, grow: number): Point => [
      Math.sin((side / OVAL_SIDES) * Math.PI * 2) * wide * grow,
      1.95 + Math.cos((side / OVAL_SIDES) * Math.PI * 2) * tall * grow,
      -2,
    ];
    mesh.face(at(i + 1, 1), at(i, 1), at(i, 7), at(i + 1, 7));
  }
  const rim = times(OVAL_SIDES + 1, (i): Point => [
    Math.sin((i / OVAL_SIDES) * Math.PI * 2) * wide,
    1.95 + Math.cos((i / OVAL_SIDES) * Math.PI * 2) * tall,
    -1.95,
  ]);
  mesh
    .surface("plain", "#c0913a")
    .tube(rim, 0.11, 8)
    .tube(
      rim.map(([x, y, z]): Point => [x * 1.12, 1.95 + (y - 1.95) * 1.09, z]),
      0.05,
      6,
    );
  for (const i of [0, 10, 20, 30]) mesh.sphere([rim[i][0] * 1.14, 1.95 + (rim[i][1] - 1.95) * 1.1, -1.9], 0.16, 10, 8);
  await addFigure(zone, "r_2005", { clip: "stand", time: 0.5, at: [0, 0.3, -4.4], turn: 0, scale: 1.12 });
  zone.lamp([0.9, 3.2, -3], "#9ab0ff", 2.6, 8);
  zone.lamp([-1.6, 1, -5.6], "#7a5cff", 2, 8);
  return {
    zones: [zone],
    camera: { at: [0, 1.75, 4.4], towards: [0, 1.85, -2], fieldOfView: 38 },
    ambient: NIGHT,
    air: { density: 0.012 },
  };
}
