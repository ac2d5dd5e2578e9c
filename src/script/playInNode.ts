/*
 * Runs the game in Node on its shared singletons and lets a test move it on step by step. `open`
 * prepares loader, clock and services and has to come first; `loadTables` then adds the tables,
 * and `newPlayer` resets the player. After that `until` and `tap` advance the ticks. State stays
 * in the singletons between calls, so a test that needs a fresh player must ask for one.
 */
import { UserData } from "../account/UserData.ts";
import { startValues } from "../account/startValues.ts";
import { AtlasPath } from "../core/AtlasPath.ts";
import { CfgPath } from "../core/CfgPath.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ImagePath } from "../core/ImagePath.ts";
import { services } from "../core/services.ts";
import { StageConfig } from "../core/StageConfig.ts";
import { UIManager } from "../core/UIManager.ts";
import { loader } from "../engine/device/loader.ts";
import { storage } from "../engine/device/storage.ts";
import { readFilesFromDisk } from "../engine/node/readFilesFromDisk.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { pictures } from "../engine/stage/pictures.ts";
import { stage } from "../engine/stage/stage.ts";
import { runningClock } from "../engine/time/runningClock.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { ticks } from "../engine/time/ticks.ts";
import { scripts } from "../scripts.ts";

/**
 * `Date.UTC` counts months from 0, so 4 is May.
 */
const START = Date.UTC(2024, 4, 1);

/** Plays the screens without a display, for tests: by ticks and touches. */
export const playInNode = {
  /** Everything is loaded but the tables; pictures have their sizes only. */
  async open(): Promise<void> {
    readFilesFromDisk();
    // The clock is derived from the game's timer: after 5000 ms of timer time it shows START +
    // 5000, however long the test really took.
    runningClock.set(() => START + runningTimer.now);
    StageConfig.registerScripts(scripts);
    Object.assign(services, { player: UserData.instance });
    await loader.load([{ url: "res/pictures.json", type: "json" }]);
    // The sizes come from this manifest, so it must be loaded before; the atlases and images put
    // below carry no picture data.
    pictures.setManifest(loader.get("res/pictures.json")!);
    for (const url of Object.values(AtlasPath)) loader.put(url, "atlas", { frames: {} });
    for (const url of Object.values(ImagePath)) loader.put(url, "image", {});
    UIManager.initMaskBox();
  },

  async loadTables(): Promise<void> {
    await loader.load(Object.values(CfgPath).map((url) => ({ url, type: "json" })));
    ConfigMgr.instance.init();
    // The sound addresses are read from the tables, so this has to follow `init`. The buffers are
    // empty.
    for (const url of ConfigMgr.instance.getSoundUrls("soundsP1")) loader.put(url, "sound", new ArrayBuffer(0));
  },

  /** A save without any past. */
  newPlayer(): UserData {
    storage.clear();
    // Values are copied into the existing instance, because `open` has handed that same object to
    // `services.player`. A new object would leave the services with the old player.
    return Object.assign(UserData.instance, startValues());
  },

  /** Steps the game until it is so. */
  async until(condition: () => unknown, mostTicks = 6000): Promise<void> {
    // The condition is checked before each step, so one that already holds costs no tick.
    for (let i = 0; i < mostTicks; i++) {
      if (condition()) return;
      await ticks.step();
    }
    throw new Error(`never came true: ${String(condition)}`);
  },

  /** Touches the middle of a node, wherever it lies. */
  async tap(node: Node2D): Promise<void> {
    // The middle is found in the node's own coordinates and then converted: a node of 200 × 80
    // gives (100, 40) before the conversion.
    const { x, y } = node.localToStage({ x: node.width / 2, y: node.height / 2 });
    stage.pointer("down", 0, x, y);
    // Press and release fall into different ticks. The tick after the release lets the game react
    // before the caller goes on.
    await ticks.step();
    stage.pointer("up", 0, x, y);
    await ticks.step();
  },
};
