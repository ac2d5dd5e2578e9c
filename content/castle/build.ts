/** Makes the castle from its plan: the scene, the walkable floor and the table of its points. Run with `npx tsx content/castle/build.ts`. */
import { mkdir, readFile, writeFile } from "node:fs/promises";
import { addAirLights, AIR_LIGHT_CORNERS } from "../gltf/addAirLights.ts";
import { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { ModelFile } from "../gltf/ModelFile.ts";
import { addAir } from "./air.ts";
import { modelFolder } from "../modelFolder.ts";
import { addMarks } from "./addMarks.ts";
import { addReliefs } from "./addReliefs.ts";
import { bakeBeacons } from "./bakeBeacons.ts";
import { bakeFloor } from "./bakeFloor.ts";
import { bakeLight } from "./bakeLight.ts";
import { beacons } from "./beacons.ts";
import { buildZones } from "./buildZones.ts";
import { mapPoints } from "./mapPoints.ts";
import { readPlan } from "./Plan.ts";
import { GATE, GATE_WALL } from "./porch.ts";
import { addPortal } from "./portal.ts";
import { sightLines } from "./sightLines.ts";
import { DOOR_HEIGHT, Solids, addBox, THIN_WALL } from "./Solids.ts";
import type { StandingPiece } from "./Zone.ts";

const FLOOR = "5_NavMesh";
const AIR = { ambient: "#5a5470", fog: "#1a1830", fogStart: 6, fogRange: 90 };
/** Metres: higher than the steps of the drawn one, so that no camera dips into them. */
const PARAPET = 1.4;
/** Metres that a camera stays above the slope of stairs. */
const STEP = 0.25;
/** Metres over a floor that no camera gets to. */
const HIGHEST = 4;
const GRADE = { shadows: "#9490b4", lights: "#fff0da", exposure: 1.6, contrast: 0.35, vignette: 0.5, glow: 0.5 };

const plan = await readPlan();
const solids = new Solids(plan);

const ground = new MeshBuilder();
solids.addGround(ground);
const walls = new MeshBuilder();
for (const box of solids.boxes()) addBox(walls, box);
solids.addStairSides(walls);
/** Walls and ceilings without furniture: these deaden steps, and hide rooms from each other. */
const cameraWalls = new MeshBuilder();
for (const box of [...solids.openWalls(), ...solids.arches(), ...solids.slabs()]) addBox(cameraWalls, box);
solids.addStairSides(cameraWalls, PARAPET);
/** Bodies and looks pass by these, and only the camera would see nothing else from behind them. */
const leaves = new MeshBuilder();
for (const box of [...solids.hideoutCurtains(), ...solids.hideoutRoofs()]) addBox(leaves, box);

const stops = new MeshBuilder();
for (const box of solids.cameraWalls()) addBox(stops, box);
// Their parapets thin out.
solids.addStairSides(stops, STEP);
solids.addSlopes(stops, STEP);

const stairwells = new MeshBuilder();
solids.addStairwells(stairwells, HIGHEST);

const solid = new MeshBuilder().join(ground).join(walls);
const floor = await bakeFloor(solid, solids);
await mkdir("cfg/navMesh", { recursive: true });
await writeFile(`cfg/navMesh/${FLOOR}.json`, floor.toFile(FLOOR));
await writeFile("cfg/scenesInfo.json", `${JSON.stringify(mapPoints(plan), null, 1)}\n`);

const zones = buildZones(plan, solids);
addReliefs(stops, solids, zones);
// Light falls through doors as high as they look, and ceilings stop it.
const opaque = new MeshBuilder().join(ground);
for (const box of [...solids.boxes(DOOR_HEIGHT), ...solids.slabs()]) addBox(opaque, box);
solids.addStairSides(opaque);
bakeLight(zones, opaque);
bakeBeacons(zones, beacons(plan), opaque);

const scene = new ModelFile().extras({ ...AIR, grade: GRADE, beacons: beacons(plan) });
scene.collider(FLOOR, ground);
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
// The walls beside doors let one look through.
const airy = new Solids({ ...plan, doors: plan.doors.map((door) => ({ ...door, width: door.width + THIN_WALL })) });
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
// A phone rather draws all flames at once than those of twenty rooms one by one.
scene.compactMesh(scene.node("flames", castle, {}, { pieces: flamePieces }), flames, light);
addPortal(scene, plan.portal);
addAir(scene, zones, plan);
addAirLights(scene, scene.node("air_light", castle, {}, { pieces: halos }), zones.flatMap((zone) => zone.airLights));
addMarks(scene, zones, await readFile(new URL("surfaces/marks.png", import.meta.url)), castle);
// The walls have this light already; it is for those who walk past.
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
