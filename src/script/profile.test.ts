/*
 * Tests the two profile dialogs that open from the home screen, for the head icon and for the
 * nickname. Taps go through the real views and time passes by ticks, while the name tests replace
 * `ServerApi.call` to choose the server's answer. The tests share one player and get a newly
 * opened home screen each, so the values they rely on are set before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { ServerApi } from "../account/server/ServerApi.ts";
import { FloatTip } from "../core/FloatTip.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { stage } from "../engine/stage/stage.ts";
import { ticks } from "../engine/time/ticks.ts";
import { timer } from "../engine/time/timer.ts";
import type { HeadIconView } from "./HeadIconView.ts";
import type { IndexView } from "./IndexView.ts";
import type { NickNameView } from "./NickNameView.ts";

const { tap } = playInNode;
const SHINE_TIME = 1100;
const player = playInNode.withNewPlayer();
let home: IndexView;

beforeEach(async () => {
  Object.assign(player, { isnoviciate: false, is20230714first: false, canSign: false, headIconId: 1 });
  // Two role skins and one monster skin give the three pictures that the first test expects. With
  // 3 gold, a paid change of name shows as 2.
  Object.assign(player, { roleSkins: [100102, 100302], monsterSkins: [200102], gold: 3 });
  home = UIManager.openUI<IndexView>(ScreenTable.IndexView)!;
  await ticks.step(2);
});
// Puts the real `ServerApi.call` back, so that one test's answer doesn't reach the next.
afterEach(() => void vi.restoreAllMocks());

test("the profile shows the chosen picture; a new hider replaces a catcher's", async () => {
  await tap(home.playerheadIcon);
  const dialog = UIManager.findUI<HeadIconView>(ScreenTable.HeadIconView)!;
  await ticks.stepMs(600);
  expect([dialog.headList.array.length, dialog.applyBtn.mouseEnabled]).toEqual([3, false]);
  // Two choices in quick succession: the later one must win. Cell 2 leads to icon 3 once it is
  // applied.
  await tap(dialog.headList.cells[1].getChildAt(0)!);
  await tap(dialog.headList.cells[2].getChildAt(0)!);
  await ticks.stepMs(250);
  expect([dialog.headIcon0.visible, dialog.headIcon0.skin, dialog.headIcon1.visible]).toEqual([
    true,
    "headIconiii/r_2001.png",
    false,
  ]);
  await tap(dialog.applyBtn);
  expect([player.headIconId, dialog.applyBtn.mouseEnabled, home.playerheadIcon.skin]).toEqual([
    3,
    false,
    "headIconiii/r_2001.png",
  ]);
  // Icon 3 is the catcher's, so the new role skin takes its place as icon 4. With icon 2 worn, the
  // next new skin changes nothing.
  player.addRoleSkin(100402);
  expect(player.headIconId).toBe(4);
  player.headIconId = 2;
  player.addRoleSkin(100502);
  expect(player.headIconId).toBe(2);
});

/**
 * Sets the text directly instead of typing it. A replaced `ServerApi.call` must be in place before
 * this runs, because the confirming tap starts the check.
 */
async function enter(name: string): Promise<void> {
  await tap(home.nameLabel);
  const dialog = UIManager.findUI<NickNameView>(ScreenTable.NickNameView)!;
  dialog.nameInput.text = name;
  await tap(dialog.use_btn);
  await ticks.stepMs(SHINE_TIME);
}

test("a name that the server accepts costs one gold or an item", async () => {
  const call = vi.spyOn(ServerApi, "call").mockResolvedValue({ words: [] });
  await enter("月下客");
  expect([home.nameLabel.text, player.gold, call.mock.lastCall?.[1]]).toEqual(["月下客", 2, "月下客"]);
  // An item is used before gold: the count of item 1 falls from 1 to 0 and the gold stays at 2.
  player.addProp(1, 1);
  await enter("夜行人");
  expect([player.getPlayerName(), player.gold, player.getPropNum(1)]).toEqual(["夜行人", 2, 0]);
});

// A refusal comes either as a list of found words or as a rejected promise. Both must also release
// the input again.
test.each([
  ["forbidden words", () => Promise.resolve({ words: ["坏"] })],
  ["no network", () => Promise.reject(new Error("timeout"))],
])("%s change neither name nor gold", async (_, answer) => {
  vi.spyOn(ServerApi, "call").mockImplementation(answer);
  await enter("坏人");
  expect([home.nameLabel.text, player.gold, stage.inputEnabled]).toEqual(["普通玩家", 3, true]);
});

test("while the server checks a name the screen is blocked, with a message", async () => {
  // The answer fails after 5000 ms. The first check comes about 1100 + 3500 = 4600 ms after the
  // confirming tap, while the request still runs; the second comes 3000 ms later, when the message
  // must be gone too.
  vi.spyOn(ServerApi, "call").mockImplementation(() =>
    timer.wait(5000, player).then(() => Promise.reject(new Error("timeout"))),
  );
  const isTold = () => stage.children.some((row) => row.children.some((bar) => bar instanceof FloatTip && bar.visible));
  await enter("月下客");
  await ticks.stepMs(3500);
  expect([isTold(), stage.inputEnabled]).toEqual([true, false]);
  await ticks.stepMs(3000);
  expect([isTold(), stage.inputEnabled]).toEqual([false, true]);
});

test("a name isn't changed if another tab has spent the gold meanwhile", async () => {
  // The gold vanishes while the request is under way, so the 3 gold seen before it no longer
  // count. The price must be checked again after the answer, or the gold would drop below 0.
  vi.spyOn(ServerApi, "call").mockImplementation(() => {
    player.gold = 0;
    return Promise.resolve({ words: [] });
  });
  await enter("月下客");
  expect([home.nameLabel.text, player.gold]).toEqual(["普通玩家", 0]);
});

// A space, nothing, a line break, markup and twelve characters. Each must be refused locally and
// leave the dialog on top.
test.each(["a b", "", "两\n行", "<b>", "一二三四五六七八九十十一"])(
  "the name %j never reaches the server",
  async (name) => {
    const call = vi.spyOn(ServerApi, "call");
    await enter(name);
    expect([call.mock.calls.length, UIManager.topUI()?.$uiConfig]).toEqual([0, ScreenTable.NickNameView]);
  },
);
