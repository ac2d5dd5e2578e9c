import { expect, test } from "vitest";
import { addWall } from "../../../tests/ai/addWall.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { floorAround } from "./floorAround.ts";

test("the floor round a place ends at its edge, at walls and in doors, but not at furniture", async () => {
  const room = await openRoom();
  const wall = addWall(room, [19, 0, 1.3], [20, 10, 1]);
  const overDoor = addWall(room, [19, 5, -3.3], [20, 4, 1]);
  for (const stone of [wall, overDoor])
    GeometryUtils.setColliderMsg(stone, CollisionGroups.AllWall, CollisionGroups.CameraWall1);
  addWall(room, [17, 0, 0], [1, 10, 1]);
  const middle = new Vector3(19, 0, 0);
  const lines = floorAround(middle, [2, 4]);
  const reach = (x: number, z: number) => {
    const direction = new Vector3(x, 0, z);
    return Math.max(...lines.flat().map((place) => place.clone().sub(middle).dot(direction)));
  };
  expect([reach(1, 0), reach(0, 1), reach(-1, 0), reach(0, -1)].map((metres) => Number(metres.toFixed(1)))).toEqual([
    2, 1, 4, 3,
  ]);
  expect(lines.every((line) => line.length === 3)).toBe(true);
});
