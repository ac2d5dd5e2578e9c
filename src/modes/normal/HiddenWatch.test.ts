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

test("a hidden player sees near catchers through walls, but without a glow if no wall is between them", async () => {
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
