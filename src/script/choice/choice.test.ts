/*
 * Plays the character selection screen as a user would: the tests open it through UIManager, send
 * touches and wheel turns to the stage, and move time forward with `ticks`. Results are read from
 * the visible parts and from the shared `player`, whose props, trials and tutorial flag are set
 * before the screen opens, because the screen reads them from then on. Waiting times matter
 * throughout, since they decide whether a touch comes during the entrance, during the tutorial or
 * after an animation.
 */
import { beforeEach, expect, test } from "vitest";
import { playInNode } from "../../../tests/playInNode.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { loader } from "../../engine/device/loader.ts";
import { createView } from "../../engine/stage/createView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import type { GuidePropView } from "../GuidePropView.ts";
import { RoleDataSkin } from "../item/RoleDataSkin.ts";
import { RoleSkinItem } from "../item/RoleSkinItem.ts";
import type { SelRoleView } from "../SelRoleView.ts";

const { until, tap } = playInNode;
/**
 * Table entry of the uppermost screen, comparable with the entries of ScreenTable.
 */
const top = () => UIManager.topUI()?.$uiConfig;
const player = playInNode.withNewPlayer(1500);

// Without this flag no tutorial covers the screen. Tests of the tutorial set it again before
// opening.
beforeEach(() => {
  player.isHideModeFirst = false;
  GameMgr.instance.initRoleMsg();
});

async function open(): Promise<SelRoleView> {
  const screen = UIManager.openUI<SelRoleView>(ScreenTable.SelRoleView)!;
  // Longer than the 1200 ms of Entrance, so the parts are in their places.
  await ticks.stepMs(1400);
  return screen;
}

/** Drags the column of heads by so many pixels. */
async function drag(screen: SelRoleView, way: number, aside = 0): Promise<void> {
  // The pointer works in stage coordinates, so the starting point inside the panel is converted
  // first.
  const { x, y } = screen.roleIconPanel.localToStage({ x: 70, y: 300 });
  stage.pointer("down", 0, x, y);
  // Ten moves with a tick before each spread the way over time, as a finger does, instead of one
  // jump.
  for (let step = 1; step <= 10; step++) {
    await ticks.step();
    stage.pointer("move", 0, x + (aside * step) / 10, y + (way * step) / 10);
  }
  stage.pointer("up", 0, x + aside, y + way);
  // The column needs at most 50 ms to settle on the nearest head.
  await ticks.stepMs(200);
}

test("the column stops with the selected head in its middle", async () => {
  const screen = await open();
  expect(screen.roleNameText.text).toBe("乐瑶");
  // Heads are 124 pixels apart. After 290 pixels the third one, at 248, is 42 away and the fourth,
  // at 372, is 82 away, so the column settles on 248.
  await drag(screen, -290);
  expect([screen.roleIconPanel.scrollY, screen.roleNameText.text, screen.skillNameText.text]).toEqual([
    248,
    "阿武",
    "热血",
  ]);
  // Child 3 is the fourth head, hence 3 * 124 = 372.
  await tap(screen.roleIconPanel.children[3]);
  await ticks.stepMs(200);
  expect([screen.roleIconPanel.scrollY, screen.roleNameText.text]).toEqual([372, "沈汐"]);
  // Ends 500 pixels to the side. The column must notice the release there too, or it would stay
  // held.
  await drag(screen, 5, 500);
  expect(screen.tryVideoBtn.disabled, "the finger was lifted beside the column").toBe(false);
  screen.roleIconPanel.turnWheel(-100);
  await ticks.stepMs(80);
  screen.roleIconPanel.turnWheel(-100);
  await ticks.stepMs(300);
  expect([screen.roleIconPanel.scrollY, screen.roleNameText.text], "the wheel rests on a head, too").toEqual([
    124,
    "伊诺",
  ]);
});

test("after quick changes only the last character is shown", async () => {
  const screen = await open();
  // The 3D stage is the child of contentRoot that has a scene; its models hang below the node
  // spRoot.
  const shown = () =>
    screen.contentRoot.children.flatMap((node) => ("scene" in node ? [node.scene] : []))[0] as {
      children: readonly { name: string; children: readonly { name: string }[] }[];
    };
  const names = () =>
    shown()
      .children.find(({ name }) => name === "spRoot")!
      .children.map(({ name }) => name);
  const heads = Array.from({ length: 6 }, (_, i) => `scene/Conventional/r_${1001 + i}_1.lh`);
  // With all six models loaded beforehand, `show` never waits, so the changes below follow each
  // other as fast as they are made.
  await until(() => heads.every(loader.isLoaded), 1e6);
  for (let head = 1; head < 6; head++) {
    // Brings each head to the middle in turn, with only 60 ms between two changes.
    screen.roleIconPanel.scrollY = 124 * head;
    await ticks.stepMs(60);
  }
  // Only the number of models matters here; which one remains is checked a second later.
  expect(names()).toHaveLength(1);
  await ticks.stepMs(1000);
  expect(names()).toEqual(["r_1006_1"]);
});

test("three props can be chosen, as many of each as the player owns", async () => {
  player.addProp(30101, 2);
  player.addProp(30102, 5);
  // A slot left filled by an earlier visit, which opening the screen has to empty.
  player.suiProps = ["30102_1", "", ""];
  const screen = await open();
  expect(player.suiProps, "each visit starts with empty slots").toEqual(["", "", ""]);
  const take = async (entry: number) => {
    await tap(screen.propSlot1);
    await ticks.stepMs(400);
    await tap(screen.propPickList.cells[entry]);
    await ticks.stepMs(400);
  };
  // The third touch has no effect: both pieces are in slots, so the cell has no click handler any
  // more.
  for (const entry of [0, 0, 0]) await take(entry);
  expect(player.suiProps, "the player owns only two").toEqual(["30101_2", "30101_2", ""]);
  await take(1);
  // The picker still allows this one, with 1 of 5 in use, but there is no empty slot left, so the
  // slots stay as they are.
  await take(1);
  expect(player.suiProps).toEqual(["30101_2", "30101_2", "30102_5"]);
  await tap(screen.close_btn1);
  // Emptying the first slot doesn't move the others up.
  expect([player.suiProps[0], screen.propIcon1.visible, screen.propIcon2.visible]).toEqual(["", false, true]);
});

test("a missing prop can be won by a video", async () => {
  // A trial of 100 seconds, shorter than the default, to show that a video for a prop leaves it
  // alone.
  player.setFreeToPlayRoleLimitTime(100202, 100);
  const screen = await open();
  const before = player.getFreeToPlayRoleLimitTime(100202);
  const touch = async (mark?: string) => {
    await tap(screen.propSlot1);
    await ticks.stepMs(400);
    const [entry] = screen.propPickList.cells;
    // The whole entry starts the video only while the prop is missing. Once it is owned, a touch
    // on the entry would pick it, so the second round uses the mark.
    await tap(mark ? entry.children[0].getChildByName(mark)! : entry);
    await ticks.stepMs(5000);
  };
  await touch();
  // The video adds the prop to the player's stock but puts it into no slot.
  expect([player.getPropNum(30101), player.suiProps]).toEqual([1, ["", "", ""]]);
  // Each prop can be won once a day.
  await touch("propTryMark");
  expect(player.getPropNum(30101)).toBe(1);
  // The two rounds advance the clock by at least 2 * 5400 = 10,800 ms, which the margin of 12,000
  // covers.
  expect(player.getFreeToPlayRoleLimitTime(100202), "a video doesn't shorten a running trial").toBeGreaterThan(
    before - 12_000,
  );
});

test("the tutorial explains skill, slots and props, and is shorter without props", async () => {
  player.isHideModeFirst = true;
  const screen = UIManager.openUI<SelRoleView>(ScreenTable.SelRoleView)!;
  // This tap comes before its lesson.
  await tap(screen.skillBox);
  // The early tap puts the parts in their places but doesn't stop the entrance's timer, so the
  // tutorial still begins on time.
  await ticks.stepMs(1400);
  const guide = UIManager.topUI() as unknown as GuidePropView;
  expect(top()).toBe(ScreenTable.GuidePropView);
  await tap(screen.quitBtn);
  await ticks.stepMs(1500);
  expect(top(), "the tutorial blocks other buttons").toBe(ScreenTable.GuidePropView);
  await tap(screen.skillBox);
  expect([guide.stepBoxA.visible, guide.stepBoxB.visible]).toEqual([false, true]);
  // Without props, opening the list advances the tutorial twice, which skips the step that asks
  // for a prop and ends it.
  await tap(screen.propSlot1);
  await ticks.stepMs(100);
  expect([top(), player.isHideModeFirst]).toEqual([ScreenTable.SelRoleView, false]);
});

test("the tutorial's finger points at the right parts, and touches beside them don't block it", async () => {
  // One owned prop keeps the last step, in which the finger points at the list.
  Object.assign(player, { isHideModeFirst: true, allProps: { 30101: 1 } });
  const screen = UIManager.openUI<SelRoleView>(ScreenTable.SelRoleView)!;
  await ticks.stepMs(1400);
  const { stepAni, stepBoxC } = UIManager.topUI() as unknown as GuidePropView;
  // Converts the finger's origin to the node's own coordinates and requires it to lie strictly
  // inside the node.
  const isPointedAt = (node: Node2D): boolean => {
    const { x, y } = node.stageToLocal(stepAni.localToStage({ x: 0, y: 0 }));
    return x > 0 && y > 0 && x < node.width && y < node.height;
  };
  expect(isPointedAt(screen.SkillIcon)).toBe(true);
  await tap(screen.skillBox);
  expect(isPointedAt(screen.propSlot1)).toBe(true);
  await tap(screen.propSlot1);
  await ticks.stepMs(400);
  expect(isPointedAt(screen.propPickList.cells[0])).toBe(true);
  // A point just inside the corner of the last step's box, away from the finger. Touching it must
  // not close the list, or the prop below could no longer be taken.
  const { x, y } = stepBoxC.localToStage({ x: 2, y: 2 });
  for (const kind of ["down", "up"] as const) stage.pointer(kind, 0, x, y);
  await ticks.stepMs(400);
  await tap(screen.propPickList.cells[0]);
  await ticks.stepMs(100);
  expect([top(), player.isHideModeFirst]).toEqual([ScreenTable.SelRoleView, false]);
});

test("the match can be started before the tutorial begins", async () => {
  player.isHideModeFirst = true;
  // A running trial keeps the start button from being grey; a grey one acts at once, without
  // shining.
  player.setFreeToPlayRoleLimitTime(player.curSkin, 100);
  const screen = UIManager.openUI<SelRoleView>(ScreenTable.SelRoleView)!;
  await ticks.stepMs(500);
  await tap(screen.start_btn);
  await ticks.stepMs(900);
  // By now the entrance has ended, but the shining button still blocks input, and in that case the
  // tutorial isn't opened.
  expect([top(), stage.inputEnabled]).toEqual([ScreenTable.SelRoleView, false]);
  // Lets the button finish its action before the next test begins.
  await ticks.stepMs(1500);
});

test("the tutorial ends also if another tab has finished it meanwhile", async () => {
  Object.assign(player, { isHideModeFirst: true, allProps: { 30101: 1 } });
  const screen = UIManager.openUI<SelRoleView>(ScreenTable.SelRoleView)!;
  await ticks.stepMs(1400);
  await tap(screen.skillBox);
  // Changes the flag while the tutorial is open, so its end must not depend on finding the flag
  // still set.
  player.isHideModeFirst = false;
  await tap(screen.propSlot1);
  await ticks.stepMs(400);
  await tap(screen.propPickList.cells[0]);
  await ticks.stepMs(100);
  expect(top()).toBe(ScreenTable.SelRoleView);
});

test("a column of skins reports changes of its middle cell, but not the first one", async () => {
  const skins = [100102, 100202, 100302].map((id) => ConfigMgr.instance.getSkinRoleCfgById(id)!);
  const heard: number[] = [];
  // The array is also the caller of the listener, so that offAllCaller can remove it below.
  GlobalEvents.instance.on(EventName.ROLE_SKIN_PANEL_ON_SELECT, heard, ({ id }) => heard.push(id));
  const column = stage.addChild(createView(RoleDataSkin));
  column.init(skins);
  const cards = column.skinPanel.children.filter((child): child is RoleSkinItem => child instanceof RoleSkinItem);
  expect([heard, cards.map(({ y }) => y - cards[0].y)]).toEqual([[], [0, 144, 288]]);
  column.skinPanel.scrollY = 144;
  // Still nearest to the second card, 6 pixels away against 138 for the third, so no second event
  // may follow.
  column.skinPanel.scrollY = 150;
  expect([heard, cards.map(({ skin_select }) => skin_select.visible)]).toEqual([[100202], [false, true, false]]);
  GlobalEvents.instance.offAllCaller(heard);
  column.destroy();
});

test("the screen can be used during its first animation", async () => {
  player.setFreeToPlayRoleLimitTime(player.curSkin, 100);
  const screen = UIManager.openUI<SelRoleView>(ScreenTable.SelRoleView)!;
  // A quarter of the entrance's 1200 ms, while the parts are still moving.
  await ticks.stepMs(300);
  await tap(screen.start_btn);
  expect(stage.inputEnabled, "the button shines before it acts").toBe(false);
  await ticks.stepMs(1500);
});
