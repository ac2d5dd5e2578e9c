import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";

test("a beginner reads once what the light in the floor and each sign of a hunter mean", async () => {
  readFilesFromDisk();
  const { match, hud, end } = await startMatch();
  match.stopUpdates();
  const { stateSystem } = match.roleEntity;
  const told = async (sign: "beseen" | "beheard"): Promise<unknown> => {
    const before = hud.told.get("setTipsLimitTime");
    stateSystem[sign] = { 0: true };
    await ticks.stepMs(4000);
    stateSystem[sign] = {};
    const last = hud.told.get("setTipsLimitTime");
    return last === before ? undefined : last?.[1];
  };
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  await ticks.stepMs(4000);
  expect(hud.told.get("setTipsLimitTime")?.[1]).toContain("紫光");
  expect([await told("beheard"), await told("beseen"), await told("beseen")]).toEqual([
    expect.stringContaining("听见你"),
    expect.stringContaining("看见你"),
    undefined,
  ]);
  // Behind walls, at the edge of what is heard.
  const [hunter] = match.monsterCampEntities;
  const { x, y, z } = match.roleEntity.transform.position;
  hunter.transform.position = { x: x + 19, y, z };
  await ticks.stepMs(1500);
  expect(hud.told.get("setTipsLimitTime")?.[1]).toContain("追捕者在附近");
  end();
});
