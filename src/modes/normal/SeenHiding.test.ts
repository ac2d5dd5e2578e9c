import { expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { addWall } from "../../../tests/ai/addWall.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { random } from "../../engine/time/random.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { BTNode } from "../../framework/tree/BTNode.ts";
import type { Match } from "../../world/Match.ts";
import { SeenHiding } from "./SeenHiding.ts";

test.each([
  ["about half of those who hide before its eyes", { metres: 6 }, [30, 70]],
  ["nobody whom it sees from afar", { metres: 20 }, [0, 0]],
  ["nobody behind a wall", { metres: 6, wall: true }, [0, 0]],
  ["nobody whom it doesn't hunt", { metres: 6, other: true }, [0, 0]],
  ["no newcomer whom it sees for the first time", { metres: 6, matches: 1 }, [0, 0]],
])("a hunter tears out %s", async (_, { metres, wall, other, matches = 9 }: { metres: number; wall?: boolean; other?: boolean; matches?: number }, [least, most]) => {
  const room = await openRoom();
  random.seed(1);
  const [player, hunter, friend] = addHiders(3);
  const hidePoint = { sp: player.model, camera: new Camera3D() } as unknown as HidePointObject;
  think(player, new BTNode()).database.setData("TargetHidePoint", hidePoint);
  hunter.transform.position = new Vector3(0, 0, -metres);
  hunter.hatredSystem.target = other ? friend : player;
  if (wall) addWall(room, [0, 1.6, -3]);
  const match = { roleEntity: player, bossMonsterEntities: [hunter], player: { gameTimes: matches } } as unknown as Match;
  let found = 0;
  for (let i = 0; i < 100; i++) {
    new SeenHiding(match).look();
    if (player.stateSystem.isFoundOut) found++;
  }
  expect(found).toBeGreaterThanOrEqual(least);
  expect(found).toBeLessThanOrEqual(most);
});
