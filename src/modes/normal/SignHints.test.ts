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

/** A match in which a hunter chases the player and then loses him, so many metres beside him and ahead: what he reads next. */
async function beginHunt() {
  readFilesFromDisk();
  const { match, hud, end } = await startMatch();
  match.stopUpdates();
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  const [hunter] = match.monsterCampEntities;
  hunter.isPause = false;
  const { x, y, z } = match.roleEntity.transform.position;
  const shakeOff = async (aside: number, ahead: number): Promise<unknown> => {
    hunter.transform.position = { x: x + aside, y, z: z + ahead };
    hunter.hatredSystem.target = match.roleEntity;
    await ticks.stepMs(1000);
    hunter.hatredSystem.target = undefined;
    // It is feared a little longer, and its face stays for a moment.
    await ticks.stepMs(5500);
    return hud.told.get("setTipsLimitTime")?.[1];
  };
  return { shakeOff, end };
}

test("who has got away reads so, and is led elsewhere than to the hunter", async () => {
  const { shakeOff, end } = await beginHunt();
  expect(await shakeOff(0, -21)).toMatch(/^甩掉它了！.*紫光/);
  // Now it stands on the side of that light. Whether one sees another by then is the camera's affair.
  expect(await shakeOff(-21, 0)).toMatch(/^甩掉它了！(?!紫光在你右边)/);
  end();
});

test("nobody reads that he has got away while his heart beats", async () => {
  const { shakeOff, end } = await beginHunt();
  expect(await shakeOff(0, -15)).not.toContain("甩掉它了");
  end();
});

test("who hides reads when the hunter has gone", async () => {
  readFilesFromDisk();
  const { match, hud, end } = await startMatch();
  match.stopUpdates();
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  const { monsterCampEntities: [hunter], roleEntity } = match;
  const { x, y, z } = roleEntity.transform.position;
  roleEntity.stateSystem.isHide = true;
  const readsWith = async (metres: number): Promise<unknown> => {
    hunter.transform.position = { x, y, z: z - metres };
    await ticks.stepMs(4500);
    return hud.told.get("setTipsLimitTime")?.[1];
  };
  expect([await readsWith(8), await readsWith(40)]).toEqual([expect.stringContaining("看看它在哪里"), "它走远了，出来吧！"]);
  roleEntity.stateSystem.isFoundOut = true;
  expect(await readsWith(5)).toContain("快出来跑");
  end();
});

test("who wants to run on while his skill holds him reads why he stands", async () => {
  const { match, hud, end } = await startMatch();
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  await ticks.stepMs(1000);
  hud.press("addRockerControl", 90, 1);
  await ticks.stepMs(300);
  hud.press("setroleSelfSkillBtnClick");
  await ticks.stepMs(700);
  expect(hud.told.get("setTipsLimitTime")?.[1]).toContain("正在施展");
  end();
});

test("who runs into a hunter's arms is told to turn back, and who runs away from it isn't", async () => {
  const { match, hud, end } = await startMatch();
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  const { monsterCampEntities: [hunter], roleEntity: { transform } } = match;
  hunter.setPause(true);
  const reads = async (side: number): Promise<boolean> => {
    const seen: unknown[] = [];
    hud.press("addRockerControl", 180, 1);
    for (let i = 0; i < 5; i++) {
      hunter.transform.position = transform.forward.negate().multiplyScalar(6 * side).add(transform.position);
      await ticks.stepMs(300);
      seen.push(hud.told.get("setTipsLimitTime")?.[1]);
    }
    return seen.includes("它就在前面！快掉头");
  };
  expect([await reads(-1), await reads(1)]).toEqual([false, true]);
  end();
});
