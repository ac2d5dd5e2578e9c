import { beforeAll, beforeEach, expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { addWall } from "../../../tests/ai/addWall.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { NavDataBuilder } from "../../framework/navigation/NavDataBuilder.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { Pathfinding } from "../../framework/navigation/Pathfinding.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { InputMoveAction } from "./InputMoveAction.ts";
import { WayRound } from "./WayRound.ts";

/** Metres from the middle to the edge of the floor. */
const EDGE = 21;

let player: GameEntity;
let other: GameEntity;

let room: Scene3D;

beforeAll(async () => void (room = await openRoom()));
beforeEach(() => void ([player, other] = addHiders(2)));

/** Where it has got to within a second. 90 degrees lead towards +x; after half of the time the thumb turns to `then`. */
async function walk(from: [x: number, z: number], rockerDeg: number, rockerPer = 1, then = rockerDeg): Promise<{ x: number; z: number }> {
  const input = { rockerDeg, rockerPer, cameraRtY: 0, click_SneakBtn: false };
  const tree = think(player, new InputMoveAction());
  tree.database.setData("KeyBoradInput", input);
  player.transform.position = new Vector3(from[0], 0, from[1]);
  for (let i = 0; i < 60; i++) {
    await ticks.step();
    if (i === 30) input.rockerDeg = then;
    tree.update();
  }
  const { x, z } = player.transform.position;
  return { x: x - from[0], z: z - from[1] };
}

/** In its middle, a metre wide, and so many metres long to either side. */
function enterRoomWithTable(length: number): void {
  const square = (x: number, z: number) => [[x, z], [-x, z], [-x, -z], [x, -z]].map(([at, along]) => new Vector3(at, 0, along));
  const ring = [0, 1, 2, 3].flatMap((i) => [{ a: i, b: 4 + i, c: (i + 1) % 4 }, { a: (i + 1) % 4, b: 4 + i, c: 4 + ((i + 1) % 4) }]);
  NavMgr.instance.patrol!.setZoneData("table", Pathfinding.createZone(new NavDataBuilder([...square(6, 6), ...square(0.5, length)], ring)));
  NavMgr.instance.setCurZone("table");
}

test("the stick at half makes half the step; a wall at 45 degrees leaves 0.71 of it, a corner nothing", async () => {
  const free = await walk([0, 0], 90);
  expect(free.x).toBeGreaterThan(4);
  expect(free.z).toBeCloseTo(0);
  expect((await walk([0, 0], 90, 0.5)).x).toBeCloseTo(free.x / 2);
  // Whoever lies there isn't to spin when the thumb lets go.
  await walk([0, 0], 0, 0);
  expect(player.transform.rotationEuler.y).toBeCloseTo(90);
  const along = await walk([EDGE, 0], 45);
  expect(along.x).toBeCloseTo(0);
  expect(along.z / free.x).toBeCloseTo(Math.SQRT1_2, 2);
  const stuck = await walk([EDGE, EDGE], 45);
  expect(Math.hypot(stuck.x, stuck.z)).toBeCloseTo(0);
});

test("who stands in the way is walked round, and nobody blocks a door; who was pushed off the floor comes back", async () => {
  other.transform.position = new Vector3(0.5, 0, 0.1);
  player.overlapGroup = [1];
  expect((await walk([0, 0], 90)).z).toBeLessThan(-0.4);
  for (const [z, aside] of [[0, 0], [EDGE, -0.1]]) {
    other.transform.position = new Vector3(0.5, 0, z + aside);
    expect((await walk([0, z], 90)).x).toBeGreaterThan(2);
  }
  // Beside a wall, and a little further on.
  other.transform.position = new Vector3(EDGE - 0.1, 0, 0.5);
  player.overlapGroup = [1];
  expect((await walk([EDGE, 0], 55)).z).toBeGreaterThan(1);
  player.overlapGroup = [];
  const back = await walk([EDGE + 2, 0], 90);
  expect(back.x).toBeCloseTo(-2);
});

test("a machine stops who walks straight at it, and lets others slide round", async () => {
  NavMgr.instance.setObstacles([new Vector3(3, 0, 0)]);
  const [head, side] = [await walk([0, 0], 90), await walk([0, 0.7], 90)];
  expect(head.x).toBeCloseTo(2, 1);
  expect(head.z).toBeCloseTo(0);
  expect(side.x).toBeGreaterThan(3.5);
  expect(side.z).toBeGreaterThan(0.2);
  NavMgr.instance.setObstacles([]);
});

test("who runs against a door's frame is led through the door, and who runs against the wall beside it only where light leads there", async () => {
  // Two rooms, each a fan of triangles, and a doorway 1.4 m wide between them.
  const fan = (side: number) => [[5, -5], [5, 5], [0.5, 5], [0.5, 0.7], [0.5, -0.7], [0.5, -5]].map(([x, z]) => new Vector3(x * side, 0, z * side));
  const faces = [0, 6].flatMap((from) => [1, 2, 3, 4].map((i) => ({ a: from, b: from + i + 1, c: from + i })));
  const doorway = [{ a: 4, b: 10, c: 3 }, { a: 4, b: 9, c: 10 }];
  NavMgr.instance.patrol!.setZoneData("door", Pathfinding.createZone(new NavDataBuilder([...fan(1), ...fan(-1)], [...faces, ...doorway])));
  NavMgr.instance.setCurZone("door");
  const wall = addWall(room, [0, 1, 3], [1, 4, 7]);
  GeometryUtils.setColliderMsg(wall, CollisionGroups.AllWall, CollisionGroups.CameraStop);
  expect((await walk([-1, 1.1], 90)).x).toBeGreaterThan(2);
  expect((await walk([-1, 2.5], 90)).x).toBeCloseTo(0.5);
  Object.assign(player.match.mapMgr.cameraScript, { ledTo: new Vector3(2, 0, 0) });
  expect((await walk([-1, 2.5], 90)).x).toBeGreaterThan(1);
  Object.assign(player.match.mapMgr.cameraScript, { ledTo: undefined });
  wall.destroy();
  NavMgr.instance.setCurZone("room");
});

test("who runs along a passage into the frame of an open door gets round the nearer end of that: on along the passage, or into the room", async () => {
  // The passage leads towards +z, the room on its left is as deep as the door is wide.
  const xs = [-1, 1, 1.6, 5];
  const zs = [-6, 0, 1, 1.6, 12];
  const corners = zs.flatMap((z) => xs.map((x) => new Vector3(x, 0, z)));
  const quads = [[0, 0], [0, 1], [0, 2], [0, 3], [1, 1], [2, 1], [2, 2]].map(([column, row]) => row * xs.length + column);
  const faces = quads.flatMap((a) => [{ a, b: a + xs.length, c: a + 1 }, { a: a + 1, b: a + xs.length, c: a + xs.length + 1 }]);
  NavMgr.instance.patrol!.setZoneData("passage", Pathfinding.createZone(new NavDataBuilder(corners, faces)));
  NavMgr.instance.setCurZone("passage");
  expect((await walk([0.8, -0.6], 15)).z).toBeGreaterThan(3);
  expect((await walk([0.8, -0.6], 20)).x).toBeGreaterThan(1);
  NavMgr.instance.setCurZone("room");
});

test("a hand's breadth of missing floor between two things holds nobody, a step does", async () => {
  const floor = (from: number, to: number) => [[from, -3], [from, 3], [to, 3], [to, -3]].map(([x, z]) => new Vector3(x, 0, z));
  const faces = [0, 4, 8].flatMap((i) => [{ a: i, b: i + 1, c: i + 2 }, { a: i, b: i + 2, c: i + 3 }]);
  NavMgr.instance.patrol!.setZoneData("gaps", Pathfinding.createZone(new NavDataBuilder([...floor(-3, 0), ...floor(0.2, 2), ...floor(2.6, 5)], faces)));
  NavMgr.instance.setCurZone("gaps");
  expect((await walk([-1, 0], 90)).x).toBeCloseTo(3);
  NavMgr.instance.setCurZone("room");
});

test("who is led round something runs where the thumb points as soon as it can", async () => {
  enterRoomWithTable(2);
  const round = await walk([-0.6, 0], 90);
  const side = Math.sign(round.z);
  expect(round.z * side).toBeCloseTo(2);
  expect((await walk([-0.6, 0], 90, 1, 90 - 30 * side)).z * side).toBeGreaterThan(2.5);
  NavMgr.instance.setCurZone("room");
});

test("who runs on the spot before a table goes round it, and round what stands out of a wall, but stays beside the wall", async () => {
  enterRoomWithTable(1);
  expect((await walk([-1.5, 0], 90)).x).toBeGreaterThan(2);
  expect((await walk([5, 0], 90)).x).toBeCloseTo(1);
  // Caught in the corner between a wall and what stands out of it.
  const bay = [[-6, -2], [-6, 0], [-5, 0], [-5, -2], [6, -2], [6, 0], [-6, 2], [-5, 2], [-6, 4], [-5, 4], [6, 4], [6, 2]].map(([x, z]) => new Vector3(x, 0, z));
  const quads = [[0, 1, 2, 3], [3, 2, 5, 4], [2, 7, 11, 5], [6, 8, 9, 7], [7, 9, 10, 11]];
  NavMgr.instance.patrol!.setZoneData("pier", Pathfinding.createZone(new NavDataBuilder(bay, quads.flatMap(([a, b, c, d]) => [{ a, b, c }, { a, b: c, c: d }]))));
  NavMgr.instance.setCurZone("pier");
  expect((await walk([-5.5, -0.5], -45)).z).toBeGreaterThan(1);
  NavMgr.instance.setCurZone("room");
});

test("who goes to and fro before the foot of a pillar, between two ways round it, is soon led by one of them", async () => {
  enterRoomWithTable(0.5);
  const round = new WayRound();
  const led: boolean[] = [];
  for (let i = 0; i < 12; i++) {
    await ticks.step();
    led.push(round.lead(new Vector3(-0.5, 0, i % 2 ? 0.03 : -0.03), new Vector3(0.07, 0, 0), () => false) !== undefined);
  }
  expect([led[0], led.at(-1)]).toEqual([false, true]);
  NavMgr.instance.setCurZone("room");
});
