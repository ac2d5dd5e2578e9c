import { expect, test, vi } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { isPointedOut } from "../../systems/hatred/isPointedOut.ts";
import { SkillKind } from "../../systems/SkillKind.ts";

test("a beginner reads the one thing to do next for who lies there, true to what the buttons can do", async () => {
  readFilesFromDisk();
  const { match, hud, end } = await startMatch({ pattern: PatternType.CatcherIII });
  match.stopUpdates();
  const [{ stateSystem, transform }, ...others] = match.playerCampEntities;
  const { transform: { position: here }, skillSystem } = match.roleEntity;
  for (const other of others) other.transform.position = here.clone().setX(here.x + 50);
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  const told = async (metres: number, state: Partial<typeof stateSystem>): Promise<unknown[]> => {
    transform.position = here.clone().add(new Vector3(0, 0, -metres));
    Object.assign(stateSystem, { isFall: true, isAbsorb: false, isBeTreat: false, beTraction: false }, state);
    await ticks.stepMs(2000);
    return [hud.told.get("setTipsLimitTime")?.[1], hud.told.get("showTractionBtn")?.[0]];
  };
  expect(await told(8, {})).toEqual(["猎物倒下了！走到旁边", false]);
  expect(await told(2, {})).toEqual(["现在点“变木偶”！", false]);
  skillSystem.setSkillTime(60_000, SkillKind.Trans);
  expect(await told(2, {})).toEqual(["守着，等“变木偶”亮起来", false]);
  vi.spyOn(match.absorb, "getTransPos").mockReturnValue(here.clone().setX(here.x + 30));
  expect(await told(2, { isAbsorb: true })).toEqual(["留在旁边，几秒后它就变成木偶", false]);
  expect(await told(8, { isAbsorb: true })).toEqual(["别走远！留在旁边，它才会变成木偶", false]);
  expect(await told(2, {})).toEqual(["守着，等“变木偶”亮起来", true]);
  expect(match.globalMsg.at(-1)!.desc1).toBe("撑过了法阵，没变成木偶");
  expect(await told(2, { isBeTreat: true })).toEqual(["有同伴来救！攻击那个同伴", false]);
  vi.restoreAllMocks();
  // Behind the hunter's back one reads where, and a mark shows it.
  const [friend] = others;
  friend.transform.position = here.clone().add(match.mapMgr.cameraScript.viewWay.multiplyScalar(-4));
  match.roleMStates[match.playerCampEntities[0]._index].addAimedBy(friend._index);
  expect(await told(2, {})).toEqual(["身后有同伴来救！攻击那个同伴", false]);
  expect(others.map((other) => isPointedOut(match.roleEntity, other))).toEqual([true, false, false]);
  end();
});
