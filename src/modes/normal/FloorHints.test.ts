import { expect, test, vi } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { assign } from "../../engine/base/assign.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";

test("who lies on the floor always reads what comes next", async () => {
  readFilesFromDisk();
  const { match, hud, end } = await startMatch();
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  match.stopUpdates();
  const { roleEntity: player, roleAIEntities: friends, monsterCampEntities: hunters, mapMgr } = match;
  const circle = vi.spyOn(match.absorb, "getTransPos").mockReturnValue(undefined);
  friends.forEach(({ transform }, i) => (transform.position = new Vector3(10 + 5 * i, 0, 0)));
  player.transform.position = new Vector3();
  const [hunter] = hunters;
  const go = (x: number) => {
    hunter.setPause(false);
    hunter.transform.position = new Vector3(x, 0, 0);
  };
  const catchUp = (x: number) => {
    go(x);
    vi.spyOn(hunter.hatredSystem, "target", "get").mockReturnValue(friends[1]);
  };
  const reads = async (change: () => unknown) => {
    change();
    const before = hud.told.get("setTipsLimitTime");
    await ticks.stepMs(900);
    const last = hud.told.get("setTipsLimitTime");
    return last === before ? undefined : last?.[1];
  };
  const state = player.stateSystem;
  const near = friends[0].stateSystem;
  const steps: [() => unknown, string | undefined][] = [
    [() => ((state.isFall = true), go(40)), "队友脱身就来救你，先爬开躲着"],
    [() => (near.isControlMachine = true), "跟着金光爬向队友，只有10步"],
    [() => go(2), "它就在旁边，队友不敢过来，快爬开"],
    [() => (state.beTraction = true), "它要把你拖进火圈！进去后快连点按钮"],
    [() => assign(state, { beTraction: false, isAbsorb: true }), undefined],
    [() => (circle.mockReturnValue(new Vector3(0, 0, 2)), (state.isAbsorb = false), go(40)), "别碰火圈！跟着金光爬向队友，只有10步"],
    [() => friends[1].mind.database.setData("TreatTarget", player), `别碰火圈！「${friends[1].roleData.getName()}」来救你了，还有22步`],
    [() => catchUp(15), `别碰火圈！它追上了「${friends[1].roleData.getName()}」，再等等`],
    [() => (state.isBeTreat = true), "队友正在扶你，马上就能站起来"],
    [() => (circle.mockReturnValue(undefined), (state.isBeTreat = false), friends.forEach(({ stateSystem }) => (stateSystem.isClear = true))), "火圈灭了，你还活着！"],
    [() => (mapMgr.curMap.doorOpen = true), "没人能救你了，跟着蓝光爬出大门"],
    [() => (state.isAbsorb = true), undefined],
    [() => (state.isAbsorb = false), "火圈灭了，你还活着！跟着蓝光爬出大门"],
    [() => player.setPause(true), undefined],
  ];
  const read: unknown[] = [];
  for (const [change] of steps) read.push(await reads(change));
  expect(read).toEqual(steps.map(([, text]) => text));
  end();
});
