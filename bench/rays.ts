/*
 * Compares the engine's ray casts against the castle's walls with those of three.js and
 * three-mesh-bvh. Both get the same triangles, the same list of rays and the same maximum
 * distance. Each finder first counts its hits without a clock, then repeats all rays for the rate.
 * The figures are returned only if both counts agree.
 */
import { BufferAttribute, BufferGeometry, DoubleSide, Mesh, MeshBasicMaterial, Raycaster } from "three";
import { acceleratedRaycast, MeshBVH, SAH } from "three-mesh-bvh";
import type { Figure } from "../scripts/bench.ts";
import { loader } from "../src/engine/device/loader.ts";
import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import { Collider3D } from "../src/engine/space/Collider3D.ts";
import type { MeshShape } from "../src/engine/space/ColliderShape.ts";
import { prefabs } from "../src/engine/space/prefabs.ts";
import { RayHit } from "../src/engine/space/RayHit.ts";
import { Vector3 } from "../src/engine/space/Vector3.ts";

const CASTLE = "scene/Conventional/castle01.ls";
const WALLS = "5_Wall";
/**
 * The groups are separate bits, so that masks can select them independently.
 */
const WALL_GROUP = 2;
const RAY_GROUP = 4;
const RAYS = 20_000;
const ROUNDS = 10;
const MAX_DISTANCE = 20;

interface Cast {
  from: Vector3;
  direction: Vector3;
}

/** Horizontal rays a metre above the ground floor, as for the characters' sight. */
function makeCasts(): Cast[] {
  let seed = 7;
  // A fixed seed yields the same rays in each run. The first step gives 7 × 48,271 = 337,897,
  // divided by the modulus about 0.00016. Products stay below 2^53 and are therefore exact, and
  // the seed never becomes 0.
  const chance = () => (seed = (seed * 48_271) % 2_147_483_647) / 2_147_483_647;
  return Array.from({ length: RAYS }, () => {
    const angle = chance() * Math.PI * 2;
    // Covers -25 to 25 in x and z. The direction has length 1, so distances along it are in scene
    // units.
    const from = new Vector3((chance() - 0.5) * 50, 1, (chance() - 0.5) * 50);
    return { from, direction: new Vector3(Math.sin(angle), 0, Math.cos(angle)) };
  });
}

/** The plain library with an equal search tree. */
function makePeer({ positions, indices }: MeshShape): (cast: Cast) => boolean {
  const geometry = new BufferGeometry().setAttribute("position", new BufferAttribute(Float32Array.from(positions), 3));
  // Copies the indices, since building the tree reorders those of the geometry.
  geometry.setIndex(Array.from(indices));
  geometry.boundsTree = new MeshBVH(geometry, { strategy: SAH });
  // Without `DoubleSide`, three.js would ignore walls hit from behind, and the hit counts could
  // differ.
  const mesh = new Mesh(geometry, new MeshBasicMaterial({ side: DoubleSide }));
  // Makes the mesh use its `boundsTree`. The standard method would test the triangles one by one.
  mesh.raycast = acceleratedRaycast;
  const caster = new Raycaster();
  // Ends the search at the nearest hit instead of collecting all of them.
  caster.firstHitOnly = true;
  caster.far = MAX_DISTANCE;
  return ({ from, direction }) => {
    caster.set(from, direction);
    return caster.intersectObject(mesh).length > 0;
  };
}

/**
 * Expects exactly `RAYS` casts, since the rate is computed from that constant: 200,000 casts in
 * 400 ms give 500,000 per second.
 */
function measure(casts: readonly Cast[], cast: (cast: Cast) => boolean): { rate: number; hits: number } {
  const hits = casts.filter(cast).length;
  const begin = performance.now();
  for (let round = 0; round < ROUNDS; round++) for (const each of casts) cast(each);
  return { rate: (ROUNDS * RAYS * 1000) / (performance.now() - begin), hits };
}

export async function run(): Promise<Figure[]> {
  readFilesFromDisk();
  await loader.load([{ url: CASTLE, type: "scene" }]);
  const scene = prefabs.instantiateScene(CASTLE)!;
  const walls = scene.findByName(WALLS)!.getComponent(Collider3D)!;
  for (const node of scene.children) {
    const collider = node.getComponent(Collider3D);
    if (collider) collider.group = 1;
  }
  // Follows the loop, which would otherwise reset the group if the walls are among the scene's
  // children. The other colliders there stay in group 1, outside the rays' mask.
  walls.group = WALL_GROUP;
  walls.mask = RAY_GROUP;
  const hit = new RayHit();
  const casts = makeCasts();
  const ours = measure(casts, ({ from, direction }) =>
    scene.physics.rayCast(from, direction, MAX_DISTANCE, RAY_GROUP, WALL_GROUP, hit),
  );
  const peer = measure(casts, makePeer(walls.shape as MeshShape));
  // With different hits the finders would have solved different tasks, and their rates couldn't be
  // compared.
  if (ours.hits !== peer.hits) throw new Error(`${ours.hits} hits, but the other library finds ${peer.hits}`);
  const others = { name: "three.js with three-mesh-bvh", value: peer.rate };
  return [{ name: "ray casts against the castle's walls", value: ours.rate, unit: "per second", peer: others }];
}
