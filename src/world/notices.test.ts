import { beforeEach, expect, test, vi } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { AppConfig } from "../core/AppConfig.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { ticks } from "../engine/time/ticks.ts";
import { notices } from "./notices.ts";

const [HIDDEN, HIT] = [1001, 2004];

const player = playInNode.withNewPlayer();
beforeEach(() => {
  AppConfig.insterAdTime = 2;
  player.isnoviciate = false;
});

test.each([
  ["whoever has hidden", HIDDEN, "hiderNotices"],
  ["whoever has hit somebody", HIT, "catcherNotices"],
])("%s is told so only while the back end wants it, and not again soon after", async (_, id, wanted) => {
  const open = vi.spyOn(UIManager, "openUI").mockReturnValue(undefined);
  const toldAfter = async (switches: Record<string, boolean>) => {
    AppConfig.switchArr = switches;
    open.mockClear();
    notices.show(id);
    await ticks.stepMs(1300);
    return open.mock.calls.map(([screen]) => screen);
  };
  expect(await toldAfter({ hiderNotices: false, catcherNotices: false })).toEqual([]);
  expect(await toldAfter({ [wanted]: true })).toEqual([ScreenTable.PopupView]);
  expect(await toldAfter({ [wanted]: true })).toEqual([]);
  await ticks.stepMs(2000);
  AppConfig.switchArr = {};
  open.mockRestore();
});
