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

/** Opening data of the screens that need some. */
const data: Partial<Record<keyof typeof ScreenTable, () => unknown>> = {
  Announcement: () => [[{ title: "A", content: ["B"] }]],
  CGView: () => ({ win: true }),
  GetRewardView: () => ({ arr: [{ id: 1, num: 5 }] }),
  GetRoleView: () => ({ id: 100102 }),
  RankGetRewardView: () => ({ arr: [{ id: 1, num: 5 }] }),
  RoleDataView: () => ({ rolecfg: ConfigMgr.instance.getRoleCfgById(1001) }),
  UseItemTipView: () => ({ targetSkinId: 50 }),
};
/** Screens that lead to others by themselves. Other tests cover them. */
const SKIPPED_SCREENS = new Set([
  "LoadingView",
  "LogoView",
  "GameView",
  "MatchView",
  "ResLoadView",
  "GuideSelectRoleView",
  "FinishView",
  "BackTipView",
]);
/** ms for which a screen is open, and in which everything that it has started ends. */
const VISIT_TIME = 2000;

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

const screens = Object.entries(ScreenTable).filter(([name]) => !SKIPPED_SCREENS.has(name)) as [
  keyof typeof ScreenTable,
  ScreenEntry,
][];

test("a closed screen leaves nothing behind", async () => {
  const faults: string[] = [];
  for (const [name, entry] of screens.filter(([, place]) => isPlaceOpen(place))) {
    const visit = async () => {
      UIManager.openUI(entry, data[name]?.());
      await ticks.stepMs(VISIT_TIME);
      UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
      await ticks.stepMs(VISIT_TIME);
    };
    // The first visit creates objects that all later ones use.
    await visit();
    const before = count();
    await visit();
    faults.push(...leftovers(before, count()).map((left) => `${name}: ${left}`));
  }
  expect(faults).toEqual([]);
});
