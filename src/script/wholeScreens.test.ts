import { existsSync } from "node:fs";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { type ScreenEntry, ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { loader } from "../engine/device/loader.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { Picture } from "../engine/stage/Picture.ts";
import { ticks } from "../engine/time/ticks.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { fetchPlace } from "../world/openPlace.ts";

const { roleShopView, TaskMgrView, BackPackView, PanaceaView, HeadIconView, SignView, DrawMainView } = ScreenTable;
const { SelMapView, ResLoadView, SelRoleView, SelMonsterView, MatchView } = ScreenTable;
const lobby = { roleShopView, TaskMgrView, BackPackView, PanaceaView, HeadIconView, SignView, DrawMainView };
const wayIn = { SelMapView, ResLoadView, SelRoleView, SelMonsterView, MatchView };

beforeAll(async () => {
  await playInNode.open();
  await playInNode.loadTables();
});
afterEach(() => {
  vi.restoreAllMocks();
  UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
});

const shownIn = (node: Node2D): string[] =>
  node.visible ? [...(node instanceof Picture ? [node.skin] : []), ...node.children.flatMap(shownIn)] : [];

/** The others lie in atlases, which are there from the start. */
const isFile = (picture: string) => picture !== "" && existsSync(`public/${picture}`);

test.each(Object.entries<ScreenEntry>({ ...lobby, ...wayIn }))("%s can preload all its pictures", async (_, entry) => {
  Object.assign(playInNode.newPlayer(), {
    headIconId: 1,
    roleSkins: [100102, 100302],
    allProps: { 50: 1, 10010201: 3 },
  });
  GameMgr.instance.initRoleMsg();
  const fetched = new Set<string>();
  vi.spyOn(loader, "load").mockImplementation(async (items) => items.every(({ url }) => fetched.add(url)));
  await fetchPlace(entry);
  const inTime = new Set(fetched);
  const screen = UIManager.openUI(entry) as Node2D;
  await ticks.stepMs(300);
  expect(shownIn(screen).filter((picture) => isFile(picture) && !inTime.has(picture))).toEqual([]);
});
