import { expect, test } from "vitest";
import { addWall } from "../../../../tests/ai/addWall.ts";
import { openRoom } from "../../../../tests/ai/openRoom.ts";
import { Vector3 } from "../../../engine/space/Vector3.ts";
import { bestPlace } from "./bestPlace.ts";

test("who works at a crystal looks into the room, not at the wall, whichever way one came", async () => {
  const room = await openRoom();
  const wall = addWall(room, [5, 1, 0], [1, 6, 30]);
  const [player, crystal] = [new Vector3(), new Vector3(0, 1, 1)];
  const asides = [-1, 1].map((x) => bestPlace(player, new Vector3(x / 3, 0, 1), crystal).x);
  expect(Math.min(...asides)).toBeGreaterThan(2);
  wall.transform.position = new Vector3(-5, 1, 0);
  expect(bestPlace(player, new Vector3(0, 0, 1), crystal).x).toBeLessThan(-2);
});

test("who works at a crystal sees the door by which a hunter would come, if there is as much room on either side", async () => {
  await openRoom();
  const [player, crystal] = [new Vector3(), new Vector3(0, 1, 1)];
  for (const side of [-1, 1]) {
    const door = new Vector3(side * 8, 0, 1);
    expect(bestPlace(player, new Vector3(0, 0, 1), crystal, door).x * side).toBeLessThan(-2);
  }
});

test("nobody who begins to work is spun round, wherever one came from and a hunter may come from", async () => {
  await openRoom();
  const [player, crystal] = [new Vector3(), new Vector3(0, 1, 1)];
  const ways = Array.from({ length: 12 }, (_, i) => new Vector3(0, 0, 1).applyAxisAngle(new Vector3(0, 1, 0), (i * Math.PI) / 6));
  const turns = ways.flatMap((view) => ways.map((door) => bestPlace(player, view, crystal, door.clone().setLength(8)).setY(0).negate().angleTo(view)));
  expect(Math.max(...turns)).toBeLessThan(2);
});

test("the picture doesn't pass beyond the crystal on its way there", async () => {
  await openRoom();
  const [player, crystal] = [new Vector3(), new Vector3(0, 1, 1)];
  // It comes from beside the crystal, and the door is on the other side.
  for (const side of [-1, 1]) {
    const view = new Vector3(-side * 0.35, 0, -1);
    const place = bestPlace(player, view, crystal, new Vector3(side * 8, 0, 1));
    expect(place.x * side).toBeGreaterThan(0);
  }
});
