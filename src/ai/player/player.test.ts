import { beforeAll, beforeEach, expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { InputMoveAction } from "./InputMoveAction.ts";

/** Distance from the middle to the edge of the floor, in metres. */
const EDGE_DISTANCE = 21;

let player: GameEntity;
let other: GameEntity;

beforeAll(openRoom);
beforeEach(() => void ([player, other] = addHiders(2)));

/** Position after one second. 90 degrees is +x. */
async function walk(from: [x: number, z: number], rockerDeg: number, rockerPer = 1): Promise<{ x: number; z: number }> {
  const input = { rockerDeg, rockerPer, cameraRtY: 0, click_SneakBtn: false };
  const tree = think(player, new InputMoveAction());
  tree.database.setData("KeyBoradInput", input);
  player.transform.position = new Vector3(from[0], 0, from[1]);
  for (let i = 0; i < 60; i++) {
    await ticks.step();
    tree.update();
  }
  const { x, z } = player.transform.position;
  return { x: x - from[0], z: z - from[1] };
}

test("the stick at half makes half the step; a wall at 45 degrees leaves 0.71 of it, a corner nothing, and the runner stands", async () => {
  const free = await walk([0, 0], 90);
  expect(free.x).toBeGreaterThan(4);
  expect(free.z).toBeCloseTo(0);
  expect((await walk([0, 0], 90, 0.5)).x).toBeCloseTo(free.x / 2);
  // It keeps its direction when the stick is released.
  await walk([0, 0], 0, 0);
  expect(player.transform.rotationEuler.y).toBeCloseTo(90);
  const along = await walk([EDGE_DISTANCE, 0], 45);
  expect(along.x).toBeCloseTo(0);
  expect(along.z / free.x).toBeCloseTo(Math.SQRT1_2, 2);
  expect(player.curAniName).toBe("run");
  const stuck = await walk([EDGE_DISTANCE, EDGE_DISTANCE], 45);
  expect(Math.hypot(stuck.x, stuck.z)).toBeCloseTo(0);
  expect(player.curAniName).toBe("stand");
});

test("the player walks around others, squeezes through doors, and comes back after a push off the floor", async () => {
  other.transform.position = new Vector3(0.5, 0, 0.1);
  player.overlapGroup = [1];
  expect((await walk([0, 0], 90)).z).toBeLessThan(-0.4);
  for (const [z, aside] of [
    [0, 0],
    [EDGE_DISTANCE, -0.1],
  ]) {
    other.transform.position = new Vector3(0.5, 0, z + aside);
    expect((await walk([0, z], 90)).x).toBeGreaterThan(2);
  }
  // Beside a wall, and a little farther on.
  other.transform.position = new Vector3(EDGE_DISTANCE - 0.1, 0, 0.5);
  player.overlapGroup = [1];
  expect((await walk([EDGE_DISTANCE, 0], 55)).z).toBeGreaterThan(1);
  player.overlapGroup = [];
  const back = await walk([EDGE_DISTANCE + 2, 0], 90);
  expect(back.x).toBeCloseTo(-2);
});

test("a machine stops the player, but lets the player slide around it", async () => {
  NavMgr.instance.setObstacles([new Vector3(3, 0, 0)]);
  const [head, side] = [await walk([0, 0], 90), await walk([0, 0.7], 90)];
  expect(head.x).toBeCloseTo(2, 1);
  expect(head.z).toBeCloseTo(0);
  expect(side.x).toBeGreaterThan(3.5);
  expect(side.z).toBeGreaterThan(0.2);
  NavMgr.instance.setObstacles([]);
});
