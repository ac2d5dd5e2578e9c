import { expect, test, vi } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { addWall } from "../../../tests/ai/addWall.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { BTNode } from "../../framework/tree/BTNode.ts";
import type { Match } from "../../world/Match.ts";
import { HiddenWatch } from "./HiddenWatch.ts";
import { prowl } from "./prowl.ts";

test("from a hide point one sees through walls who is near, and no glow covers who stands before one's eyes", async () => {
  const room = await openRoom();
  const [player, catcher] = addHiders(2);
  catcher.roleData.type = EntityType.Boss;
  const camera = new Camera3D();
  camera.transform.position = new Vector3(0, 1.4, 0);
  think(player, new BTNode()).database.setData("TargetHidePoint", { camera } as HidePointObject);
  const glow = vi.spyOn(catcher, "showThroughWalls").mockReturnValue(undefined);
  const watch = new HiddenWatch({ roleEntity: player, monsterCampEntities: [catcher] } as unknown as Match);
  const glows = async (z: number) => {
    catcher.transform.position = new Vector3(0, 0, z);
    await ticks.step();
    return glow.mock.lastCall?.[1];
  };
  watch.start();
  const open = await glows(-3);
  addWall(room, [0, 1.6, -2]);
  expect([open, await glows(-3), await glows(3), await glows(-90)]).toEqual([false, true, false, false]);
  watch.stop();
});

test.each([
  ["an idle hunter near by comes", 10, undefined, true],
  ["one that is far doesn't", 30, undefined, false],
  ["one after somebody else doesn't", 10, "other", false],
])("to the hide point in which the player sits %s", async (_, metres, target, comes) => {
  await openRoom();
  const [player, catcher, other] = addHiders(3);
  const hidePoint = { sp: player.model, camera: new Camera3D() } as unknown as HidePointObject;
  think(player, new BTNode()).database.setData("TargetHidePoint", hidePoint);
  player.stateSystem.isHide = true;
  Object.assign(catcher, { inScene: true, hatredSystem: { target: target && other } });
  catcher.transform.position = new Vector3(0, 0, metres);
  prowl({ roleEntity: player, monsterCampEntities: [catcher], calm: { isOn: false } } as unknown as Match);
  expect(catcher.hatredSystem.lostTrack !== undefined).toBe(comes);
});
