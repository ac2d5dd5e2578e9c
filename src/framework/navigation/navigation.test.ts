import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { pointsOnFloor } from "../../../tests/framework/pointsOnFloor.ts";
import { ShortestWalks } from "../../../tests/framework/ShortestWalks.ts";
import { loader } from "../../engine/device/loader.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { nearestOn } from "../geometry/nearestOn.ts";
import { NavDataBuilder } from "./NavDataBuilder.ts";
import { NavMgr } from "./NavMgr.ts";
import { parseNavMesh } from "./parseNavMesh.ts";
import { Pathfinding } from "./Pathfinding.ts";
import type { PathFollower } from "./PathFollower.ts";

const at = (x: number, z: number, y = 0) => new Vector3(x, y, z);

/** A floor in the shape of an L, one metre wide. */
const corners = [at(0, 0), at(0, 1), at(1, 1), at(1, 0), at(2, 1), at(2, 0), at(1, 2), at(2, 2)];
const faces = [
  [0, 1, 2],
  [0, 2, 3],
  [3, 2, 4],
  [3, 4, 5],
  [2, 6, 7],
  [2, 7, 4],
];
const bend = () =>
  new NavDataBuilder(
    corners.map((corner) => corner.clone()),
    faces.map(([a, b, c]) => ({ a, b, c })),
  );

const manager = new NavMgr();
manager.patrol = new Pathfinding();
manager.patrol.setZoneData("bend", Pathfinding.createZone(bend()));
manager.setCurZone("bend");

const places = ({ pathPoints }: PathFollower) => pathPoints.map(({ x, z }) => [x, z]);

afterEach(() => manager.stopCheck());

test.each([
  [
    "triangles with a material",
    [2, 0, 1, 2, 9, 2, 4, 5, 6, 9],
    [],
    [
      [0, 1, 2],
      [4, 5, 6],
    ],
  ],
  [
    "a quad",
    [1, 4, 5, 6, 7],
    [],
    [
      [4, 5, 6],
      [4, 6, 7],
    ],
  ],
  [
    "material, one of two texture layers filled, normals",
    [42, 0, 1, 2, 9, 9, 9, 9, 9, 9, 9, 2, 3, 4, 5, 9],
    [[0.5], []],
    [
      [0, 1, 2],
      [3, 4, 5],
    ],
  ],
  [
    "everything, on a quad",
    [255, 0, 1, 2, 3, ...Array<number>(15).fill(9), 0, 4, 5, 6],
    [[0.5]],
    [
      [0, 1, 2],
      [0, 2, 3],
      [4, 5, 6],
    ],
  ],
])("reads %s", (_, faces, uvs, expected) => {
  const found = parseNavMesh({ vertices: [], faces, uvs }).faces.map(({ a, b, c }) => [a, b, c]);
  expect(found).toEqual(expected);
});

test("merges vertices that are equal to a tenth of a millimetre, and removes faces without area", () => {
  const points = [at(1.00004, 0), at(1.00001, 0), at(1.00006, 0), at(0, 1)];
  const mesh = new NavDataBuilder(points, [
    { a: 0, b: 1, c: 3 },
    { a: 1, b: 2, c: 3 },
  ]);
  expect(mesh.mergeVertices()).toBe(1);
  expect(mesh.vertices).toHaveLength(3);
  expect(mesh.faces).toEqual([{ a: 0, b: 1, c: 2 }]);
});

test("a path bends round a corner, and getnearFace lists the edges there", () => {
  const path = manager.findPath(at(0.3, 0.6), at(1.5, 1.8));
  expect(places(path)).toEqual([
    [0.3, 0.6],
    [1, 1],
    [1, 1],
    [1.5, 1.8],
  ]);
  expect(manager.patrol!.isPoint?.map(({ x, z }) => [x, z])).toEqual([
    [1, 1],
    [1, 1],
  ]);
  const edges = Object.values(manager.patrol!.getnearFace()!).slice(0, 4);
  expect(edges.map(([end]) => (end as Vector3).toArray())).toEqual([
    [0, 0, 0],
    [1, 0, 0],
    [2, 0, 1],
    [2, 0, 2],
  ]);
});

test.each([
  ["straight on", at(0.3, 0.6), at(1.9, 0.5)],
  ["on one triangle", at(0.2, 0.7), at(0.3, 0.8)],
  ["from and to places beside the floor", at(-0.3, 0.5), at(2.2, 0.5)],
])("a path %s has no corner", (_, from, to) => {
  expect(places(manager.findPath(from, to))).toEqual([from, to].map(({ x, z }) => [x, z]));
});

test("a path from a point on an edge doesn't turn back", () => {
  const corners = [at(0, 0), at(2, 0), at(1, 0.5), at(1, -1), at(3, -1)];
  for (const side of [1, -1]) {
    const points = corners.map(({ x, z }) => at(x, z * side));
    const faces = [
      [0, 2, 1],
      [0, 1, 3],
      [1, 4, 3],
    ].map(([a, b, c]) => (side > 0 ? { a, b, c } : { a, b: c, c: b }));
    const floor = new Pathfinding();
    floor.setZoneData("edge", Pathfinding.createZone(new NavDataBuilder(points, faces)));
    const goal = at(2.6, -0.9 * side);
    expect(floor.findPath(at(1, 0), goal, "edge", 0)).toEqual([goal]);
  }
});

test("a failed path holds only the start, and can be extended", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const path = manager.findPath(at(0.3, 0.6), at(90, 0));
  expect([path.success, path.pathPointNum, path.curPathTargetPoint]).toEqual([false, 1, undefined]);
  expect(error).toHaveBeenCalledWith("寻路出错=", "bend", null);
  const goal = at(5, 0.6);
  path.addPathPoint(goal);
  expect(path.curPathTargetPoint?.toArray()).toEqual(goal.toArray());
  path.recover();
  expect(goal.x).toBe(5);
  error.mockRestore();
});

test("a path goes on from point to point", () => {
  const path = manager.findPath(at(0.3, 0.5), at(0.5, 0.5));
  path.addPathPoint(at(0.5, 2.5));
  path.addPathPoint(at(3.5, 2.5));
  const seen = () => [
    path.pathPointNum,
    path.curPathTargetPoint?.toArray(),
    path.nextPathDirection?.toArray(),
    path.nextPathLength,
  ];
  expect(seen()).toEqual([4, [0.5, 0, 0.5], [0, 0, 1], 2]);
  path.changeToNext();
  expect(seen()).toEqual([3, [0.5, 0, 2.5], [1, 0, 0], 3]);
  path.changeToNext();
  path.changeToNext();
  expect(seen()).toEqual([1, undefined, undefined, undefined]);
  expect(path.distance).toBeCloseTo(5.2);
});

test("requests are answered in order, one per tick, until the match ends", async () => {
  const answers: string[] = [];
  const ask = (name: string) =>
    void manager.findStaticPathASync(at(0.3, 0.6), at(1.9, 0.5)).then(() => answers.push(name));
  ["a", "b", "c", "d", "e"].forEach(ask);
  await ticks.step(2);
  expect(answers).toEqual([]);
  manager.startCheck();
  await ticks.step(2);
  expect(answers).toEqual(["a", "b"].slice(0, answers.length));
  await ticks.step(4 - answers.length - 1);
  manager.stopCheck();
  manager.startCheck();
  await ticks.step(5);
  expect(answers).toEqual(["a", "b", "c"]);
});

test.each([
  ["from behind is sent to the place ahead of it", 0.1, 2],
  ["from the front is sent to it", 1.9, 1],
])("a walker that follows a character %s", async (_, from, to) => {
  const [walker, target] = [new Node3D("walker"), new Node3D("target")];
  walker.transform.position = at(from, 0.5);
  target.transform.position = at(1, 0.5);
  // The target faces +x.
  target.transform.rotationEuler = new Vector3(0, 90, 0);
  const answer = manager.findDynamicPathASync(walker, target);
  manager.startCheck();
  await ticks.step(2);
  expect((await answer).targetVec.x).toBeCloseTo(to);
});

test("a request for a destroyed character is dropped, and doesn't delay others", async () => {
  const gone = new Node3D("gone");
  const answers: string[] = [];
  void manager.findDynamicStartPathASync(gone, at(1, 0.5)).then(() => answers.push("gone"));
  void manager.findStaticPathASync(at(0.3, 0.6), at(1, 0.5)).then(() => answers.push("here"));
  gone.destroy();
  manager.startCheck();
  await ticks.step(3);
  expect(answers).toEqual(["here"]);
});

test("a step off the floor ends at its border", () => {
  const node = manager.patrol!.getClosestNode(at(0.3, 0.6), "bend", 0, true)!;
  const out = new Vector3();
  const last = manager.patrol!.clampStep(at(0.3, 0.6), at(0.5, 1.4, 3), node, "bend", 0, out);
  expect(out.toArray()).toEqual([0.5, 0, 1]);
  expect(last).toBe(node);
});

let castle: Pathfinding;
beforeAll(async () => {
  readFilesFromDisk();
  const url = "cfg/navMesh/5_NavMesh.json";
  await loader.load([{ url, type: "json" }]);
  const manager = new NavMgr();
  manager.loadNavMesh("castle", url);
  castle = manager.patrol!;
});

/** Length of the part of a path that lies less than a metre from a place, in metres. */
const metresThrough = (way: readonly Vector3[], place: Vector3) =>
  way.slice(1).reduce((sum, to, i) => {
    const steps = Math.ceil(to.distanceTo(way[i]) / 0.05);
    const near = Array.from({ length: steps }, (_, k) => way[i].clone().lerp(to, k / steps)).filter(
      (at) => at.distanceTo(place) < 1,
    );
    return sum + near.length * 0.05;
  }, 0);

test("paths lead round machines, end beside them, and end on the floor", () => {
  const manager = new NavMgr();
  manager.patrol = castle;
  manager.setCurZone("castle");
  const [machine, west, east, worker] = [at(-38, 3), at(-39.8, 3.2), at(-35.5, 2.9), at(-36.9, 3)];
  const walk = (from: Vector3, to: Vector3) => manager.findPath(from, to).pathPoints;
  expect(metresThrough(walk(west, east), machine)).toBeGreaterThan(1);
  manager.setObstacles([machine]);
  expect(metresThrough(walk(west, east), machine)).toBe(0);
  expect(metresThrough(walk(west, worker), machine)).toBe(0);
  expect(walk(west, worker).at(-1)!.toArray()).toEqual(worker.toArray());
  for (const from of [west, east, worker, at(0, 20), at(-33, 26, 6.33)]) {
    expect(walk(from, machine).at(-1)!.distanceTo(machine)).toBeLessThan(1.3);
  }
  // Machines don't change paths on the other floor.
  expect(walk(at(-39, 3, 6.33), at(-35.5, 3, 6.33))).toHaveLength(2);
  expect(walk(west, at(-39.3, 13.9, 1)).at(-1)!.y).toBe(0);
  manager.setCurZone("castle");
  expect(metresThrough(walk(west, east), machine)).toBeGreaterThan(1);
});

test("paths go round avoided places, unless there is no other path", () => {
  const [chapel, hall, banquet] = [at(-14.5, 24), at(0, 10), at(19, 7)];
  const nearest = (from: Vector3, to: Vector3, foe: Vector3, avoided?: Vector3[]) => {
    const way = [from, ...castle.findPath(from, to, "castle", 0, avoided)!];
    return Math.min(...way.slice(1).map((corner, i) => nearestOn(way[i], corner, foe).distanceTo(foe)));
  };
  const straight = castle.findPath(chapel, banquet, "castle", 0)!;
  const foe = straight[Math.floor(straight.length / 2)];
  expect(nearest(chapel, banquet, foe)).toBeLessThan(0.1);
  expect(nearest(chapel, banquet, foe, [foe])).toBeGreaterThan(5);
  expect(nearest(hall, foe, foe, [foe])).toBeLessThan(0.1);
});

test("paths through the castle are the shortest", () => {
  const zone = castle.zones.get("castle")!;
  const judge = new ShortestWalks(zone);
  const points = pointsOnFloor(zone, 200);
  const detours = points.slice(1).map((to, i) => {
    const from = points[i];
    const [start, target] = [from, to].map((point) => castle.getClosestNode(point, "castle", 0, true)!);
    const corners = [from, ...castle.findPath(from, to, "castle", 0)!];
    const length = corners.slice(1).reduce((sum, corner, k) => sum + corner.distanceTo(corners[k]), 0);
    return length / judge.length(from, start, to, target);
  });
  expect(Math.max(...detours)).toBeLessThan(1.0001);
  expect(Math.min(...detours)).toBeGreaterThan(0.9999);
});
