import { beforeEach, expect, test } from "vitest";
import { countEverything, leftovers } from "../../dev/matches/leftovers.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { type ScreenEntry, ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { runningTimer } from "../../src/engine/time/runningTimer.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import { isPlaceOpen } from "../../src/world/openPlace.ts";
import { playInNode } from "../playInNode.ts";

/** What some screens can't be opened without. */
const data: Partial<Record<keyof typeof ScreenTable, () => unknown>> = {
  Announcement: () => [[{ title: "A", content: ["B"] }]],
  CGView: () => ({ win: true }),
  GetRewardView: () => ({ arr: [{ id: 1, num: 5 }] }),
  GetRoleView: () => ({ id: 100102 }),
  RankGetRewardView: () => ({ arr: [{ id: 1, num: 5 }] }),
  RoleDataView: () => ({ rolecfg: ConfigMgr.instance.getRoleCfgById(1001) }),
  UseItemTipView: () => ({ targetSkinId: 50 }),
};
/** Lead on to others, or into a match, by themselves; tests of their own go that way. */
const PASSED = new Set([
  "LoadingView",
  "LogoView",
  "GameView",
  "MatchView",
  "ResLoadView",
  "GuideSelectRoleView",
  "FinishView",
  "BackTipView",
]);
/** ms for which somebody looks, and in which all that was begun ends. */
const LOOK = 2000;

const player = playInNode.withNewPlayer();
const count = () => ({
  ...countEverything(),
  "listeners of the stage": stage.listenerCount,
  "waits of the page": runningTimer.pending,
});

beforeEach(() => {
  Object.assign(player, { isnoviciate: false, is20230714first: false, canSign: false });
  GameMgr.instance.initRoleMsg();
});

const screens = Object.entries(ScreenTable).filter(([name]) => !PASSED.has(name)) as [
  keyof typeof ScreenTable,
  ScreenEntry,
][];

test("a screen that has closed leaves nothing behind", async () => {
  const faults: string[] = [];
  for (const [name, entry] of screens.filter(([, place]) => isPlaceOpen(place))) {
    const visit = async () => {
      UIManager.openUI(entry, data[name]?.());
      await ticks.stepMs(LOOK);
      UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
      await ticks.stepMs(LOOK);
    };
    // The first one makes what stays for all later ones.
    await visit();
    const before = count();
    await visit();
    faults.push(...leftovers(before, count()).map((left) => `${name}: ${left}`));
  }
  expect(faults).toEqual([]);
});
