/** Makes the scene in which a new player chooses a character. Run with `npm run content -- parlour`. */
import { readFile } from "node:fs/promises";
import { addAirLights } from "../gltf/addAirLights.ts";
import { interpolate } from "../gltf/interpolate.ts";
import { MeshBuilder, type Point } from "../gltf/MeshBuilder.ts";
import { ModelFile } from "../gltf/ModelFile.ts";
import { addAir } from "./air.ts";
import { bakeLight } from "./bakeLight.ts";
import type { Room } from "./Plan.ts";
import { type FurniturePlace, planOfRoom } from "./planOfRoom.ts";
import { RoomShell } from "./RoomShell.ts";
import { Solids, addBox } from "./Solids.ts";
import { Zone } from "./Zone.ts";

/**
 * Folder of the character models that the scene refers to and, below public/, of the finished
 * scene too.
 */
const MODEL_FOLDER = "scene/Conventional";

/**
 * The area is x0, z0, x1, z1. It has to reach past z 7.4, where the camera starts its first glide.
 */
const room: Room = {
  name: "parlour",
  storey: 0,
  area: [-7, -3.4, 7, 9],
  ceiling: 4.6,
  floor: "parquet",
  walls: "crimson",
  panels: "panelling",
  roof: "planks",
  windows: true,
  mist: false,
};
/**
 * Kind, x, z, turn in degrees and, if the piece hangs, its height above the floor. The plan and
 * the visible furniture both come from this list, so that the solids and the meshes agree.
 */
const furniture: readonly FurniturePlace[] = [
  ["fireplace", -0.3, -2.7, 180],
  ["mirror", -2.5, -2.75, 180],
  ["armour", 1.7, -2.5, 180],
  ["candelabra", -3.9, -1.7, 0],
  ["candelabra", 3.9, -1.5, 0],
  ["bookcase", -5.2, -2.8, 180],
  ["globe", 5.2, -2.2, 0],
  ["carpet", -2, 0.2, 0],
  ["carpet", 2, 0.2, 0],
  ["chandelier", 0, 2.4, 0, 3.1],
];

/** In the order of the choice. On the screen they are second, third, first and fourth. */
const people: readonly (readonly [model: string, x: number, z: number, turn: number])[] = [
  ["r_1001_1", 0.56, 0.25, -4],
  ["r_1002_1", -2.03, 0, 14],
  ["r_1004_1", -0.68, 0.1, 6],
  ["r_1005_1", 1.86, 0, -12],
];
/**
 * Where the first clip ends and the clips of the characters begin, so the camera doesn't jump
 * between them.
 */
const OVERVIEW_CAMERA: Point = [0, 1.06, 4.7];
/** Offset of the camera from the selected character. The details cover the right side of the screen. */
const CLOSE_CAMERA: Point = [0.7, 0.97, 3.4];

const plan = planOfRoom(room, furniture);
const solids = new Solids(plan);
const zone = new Zone(room.name, room.area);
new RoomShell(zone, room, solids).build();
const [x0, z0, x1, z1] = room.area;
// The step stays set on the mesh until it is changed, hence the 2 after the floor and before the
// furniture.
zone.mesh.step = 0.5;
zone.mesh.surface(room.floor).sheet([x0, 0, z1], [1, 0, 0], [0, 0, -1], x1 - x0, z1 - z0);
zone.mesh.step = 2;
for (const [kind, x, z, turn, above = 0] of furniture) zone.furnish(kind, [x, above, z], turn);
// Over the carpets, so that the characters cast shadows on them.
for (const x of [-1.4, 1.4]) zone.lamp([x, 2.6, 1.8], "#ffc890", 1.5, 6, [0, -1, -0.2]);
const solid = new MeshBuilder();
for (const box of solids.boxes()) addBox(solid, box);
// Has to follow the last face and lamp of the zone and precede the writing of its meshes, or the
// light would miss them.
bakeLight([zone], solid);

const file = new ModelFile().extras({
  ambient: "#453c49",
  grade: { shadows: "#9490b4", lights: "#fff0da", exposure: 1.15, contrast: 0.4, vignette: 0.55, glow: 0.4 },
});
const root = file.node("first_run");
for (const [model, x, z, turn] of people) {
  file.node(`person_${model}`, root, { position: [x, 0, z], rotation: [0, turn, 0] }, { instance: `${MODEL_FOLDER}/${model}.lh` });
}
/**
 * The clips move this rig alone, and the camera follows as it hangs below it.
 */
const rig = file.node("camera_rig", root, { position: OVERVIEW_CAMERA }, { animator: true });
file.node("camera", file.node("camera_slot", rig), {}, { camera: { fieldOfView: 35, near: 0.1, far: 60 } });

const picture = await readFile(new URL("surfaces/atlas.webp", import.meta.url));
const relief = await readFile(new URL("surfaces/relief.webp", import.meta.url));
const set = file.node("parlour", root);
file.compactMesh(file.node("room", set), zone.mesh, file.material("castle", { picture, relief, extras: { light: "baked" } }));
file.compactMesh(
  file.node("room_light", set),
  zone.glow,
  file.lightMaterial("light"),
);
addAir(file, [zone], plan, root);
addAirLights(file, file.node("air_light", set), zone.airLights);
file.node("moon", root, { rotation: [-32, 38, 0] }, { light: { kind: "directional", colour: "#ffe0bc", intensity: 1.3 } });
// In front of the fireplace, at the same x and 1.1 m nearer to the camera.
file.node(
  "fire",
  root,
  { position: [-0.3, 1, -1.6] },
  { light: { kind: "point", baked: true, colour: "#ff9a4a", intensity: 2.4, range: 7 } },
);
file.node(
  "candles",
  root,
  { position: [-2.9, 1.7, 1.6] },
  { light: { kind: "point", baked: true, colour: "#ffc890", intensity: 1.6, range: 4 } },
);

/**
 * Nine keys at equal intervals, from the start at 0 seconds to the exact end point at `seconds`.
 */
const glide = (from: Point, to: Point, seconds: number): [number, Point][] =>
  Array.from({ length: 9 }, (_, i) => {
    // Starts fast and slows down: halfway in time, at i = 4, the share is 1 - 0.5 ** 3 = 0.875 of
    // the way.
    const share = 1 - (1 - i / 8) ** 3;
    return [(seconds * i) / 8, interpolate(from, to, share)];
  });
file.clip("texie0", [{ node: rig, path: "position", keys: glide([0, 1.5, 7.4], OVERVIEW_CAMERA, 2) }]);
// Clip numbers follow the order of `people`, since 0 is the entrance. Reordering the list changes
// which character a clip shows.
people.forEach(([, x, z], i) => {
  // Only x and z are added to the character's place, who stands at height 0. The first one, at
  // 0.56 and 0.25, gets the camera at 1.26, 0.97, 3.65.
  const close: Point = [x + CLOSE_CAMERA[0], CLOSE_CAMERA[1], z + CLOSE_CAMERA[2]];
  file.clip(`texie${i + 1}`, [{ node: rig, path: "position", keys: glide(OVERVIEW_CAMERA, close, 0.9) }]);
});
await file.write(`public/${MODEL_FOLDER}/scene.lh`);
