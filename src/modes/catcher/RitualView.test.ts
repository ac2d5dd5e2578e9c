import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { assign } from "../../engine/base/assign.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";

test("a hunter who waits beside its victim sees both from the side, until he walks, looks round or somebody comes", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch({ pattern: PatternType.CatcherIII });
  match.stopUpdates();
  const { cameraScript } = match.mapMgr;
  const [victim, ...others] = match.playerCampEntities;
  const { transform } = match.roleEntity;
  const here = transform.position;
  for (const other of others) other.transform.position = here.clone().setX(here.x + 50);
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  victim.transform.position = here.clone().setZ(here.z - 1.5);
  assign(victim.stateSystem, { isFall: true, isAbsorb: true });
  const watchesAfter = async (deed: () => void): Promise<boolean> => {
    deed();
    await ticks.stepMs(300);
    return cameraScript.isFixedAni;
  };

  await ticks.stepMs(3000);
  expect(cameraScript.isFixedAni).toBe(true);
  const deeds = {
    walks: () => (transform.position = here.clone().setZ(here.z + 0.1)),
    looks: () => cameraScript.onCameraRoate(30, 0),
    meets: () => (others[0].transform.position = here.clone().setZ(here.z + 3)),
  };
  for (const deed of Object.values(deeds)) {
    expect(await watchesAfter(deed)).toBe(false);
    await ticks.stepMs(2000);
  }
  expect(cameraScript.isFixedAni).toBe(false);
  others[0].transform.position = here.clone().setX(here.x + 50);
  await ticks.stepMs(2000);
  expect(cameraScript.isFixedAni).toBe(true);
  end();
});
