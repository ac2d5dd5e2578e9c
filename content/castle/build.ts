/** Makes the castle from its plan: the scene, the walkable floor and the table of its points. Run with `npx tsx content/castle/build.ts`. */
import { mkdir, writeFile } from "node:fs/promises";
import { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { ModelFile } from "../gltf/ModelFile.ts";
import { bakeFloor } from "./bakeFloor.ts";
import { mapPoints } from "./mapPoints.ts";
import { readPlan } from "./Plan.ts";
import { Solids, addBox } from "./Solids.ts";

const FLOOR = "5_NavMesh";

const plan = await readPlan();
const solids = new Solids(plan);

const ground = new MeshBuilder().colour("#6b6560");
solids.addGround(ground);
const walls = new MeshBuilder().colour("#8d8478");
for (const solid of solids.boxes()) addBox(walls, solid);
solids.addStairSides(walls);

const all = new MeshBuilder();
solids.addGround(all);
for (const solid of solids.boxes()) addBox(all, solid);
solids.addStairSides(all);
const floor = await bakeFloor(all, solids);

await mkdir("cfg/navMesh", { recursive: true });
await writeFile(`cfg/navMesh/${FLOOR}.json`, floor.toFile(FLOOR));
await writeFile("cfg/scenesInfo.json", `${JSON.stringify(mapPoints(plan), null, 1)}\n`);

const scene = new ModelFile();
const stone = scene.material("stone");
const unseen = { collider: "mesh", hidden: true };
scene.mesh(scene.node(FLOOR, undefined, {}, unseen), ground, stone);
scene.mesh(scene.node("5_Wall", undefined, {}, unseen), walls, stone);
scene.mesh(scene.node("4_CameraWall", undefined, {}, unseen), walls, stone);
scene.mesh(scene.mesh(scene.node("castle"), ground, stone), walls, stone);

const portal = scene.node("portal", undefined, { position: [plan.portal.at[0], 0, plan.portal.at[1]] });
scene.node("portal_ring", portal);
const grail = scene.node("grail", portal, { position: [0, 4.2, 0] }, { animator: true });
scene.mesh(scene.node("grail_cup", grail), new MeshBuilder().colour("#b08d4a").cylinder(0.3, 1, 12, 0.9), stone);
scene.node("glow", scene.node("grail_light", grail));
scene.node("glow", scene.node("water_surface", grail));
scene.mesh(scene.node("ef_door_fengyin_02", undefined, { position: [0, 1.5, -0.5] }), new MeshBuilder().colour("#5a2a7a").box([0, 0, 0], [3, 3, 0.1]), stone);
await scene.write("public/scene/Conventional/castle01.ls");

console.log(`${floor.vertices.length} corners, ${floor.faces.length} faces of floor`);
