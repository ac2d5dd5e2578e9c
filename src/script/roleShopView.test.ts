/*
 * Drives the catalogue and the character page through real screens: a test gives the shared player
 * fragments, opens a screen, taps its parts and steps the ticks before it reads them. `open`
 * covers the usual start, while `ids` and `part` look into a list from its two sides, its data
 * rows and its first cell. Some tests hold back `loader.load` to check the page while a model is
 * still on its way. The last ones build the profile panels directly, without opening a screen.
 */
import { afterEach, expect, test, vi } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import type { CharacterRow } from "../core/tables/CharacterRow.ts";
import { UIManager } from "../core/UIManager.ts";
import type { Label } from "../engine/stage/Label.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { loader } from "../engine/device/loader.ts";
import { createView } from "../engine/stage/createView.ts";
import { ticks } from "../engine/time/ticks.ts";
import { playable } from "./characters/playable.ts";
import { chartPoints, RoleDataAttribute } from "./item/RoleDataAttribute.ts";
import { RoleDataInfo } from "./item/RoleDataInfo.ts";
import type { ShopList } from "./item/ShopList.ts";
import type { RoleDataView } from "./RoleDataView.ts";
import type { roleShopView } from "./roleShopView.ts";

/**
 * Fragments for the first hider card. Its skin 100102 costs 80 of them.
 */
const FRAGMENT = 10010201;
/**
 * Milliseconds stepped after a press of `btn_Ok` before the outcome is read.
 */
const SHINE = 1100;
const { tap } = playInNode;
const top = () => UIManager.topUI()?.$uiConfig;
const player = playInNode.withNewPlayer();

afterEach(() => void vi.restoreAllMocks());

/**
 * Two ticks pass before the view is returned, so that tests read the cells after the first frames
 * and not in the middle of opening.
 */
async function open(data?: object): Promise<roleShopView> {
  const view = UIManager.openUI<roleShopView>(ScreenTable.roleShopView, data)!;
  await ticks.step(2);
  return view;
}

/**
 * Reads the data rows instead of the cells, so characters that are scrolled out of view count too.
 */
const ids = (list: ShopList) => (list.itemList.array as readonly CharacterRow[]).map(({ id }) => id);
/**
 * Looks only into the first cell, so the result belongs to whichever row was rendered there last.
 */
const part = <T extends Node2D>(list: ShopList, name: string) => list.itemList.cells[0].getChildByName<T>(name)!;

test.each([
  [undefined, true],
  [1003, true],
  [200402, false],
])("the catalogue opened for %s shows hiders: %s", async (selectRoleId, hiders) => {
  const view = await open(selectRoleId === undefined ? undefined : { selectRoleId });
  expect([view.hiderList.visible, view.monsterList.visible]).toEqual([hiders, !hiders]);
  // Both sides must be visited, since a list gets its rows only when its tab is shown. Ending on
  // the hunters leaves the same state for every case: a tap on the tab that is already open
  // changes nothing.
  await tap(view.hiderTab);
  await tap(view.hunterTab);
  expect([ids(view.hiderList).length, ids(view.monsterList)]).toEqual([15, [2001, 2002, 2003, 2004, 2005, 2008]]);
});

test.each([
  [79, 79, false],
  [120, 40, true],
])("%i fragments become %i, and the skin is owned: %s", async (has, left, owned) => {
  player.addProp(FRAGMENT, has);
  const { hiderList } = await open();
  const fragments = part(hiderList, "fragment_lab");
  expect(fragments.getChildByName<Label>("fragment_num")!.text).toBe(`${has}/80`);
  // The bar is 110 wide when full: 79 of 80 fragments give 110 × 79 / 80 = 108.625, and 120 of 80
  // stay capped at 110.
  expect(fragments.getChildByName("fragment_fill")!.width).toBe(owned ? 110 : 108.625);
  await tap(part(hiderList, "btn_Ok"));
  await ticks.stepMs(SHINE);
  // One fragment short, nothing is spent. With 120, the price of 80 leaves 40 and the skin is
  // owned.
  expect([player.getPropNum(FRAGMENT), player.hasRoleSkin(100102)]).toEqual([left, owned]);
  expect([part(hiderList, "hasRoleicon").visible, part(hiderList, "btn_Ok").visible]).toEqual([owned, !owned]);
  expect(top()).toBe(owned ? ScreenTable.GetRoleView : ScreenTable.roleShopView);
});

test("a card says how to get its character, and red dots lead to one that is complete", async () => {
  player.addProp(20010201, 60);
  const { hiderList, hiderTab, hunterTab, monsterList } = await open();
  const dots = () => [hiderTab, hunterTab].map((tab) => tab.getChildByName("redDot")!.visible);
  // The 60 fragments complete a hunter, so only the second tab has a dot although the hiders are
  // shown.
  expect(dots()).toEqual([false, true]);
  expect(part(hiderList, "btn_Ok").gray).toBe(true);
  // Renders every row into the first cell by calling the handler directly, which also reaches
  // cards that have no cell of their own. Rows without a visible hint become an empty array, and
  // `flatMap` drops them.
  const ways = (list: ShopList) =>
    (list.itemList.array as readonly CharacterRow[]).flatMap(({ name }, index) => {
      list.itemList.renderHandler!(list.itemList.cells[0], index);
      const way = part<Label>(list, "wayToGet");
      return way.visible ? `${name}: ${way.text}, ${part(list, "btn_toget").visible}` : [];
    });
  expect(ways(hiderList)).toEqual([
    "珍妮: 尚未到访古堡, false",
    "罗莎琳: 尚未到访古堡, false",
    "奥莉薇娅: 七日签到, true",
  ]);
  await tap(hunterTab);
  const ok = part(monsterList, "btn_Ok");
  expect([ok.gray, ok.getChildByName("redDot")!.visible]).toEqual([false, true]);
  await tap(ok);
  await ticks.stepMs(SHINE);
  // Taking the character uses up the fragments, so the dot has to go without the catalogue being
  // opened again.
  expect(dots()).toEqual([false, false]);
});

test("a character with enough fragments is visible at once", async () => {
  player.addProp(10120201, 100);
  const { itemList } = (await open()).hiderList;
  // Searches the cells without scrolling first, so a complete character has to be moved to the
  // front if its usual place is further down.
  expect(itemList.cells.some((card) => card.getChildByName("btn_Ok")!.getChildByName("redDot")!.visible)).toBe(true);
});

test("a card opens the character's page, which can be left when the model is loaded", async () => {
  let arrive = (_complete: boolean) => {};
  const { hiderList } = await open();
  // Set up only after the catalogue is open, because the held promise answers just one call and
  // that has to be the page's own load.
  vi.spyOn(loader, "load").mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  await tap(part(hiderList, "getRoleInfo"));
  await ticks.step(2);
  const page = UIManager.findUI<RoleDataView>(ScreenTable.RoleDataView)!;
  expect([page.skinName_txt.text, page.leaveBtn.visible]).toEqual(["乐瑶", false]);
  // Even a load that reports `false` must bring the leave button back, or the player would be
  // stuck on the page.
  arrive(false);
  await ticks.step(2);
  await tap(page.btn_story);
  expect([page.roleInfoPanel.visible, page.roleInfoPanel.age_txt.text]).toEqual([true, "19岁"]);
  await tap(page.leaveBtn);
  expect(top()).toBe(ScreenTable.roleShopView);
});

test("a model that loads after the page was closed is ignored", async () => {
  let arrive = (_complete: boolean) => {};
  vi.spyOn(loader, "load").mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  UIManager.openUI(ScreenTable.RoleDataView, { rolecfg: ConfigMgr.instance.getMonsterCfgById(2001)! });
  // The page is closed while its load is pending. The late answer must neither throw nor bring a
  // screen back, so no screen is on top at the end.
  UIManager.closeUI(ScreenTable.RoleDataView);
  arrive(true);
  await ticks.step(3);
  expect(top()).toBeUndefined();
});

test("the lines of a profile don't overlap other parts", () => {
  for (const character of [...playable.hiders(), ...playable.catchers()]) {
    const panel = createView(RoleDataInfo);
    panel.init(character, ConfigMgr.instance.getSkinCfgById(character.skinID[0])!);
    for (const line of [panel.age_txt, panel.height_txt, panel.birthday_txt]) {
      // The right edge of the drawn text counts, not the width of its label. The message names the
      // character whose line is too long.
      expect(line.x + line.textWidth, `${character.name}: ${line.text}`).toBeLessThan(panel.bloodtype_lab.x);
    }
  }
});

test("the chart has six abilities, clockwise from the top", () => {
  const panel = createView(RoleDataAttribute);
  const hider = ConfigMgr.instance.getRoleCfgById(1001)!;
  panel.init(hider, ConfigMgr.instance.getSkinCfgById(hider.skinID[0])!);
  const grades = [panel.propertyValue1, panel.propertyValue2, panel.propertyValue3].map(({ text }) => text);
  expect([grades, panel.skill.visible]).toEqual([["D", "C", "A"], false]);
  // The numbers are x and y in turn, with y growing downwards. (0, -20), (26, -15) and (43, 25)
  // lie about 20, 30 and 50 from the centre, matching the grades D, C and A, and go from the top
  // to the right and down.
  const points = chartPoints(hider.propertyDimension, 10).map((at) => Math.round(at));
  expect(points.slice(0, 6)).toEqual([0, -20, 26, -15, 43, 25]);
});

test("the page of a catcher's skill shows its duration", () => {
  const panel = createView(RoleDataAttribute);
  const catcher = ConfigMgr.instance.getMonsterCfgById(2003)!;
  panel.init(catcher, ConfigMgr.instance.getSkinCfgById(catcher.skinID[0])!);
  // A digit must stand right before the unit, so a placeholder left in the description would fail
  // here.
  expect(panel.skilldesc.text).toMatch(/头晕目眩\d秒/);
});
