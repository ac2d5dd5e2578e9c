/**
 * Makes the castle from its plan: the scene, the navigation mesh and the table of its points. Run with `npm run content
 * -- castle`.
 */
import { mkdir, readFile, writeFile } from "node:fs/promises";
import { Box3, Vector3 } from "three";
import { addAirLights, AIR_LIGHT_CORNERS } from "../gltf/addAirLights.ts";
import { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { ModelFile } from "../gltf/ModelFile.ts";
import { addAir } from "./air.ts";
import { modelFolder } from "../modelFolder.ts";
import { bakeBeacons } from "./bakeBeacons.ts";
import { bakeFloor } from "./bakeFloor.ts";
import { bakeLight } from "./bakeLight.ts";
import { buildZones } from "./buildZones.ts";
import { GRAIL_LIGHT } from "./grail.ts";
import { mapPoints } from "./mapPoints.ts";
import { type Plan, readPlan } from "./Plan.ts";
import { GATE, GATE_WALL } from "./porch.ts";
import { addPortal } from "./portal.ts";
import { sightLines } from "./sightLines.ts";
import { DOOR_HEIGHT, Solids, addBox, THIN_WIDTH } from "./Solids.ts";
import type { StandingPiece, Zone } from "./Zone.ts";

const FLOOR_NAME = "5_NavMesh";
const AIR_SETTINGS = { ambient: "#5a5470", fog: "#1a1830", fogStart: 6, fogRange: 90 };
/** Height of the parapets for the camera, in metres. It is higher than the visible ones. */
const CAMERA_PARAPET = 1.4;
/** Least distance of a camera from the slope of stairs, in metres. */
const STAIR_CLEARANCE = 0.25;
/** Height above a floor that no camera reaches, in metres. */
const CAMERA_CEILING = 4;
const COLOUR_GRADE = { shadows: "#9490b4", lights: "#fff0da", exposure: 1.6, contrast: 0.35, vignette: 0.5, glow: 0.5 };

/** Height of a machine's light above its foot, in metres. */
const MACHINE_LIGHT = 1.7;

/**
 * Positions of the beacons, whose lights are switched during a match: one over each place for a machine, and one in the
 * grail.
 */
const beacons = ({ machines, portal, storeys }: Plan): [number, number, number][] => [
  ...machines.map(({ storey, at: [x, z] }): [number, number, number] => [x, storeys[storey] + MACHINE_LIGHT, z]),
  [portal.at[0], portal.height + GRAIL_LIGHT, portal.at[1]],
];

/** Heights above a floor between which cameras move, in metres. */
const CAMERA_HEIGHTS = [1, 3.6] as const;
/** Least distance by which a relief projects from its wall, in metres. */
const MIN_PROJECTION = 0.03;

/**
 * Adds the details of walls that stop the camera, such as piers, ribs and window sills. Leaves out pieces that thin
 * out.
 */
function addReliefs(mesh: MeshBuilder, solids: Solids, zones: readonly Zone[]): void {
  const walls = solids.cameraWalls().map(({ low, high }) => new Box3(new Vector3(...low), new Vector3(...high)).expandByScalar(MIN_PROJECTION));
  const isAmongCameras = ({ min, max }: Box3): boolean => solids.plan.storeys.some((y) => max.y > y + CAMERA_HEIGHTS[0] && min.y < y + CAMERA_HEIGHTS[1]);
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

/** Adds the marks of all rooms as one mesh. */
function addMarks(file: ModelFile, zones: readonly Zone[], picture: Uint8Array, below: Parameters<ModelFile["node"]>[1]): void {
  const all = new MeshBuilder();
  const pieces: StandingPiece[] = [];
  for (const { marks, shades } of zones) {
    for (const [first, ...rest] of shades) pieces.push([all.indices.length + first, ...rest]);
    all.join(marks);
  }
  file.compactMesh(file.node("marks", below, {}, { pieces }), all, file.material("marks", { picture, alpha: "blend", extras: { light: "baked" } }));
}

const plan = await readPlan();
const solids = new Solids(plan);

const ground = new MeshBuilder();
solids.addGround(ground);
const walls = new MeshBuilder();
for (const box of solids.boxes()) addBox(walls, box);
solids.addStairSides(walls);
/** Walls and ceilings without furniture. They also muffle steps and hide rooms from each other. */
const cameraWalls = new MeshBuilder();
for (const box of [...solids.openWalls(), ...solids.arches(), ...solids.slabs()]) addBox(cameraWalls, box);
solids.addStairSides(cameraWalls, CAMERA_PARAPET);
/** Parts of hide points that stop only the camera. */
const leaves = new MeshBuilder();
for (const box of [...solids.hidePointCurtains(), ...solids.hidePointRoofs()]) addBox(leaves, box);

const stops = new MeshBuilder();
for (const box of solids.cameraWalls()) addBox(stops, box);
// Without parapets, which thin out.
solids.addStairSides(stops, STAIR_CLEARANCE);
solids.addSlopes(stops, STAIR_CLEARANCE);

const stairwells = new MeshBuilder();
solids.addStairwells(stairwells, CAMERA_CEILING);

const solid = new MeshBuilder().join(ground).join(walls);
const floor = await bakeFloor(solid, solids);
await mkdir("cfg/navMesh", { recursive: true });
await writeFile(`cfg/navMesh/${FLOOR_NAME}.json`, floor.toFile(FLOOR_NAME));
await writeFile("cfg/scenesInfo.json", `${JSON.stringify(mapPoints(plan), null, 1)}\n`);

const zones = buildZones(plan, solids);
addReliefs(stops, solids, zones);
// Shadows are cast by ceilings, and by walls with doorways in their visible height.
const opaque = new MeshBuilder().join(ground);
for (const box of [...solids.boxes(DOOR_HEIGHT), ...solids.slabs()]) addBox(opaque, box);
solids.addStairSides(opaque);
bakeLight(zones, opaque);
bakeBeacons(zones, beacons(plan), opaque);

const scene = new ModelFile().extras({ ...AIR_SETTINGS, grade: COLOUR_GRADE, beacons: beacons(plan) });
scene.collider(FLOOR_NAME, ground);
scene.collider("5_Wall", walls);
scene.collider("4_CameraWall", cameraWalls);
scene.collider("4_CameraLeaves", leaves);
scene.collider("4_CameraStops", stops);
scene.collider("4_CameraStairwells", stairwells, "front");
scene.collider("4_CameraGate", new MeshBuilder().box([0, GATE.height / 2, (GATE_WALL[0] + GATE_WALL[1]) / 2], [GATE.width, GATE.height, GATE_WALL[1] - GATE_WALL[0]]));

const picture = await readFile(new URL("surfaces/atlas.webp", import.meta.url));
const relief = await readFile(new URL("surfaces/relief.webp", import.meta.url));
const stone = scene.material("castle", { picture, relief, extras: { light: "baked" } });
const light = scene.lightMaterial("light");
const castle = scene.node("castle");
// Walls beside doors count as open, since they thin out.
const airy = new Solids({ ...plan, doors: plan.doors.map((door) => ({ ...door, width: door.width + THIN_WIDTH })) });
const opaqueWalls = new MeshBuilder();
for (const box of [...airy.openWalls(), ...airy.slabs()]) addBox(opaqueWalls, box);
const seen = sightLines(airy.plan, opaqueWalls);
const flames = new MeshBuilder();
const flamePieces: StandingPiece[] = [];
const halos: StandingPiece[] = [];
let halosBefore = 0;
for (const { name, mesh, glow, pieces, airLights, ...lights } of zones) {
  const seenFrom = seen.get(name)?.map((outlook) => outlook.map((value) => Math.round(value * 100) / 100));
  scene.compactMesh(scene.node(name, castle, {}, { seenFrom, pieces }), mesh, stone);
  for (const [first, ...rest] of lights.flames) flamePieces.push([flames.indices.length + first, ...rest]);
  flames.join(glow);
  for (const [first, count, ...place] of lights.halos) halos.push([(halosBefore + first) * AIR_LIGHT_CORNERS, count * AIR_LIGHT_CORNERS, ...place]);
  halosBefore += airLights.length;
}
// All flames in one draw call are faster on phones than one call for each room.
scene.compactMesh(scene.node("flames", castle, {}, { pieces: flamePieces }), flames, light);
addPortal(scene, plan.portal);
addAir(scene, zones, plan);
addAirLights(scene, scene.node("air_light", castle, {}, { pieces: halos }), zones.flatMap((zone) => zone.airLights));
addMarks(scene, zones, await readFile(new URL("surfaces/marks.png", import.meta.url)), castle);
// Lights for characters. The walls have this light baked in.
const lamps = scene.node("lamps");
zones
  .flatMap((zone) => zone.lamps)
  .forEach(({ at, tint, power, range }, i) => {
    scene.node(
      `lamp${i}`,
      lamps,
      { position: at.toArray() },
      { light: { kind: "point", baked: true, colour: tint, intensity: Math.min(4, power * 1.6), range } },
    );
  });
scene.node(
  "moon",
  undefined,
  { position: [0, 20, 0], rotation: [-60, -130, 0] },
  { light: { kind: "directional", colour: "#a8b8f0", intensity: 0.7 } },
);
await scene.write(`${modelFolder}/castle01.ls`);

const triangles = zones.reduce((sum, { mesh, glow }) => sum + mesh.triangleCount + glow.triangleCount, 0);
console.log(`${floor.vertices.length} corners and ${floor.faces.length} faces of floor, ${triangles} triangles in ${zones.length} rooms`);
