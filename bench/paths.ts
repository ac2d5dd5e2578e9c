/*
 * Compares the game's path finder with recast-navigation on the castle's floor, and checks how
 * much longer its paths are than the shortest ones. One zone, loaded from disk, supplies the test
 * points and the geometry from which the other library builds its mesh. Both finders answer the
 * same pairs in turn. The detours are computed afterwards, outside the timed rounds, on the first
 * 300 pairs.
 */
import { init, NavMeshQuery } from "recast-navigation";
import { generateSoloNavMesh } from "recast-navigation/generators";
import type { Figure } from "../scripts/bench.ts";
import { loader } from "../src/engine/device/loader.ts";
import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import type { Vector3 } from "../src/engine/space/Vector3.ts";
import { NavMgr } from "../src/framework/navigation/NavMgr.ts";
import type { Zone } from "../src/framework/navigation/Zone.ts";
import { pointsOnFloor } from "../tests/framework/pointsOnFloor.ts";
import { ShortestWalks } from "../tests/framework/ShortestWalks.ts";

const ADDRESS = "cfg/navMesh/5_NavMesh.json";
const PAIRS = 1000;
/** Fewer pairs, since the exact shortest path is slow to compute. */
const DETOUR_PAIRS = 300;
const ROUNDS = 30;

type Pair = readonly [Vector3, Vector3];

/** The other library creates its own mesh for the same floor, with up to six corners per polygon. */
async function openPeer({ vertices, groups: [nodes] }: Zone): Promise<NavMeshQuery> {
  // Loads the library's WebAssembly, without which the calls below fail.
  await init();
  const positions = vertices.flatMap((vertex) => vertex.toArray());
  // The generator reads the indices in threes, so this relies on nodes that are triangles.
  const indices = nodes.flatMap(({ vertexIds }) => vertexIds);
  // Height and climb count in cells: a climb of 6 is 6 × 0.05 = 0.3 units. A radius of 0 keeps the
  // floor from shrinking at its edges.
  const shape = { cs: 0.1, ch: 0.05, walkableRadius: 0, walkableHeight: 2, walkableClimb: 6, maxEdgeLen: 0 };
  const { navMesh } = generateSoloNavMesh(positions, indices, shape);
  if (!navMesh) throw new Error("the other library can't read the floor");
  return new NavMeshQuery(navMesh);
}

/** Paths per second in the best round of each finder. They alternate, since other programs may disturb them. */
function rates(pairs: readonly Pair[], ...finders: ((from: Vector3, to: Vector3) => void)[]): number[] {
  const best = finders.map(() => Infinity);
  for (let round = 0; round < ROUNDS; round++) {
    finders.forEach((find, i) => {
      const begin = performance.now();
      for (const [from, to] of pairs) find(from, to);
      best[i] = Math.min(best[i], performance.now() - begin);
    });
  }
  // 1000 pairs in a best round of 20 ms give 50,000 paths per second.
  return best.map((ms) => (pairs.length * 1000) / ms);
}

/**
 * Returns the worst ratio among the pairs, not a mean. A path of 10.5 where 10 is possible counts
 * as 1.05, and 1 means that no path was longer than needed.
 */
function longestDetour(manager: NavMgr, zone: Zone, pairs: readonly Pair[]): number {
  const shortestWalks = new ShortestWalks(zone);
  const nodeAt = (point: Vector3) => manager.patrol!.getClosestNode(point, manager.curZoneKey, 0, true)!;
  const detours = pairs.map(([from, to]) => {
    const path = manager.findPath(from, to);
    const detour = path.distance / shortestWalks.length(from, nodeAt(from), to, nodeAt(to));
    // Comes after the distance has been read, since the path is given back here.
    path.recover();
    return detour;
  });
  return Math.max(...detours);
}

export async function run(): Promise<Figure[]> {
  readFilesFromDisk();
  await loader.load([{ url: ADDRESS, type: "json" }]);
  const manager = new NavMgr();
  manager.loadNavMesh("castle", ADDRESS);
  // Selects the zone that `findPath` and `curZoneKey` refer to, so it precedes all searches.
  manager.setCurZone("castle");
  const zone = manager.patrol!.zones.get("castle")!;
  const points = pointsOnFloor(zone, PAIRS * 2);
  // Each point is used once: pair 0 takes points 0 and 1, pair 1 takes 2 and 3.
  const pairs = Array.from({ length: PAIRS }, (_, i): Pair => [points[i * 2], points[i * 2 + 1]]);
  const peer = await openPeer(zone);

  const [ours, theirs] = rates(
    pairs,
    (from, to) => manager.findPath(from, to).recover(),
    (from, to) => peer.computePath(from, to),
  );
  return [
    {
      name: "paths through the castle",
      value: ours,
      unit: "per second",
      peer: { name: "recast-navigation", value: theirs },
      aim: "at least 10,000",
    },
    {
      name: "longest detour",
      value: longestDetour(manager, zone, pairs.slice(0, DETOUR_PAIRS)),
      unit: "times the shortest path",
      aim: "1",
    },
  ];
}
