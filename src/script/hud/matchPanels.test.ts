import { afterEach, beforeAll, expect, test } from "vitest";
import { playInNode } from "../../../tests/playInNode.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { createView } from "../../engine/stage/createView.ts";
import { stage } from "../../engine/stage/stage.ts";
import type { View } from "../../engine/stage/View.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { PlayerBehaviorMsg } from "../../framework/records/PlayerBehaviorMsg.ts";
import { BuffBox } from "../component/BuffBox.ts";
import { CircleHeadIconContainer } from "../component/CircleHeadIconContainer.ts";
import { FailGame } from "../component/FailGame.ts";
import { GameMsgBox } from "../component/GameMsgBox.ts";
import { PropBox } from "../component/PropBox.ts";

const events = GlobalEvents.instance;

beforeAll(async () => {
  await playInNode.open();
  await playInNode.loadTables();
});
let shown: View[] = [];
afterEach(() => {
  for (const view of shown) view.destroy();
  shown = [];
});

function show<T extends View>(Type: new () => T): T {
  const view = stage.addChild(createView(Type));
  shown.push(view);
  return view;
}

const prop = (id: number) => ({ cfg: { id } }) as PropObject;

test("a player who is out gets one message, and can go to the results at any time", async () => {
  const panel = show(FailGame);
  const clicks: string[] = [];
  panel.bindClick(() => clicks.push("results"));
  panel.showBtn(true);
  await ticks.stepMs(3000);
  expect(panel.banner.alpha).toBe(1);
  await ticks.stepMs(2000);
  await playInNode.tap(panel.btn_ok);
  expect([panel.banner.alpha, clicks]).toEqual([0, ["results"]]);
});

test("props fill the first slots, empty slots fade out, and covered props can't be used", async () => {
  const box = show(PropBox);
  const used: number[] = [];
  box.setPropBtnClick((slot) => used.push(slot) > 0);
  box.setProps([prop(101)]);
  expect([box.icon1.visible, box.propBtn1.visible]).toEqual([false, false]);

  box.setNum(2);
  box.setProps([prop(101), null, prop(102)]);
  const seen = () =>
    [box.propBtn1, box.propBtn2, box.propBtn3].map(({ visible, alpha }) => (visible ? alpha : undefined));
  expect([box.icon1.skin, box.icon2.visible, box.icon3.visible]).toEqual(["gameiii/prop_101.png", false, false]);
  await ticks.stepMs(2000);
  box.refresh();
  await ticks.stepMs(2900);
  expect(seen()).toEqual([1, 1, undefined]);
  await ticks.stepMs(700);
  expect(seen()).toEqual([1, 0, undefined]);
  box.refresh();
  expect(seen()).toEqual([1, 1, undefined]);

  await playInNode.tap(box.icon1);
  box.showAllMask(true);
  expect([box.mask1.visible, box.mask2.visible]).toEqual([true, false]);
  await ticks.stepMs(600);
  await playInNode.tap(box.icon1);
  box.showAllMask(false);
  await playInNode.tap(box.icon1);
  expect(used).toEqual([0, 0]);
});

test("buffs are centred, and endless ones have no pie", () => {
  const row = show(BuffBox);
  row.drawBuffMask(1, -1);
  row.drawBuffMask(2, 0.5);
  row.drawBuffMask(3, 0.5);
  row.drawBuffMask(-1, 0.5);
  row.setBuffIconNum(3);
  expect([row.buffIcon1.x, row.buffIcon2.x, row.buffIcon4.visible]).toEqual([124, 174, false]);
  expect([row.buffMask1.visible, row.buffMask2.visible]).toEqual([false, true]);
  expect(row.buffMask2.getChildAt(0)!.graphics.shapes).toMatchObject([{ kind: "sector", from: 0, to: 180 }]);
  row.setBuffIconNum(2);
  expect([row.buffIcon1.x, row.buffMask3.visible]).toEqual([149, false]);
  row.setBuffIconNum(11);
  expect(row.buffIcon10.x).toBe(399);
});

function message(desc: string): PlayerBehaviorMsg {
  return Object.assign(PlayerBehaviorMsg.create(), { desc, type: 2 });
}

test("each message has one line without gaps, and the newest is visible", async () => {
  const box = show(GameMsgBox);
  const messages = ["一", "二", "三"].map(message);
  for (const sent of [messages[0], ...messages]) events.event(EventName.UpdatePlayerBehaviorMsg, sent);
  const lines = () => box.panel.children.map((line) => line.y);
  expect(lines()).toEqual([20, 54, 88]);
  events.event(EventName.RemovePlayerBehaviorMsg, messages[1]);
  events.event(EventName.RemovePlayerBehaviorMsg, messages[1]);
  expect(lines()).toEqual([20, 54]);
  for (let i = 0; i < 5; i++) events.event(EventName.UpdatePlayerBehaviorMsg, message(`${i}`));
  const growing = message("0.1");
  for (let i = 0; i < 10; i++) {
    growing.desc = `0.${i}`;
    events.event(EventName.UpdatePlayerBehaviorMsg, growing);
    await ticks.step();
  }
  expect(lines()).toEqual([20, 54, 88, 122, 156, 190, 224, 258]);
  expect(box.curMsgItem.at(-1)!.desc.text).toBe("0.9");
  await ticks.stepMs(150);
  expect(box.panel.scrollY).toBe(258 + 34 - box.panel.height);
  events.event(EventName.RemoveAllMsg);
  expect([lines(), box.curMsgItem]).toEqual([[], []]);
});

test("names and texts of a message don't overlap", () => {
  const box = show(GameMsgBox);
  const told = Object.assign(message("玩家"), {
    headType: 2,
    hasName: true,
    name1: "雷戈",
    desc1: "正在救援",
    name2: "一个很长的名字",
  });
  box.showTips(told);
  const [line] = box.curMsgItem;
  const { desc, name1, desc1, name2, desc2 } = line;
  const runs = [desc, name1, desc1, name2];
  runs.slice(1).forEach((run, i) => expect(run.x).toBeGreaterThanOrEqual(runs[i].x + runs[i].width));
  expect([line.head_title.text, desc2.text, name2.lines.length === 1]).toEqual(["战况", "", true]);
  told.hasName = false;
  box.showTips(told);
  expect([name1.visible, name2.visible]).toEqual([false, false]);
});

function hider(name: string, HP = 100) {
  const roleData = { HP, MaxHP: 100, headIconUrl: "headIconiii/r_1001.png", getName: () => name };
  return { roleData, stateSystem: { isDead: false, isClear: false, isFall: false } } as unknown as GameEntity;
}

test("rings show the health of the hiders that took part from the start", async () => {
  const rings = show(CircleHeadIconContainer);
  const hiders = [hider("a"), hider("b", 30), hider("c")];
  rings.init(hiders);
  expect([rings.lab_playerName2.text, rings.icon4.visible]).toEqual(["b", false]);
  expect(rings.proImg2.skin).toContain("huang");
  const change = async (who: GameEntity, HP: number, state = {}) => {
    who.roleData.HP = HP;
    Object.assign(who.stateSystem, state);
    events.event(EventName.UpdateHeadIcon, who);
    await ticks.stepMs(450);
  };

  await change(hider("the player's catcher"), 1);
  expect([rings.proImg1.visible, rings.icon1.gray]).toEqual([true, false]);
  await change(hiders[0], 29, { isFall: true });
  expect(rings.proImg1.skin).toContain("hong");
  expect([rings.stateIcon1.skin, rings.stateIconMask1.visible]).toEqual(["gameiii/game_condition_fall.png", true]);
  await change(hiders[0], 0, { isDead: true });
  expect([rings.stateIcon1.skin, rings.proImg1.visible, rings.icon1.gray]).toEqual([
    "gameiii/game_condition_puppet.png",
    false,
    true,
  ]);
  await change(hiders[0], 75, { isDead: false, isFall: false });
  expect([rings.stateIcon1.skin, rings.stateIconMask1.visible]).toEqual(["", false]);
  expect(rings.proImg1.skin).toContain("lv");

  rings.showAni();
  await ticks.stepMs(100);
  expect([rings.icon1.alpha, rings.icon1.gray]).toEqual([0, false]);
  await ticks.stepMs(2600);
  expect([rings.icon3.alpha, rings.proImg3.visible]).toEqual([1, true]);
});
