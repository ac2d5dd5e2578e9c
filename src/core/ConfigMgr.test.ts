import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { loader } from "../engine/device/loader.ts";
import { readFilesFromDisk } from "../engine/node/readFilesFromDisk.ts";
import { CfgPath } from "./CfgPath.ts";
import { ConfigMgr } from "./ConfigMgr.ts";
import { EventName } from "./EventName.ts";
import { GlobalEvents } from "./GlobalEvents.ts";

const config = ConfigMgr.instance;

beforeAll(async () => {
  readFilesFromDisk();
  expect(config.getMap(CfgPath.buff)).toBeUndefined();
  await loader.load(Object.values(CfgPath).map((url) => ({ url, type: "json" as const })));
  config.init();
});

test("all tables are loaded", () => {
  const absent = Object.values(CfgPath).filter((path) => !config.getMap(path));
  expect(absent).toEqual([]);
});

test("missing rows give undefined or an empty address", () => {
  expect(config.getSkillById(-1)).toBeUndefined();
  expect(config.getCfgValueByKey(CfgPath.global, "basicExpPerGame")).toBe(60);
  expect(config.getSkillIconById(-1)).toBe("");
});

test("a list with one id works as an id", () => {
  const [id] = Object.keys(config.getMap(CfgPath.bullet)!);
  expect(config.getBulletCfg([Number(id)])).toBe(config.getBulletCfg(id));
});

test("finds skins of hiders and catchers", () => {
  expect(config.getSkinCfgById(100102)).toMatchObject({ roleID: 1001 });
  expect(config.getSkinCfgById(200102)).toMatchObject({ monsterID: 2001 });
  expect(config.getSkinModelUrl(200102)).toMatch(/^scene\/Conventional\/.+\.lh$/);
  expect(config.getMonsterSummonModelUrlByMonsterId(200102)).toMatch(/^scene\/Conventional\/.+\.lh$/);
});

test("a score on the border belongs to the lower rank", () => {
  const icon = (score: number) => config.getMasteryIconbyNum(score);
  expect(icon(-5)).toBe(icon(0));
  expect(icon(500)).toBe(icon(0));
  expect(icon(501)).not.toBe(icon(500));
  expect(icon(1e9)).toBe(icon(20_000));
});

test("lists the resources of a map, with the scene first", () => {
  const [scene, mesh, ...prefabs] = config.getSceneResArr(105);
  expect(scene).toMatchObject({ type: "scene", priority: 0 });
  expect(scene.url).toMatch(/\.ls$/);
  expect(mesh).toEqual({ url: "cfg/navMesh/5_NavMesh.json", type: "json" });
  expect(prefabs.every(({ url }) => url.endsWith(".lh"))).toBe(true);
});

test("lists sounds for preloading", () => {
  const urls = config.getSoundUrls("soundsP1");
  expect(urls).toContain("soundsP1/clickGeneral.mp3");
  expect(urls.every((url) => url.startsWith("soundsP1/"))).toBe(true);
  vi.stubGlobal("nativeRuntime", {});
  expect(config.getSoundUrls("soundsP1")).toContain("appSounds/clickGeneral.ogg");
  vi.unstubAllGlobals();
});

/** Buffs of different types, with ten times the type as their id. */
function useBuffs(types: number[]): void {
  const rows = types.map((type) => [type * 10, { id: type * 10, buffType: type, buffName: `buff${type}` }]);
  loader.put(CfgPath.buff, "json", Object.fromEntries(rows));
  config.init();
}

const tips = vi.fn();
beforeEach(() => {
  tips.mockClear();
  GlobalEvents.instance.off(EventName.BuffTips, tips, tips).on(EventName.BuffTips, tips, tips);
});

test.each([
  ["no other buffs", [], 1030, [1030], null, []],
  ["blocked", [1010, 2020], 1030, [1010, 2020], null, [["buff202", "buff103"]]],
  [
    "removes others, with a notice for each",
    [1030, 1010, 1030],
    2020,
    [null, 1010, null, 2020],
    null,
    [
      ["buff202", "buff103"],
      ["buff202", "buff103"],
    ],
  ],
  ["replaces silently", [1060], 1060, [null, 1060], null, []],
  ["is absorbed", [2020, 1010], 1010, [2020, 1010], 1010, []],
  ["stacks freely", [0, 0], 0, [0, 0, 0], null, []],
  ["without a row", [99], 77, [99, 77], null, []],
])("new buff: %s", (_name, carried, added, newBuffList, superposed, notices) => {
  useBuffs([0, 101, 103, 106, 202]);
  expect(config.getBuffStackResult(carried, added)).toEqual({ newBuffList, superposed });
  expect(tips.mock.calls).toEqual(notices);
});
