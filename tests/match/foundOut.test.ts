import { beforeAll, expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { faceAlong } from "../../src/framework/geometry/faceAlong.ts";
import { PlayerOrders } from "../../src/modes/play/PlayerOrders.ts";

beforeAll(readFilesFromDisk);

test("a hunter comes for whom it has seen hide, looks in, tears the player out, and leaves time to run", async () => {
  const { match, end } = await startMatch({ seed: 6 });
  const { roleEntity: player, bossMonsterEntities: [hunter], hidePoints: [hidePoint], mapMgr: { cameraScript } } = match;
  while (match.calm.isOn || !hunter.inScene) await ticks.step();
  player.transform.position = hidePoint.checkPos;
  hunter.transform.position = hidePoint.sp.transform.position.addScaledVector(hidePoint.camera.transform.forward, 5);
  while (hunter.hatredSystem.target !== player) {
    faceAlong(hunter.transform, player.transform.position.sub(hunter.transform.position));
    await ticks.step();
  }
  new PlayerOrders(player).give("TargetHidePoint", hidePoint);
  const { stateSystem, attrSystem } = player;
  const health = attrSystem.healthPoint;
  while (!stateSystem.isHide) await ticks.step();
  stateSystem.isFoundOut = true;
  await ticks.stepMs(1500);
  expect([stateSystem.isHide, attrSystem.healthPoint]).toEqual([true, health]);
  await ticks.stepMs(3000);
  expect([stateSystem.isHide, cameraScript.isFixedAni]).toEqual([false, false]);
  expect(attrSystem.healthPoint).toBeLessThan(health);
  expect(attrSystem.healthPoint).toBeGreaterThan(0);
  end();
});
