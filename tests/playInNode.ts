import { afterEach, beforeAll, beforeEach } from "vitest";
import { openTables } from "../dev/openTables.ts";
import { startValues } from "../src/account/startValues.ts";
import { UserData } from "../src/account/UserData.ts";
import { AtlasPath } from "../src/core/AtlasPath.ts";
import { ConfigMgr } from "../src/core/ConfigMgr.ts";
import { ScreenTable } from "../src/core/ScreenTable.ts";
import { services } from "../src/core/services.ts";
import { UIManager } from "../src/core/UIManager.ts";
import { loader } from "../src/engine/device/loader.ts";
import { storage } from "../src/engine/device/storage.ts";
import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import type { Node2D } from "../src/engine/stage/Node2D.ts";
import { pictures } from "../src/engine/stage/pictures.ts";
import { stage } from "../src/engine/stage/stage.ts";
import { runningClock } from "../src/engine/time/runningClock.ts";
import { runningTimer } from "../src/engine/time/runningTimer.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { openCastle } from "../src/openCastle.ts";
import { LoadingView } from "../src/script/LoadingView.ts";

const START_TIME = Date.UTC(2024, 4, 1);

/** Least time for which `until` waits, in ms. Files load in real time. */
const WAITING_TIME = 10_000;

/** Runs the game's screens in Node, with ticks and touches. */
export const playInNode = {
  /** Loads everything but the tables. Pictures have sizes only. */
  async open(): Promise<void> {
    readFilesFromDisk();
    runningClock.set(() => START_TIME + runningTimer.now);
    const wayIn = openCastle();
    LoadingView.fetchCastle = () => Promise.resolve(wayIn);
    Object.assign(services, { player: UserData.instance });
    await loader.load([{ url: "res/pictures.json", type: "json" }]);
    const manifest = loader.get<Record<string, [number, number]>>("res/pictures.json")!;
    pictures.setManifest(manifest);
    for (const url of Object.keys(manifest)) loader.put(url, "image", {});
    for (const url of Object.values(AtlasPath)) loader.put(url, "atlas", { pages: [] });
    UIManager.initMaskBox();
  },

  async loadTables(): Promise<void> {
    await openTables();
    for (const url of ConfigMgr.instance.getSoundUrls("soundsP1")) loader.put(url, "sound", new ArrayBuffer(0));
  },

  /** Resets the save to that of a new player. */
  newPlayer(): UserData {
    storage.clear();
    return Object.assign(UserData.instance, startValues());
  },

  /** Gives each test of a file a new save. Screens are closed after each test, and have `settling` ms to disappear. */
  withNewPlayer(settling = 50): UserData {
    beforeAll(async () => {
      await playInNode.open();
      await playInNode.loadTables();
    });
    beforeEach(() => void playInNode.newPlayer());
    afterEach(async () => {
      UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
      await ticks.stepMs(settling);
    });
    return UserData.instance;
  },

  /** Steps the game until the condition holds. */
  async until(condition: () => unknown, mostTicks = 6000): Promise<void> {
    const begun = performance.now();
    for (let i = 0; i < mostTicks || performance.now() - begun < WAITING_TIME; i++) {
      if (condition()) return;
      await ticks.step();
    }
    throw new Error(`never came true: ${String(condition)}`);
  },

  /** Touches the centre of a node. */
  async tap(node: Node2D): Promise<void> {
    const { x, y } = node.localToStage({ x: node.width / 2, y: node.height / 2 });
    stage.pointer("down", 0, x, y);
    await ticks.step();
    stage.pointer("up", 0, x, y);
    await ticks.step();
  },
};
