/*
 * Starts a match chosen by the page's query, with the clock halted, and opens a `CameraStage` on
 * it. The stage and a draw function are then put on `window`, so that scenes can be driven and
 * drawn from outside the module.
 */
import { UIManager } from "../../src/core/UIManager.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { PatternType } from "../../src/framework/match/PatternType.ts";
import { fetchAhead } from "../../src/script/choice/fetchAhead.ts";
import { CameraStage } from "../camera/CameraStage.ts";
import { openHud } from "../openHud.ts";
import { startMatch } from "../startMatch.ts";
import { watchedHud } from "../watchedHud.ts";
import type { Exhibit } from "./Exhibit.ts";

declare global {
  // Optional, because both exist only after the exhibit has finished opening.
  interface Window {
    cameraStage?: CameraStage;
    drawNow?(): void;
  }
}

/** Scenes in which a camera may lose its target: `?pattern=1&skin=200102#camera/scenes`. */
export const cameraExhibit: Exhibit = {
  name: "camera/scenes",
  async show() {
    const query = new URLSearchParams(location.search);
    ticks.stop();
    stage.bgColor = "#000000";
    const started = await startMatch({
      pattern: Number(query.get("pattern") ?? 0) as PatternType,
      seed: Number(query.get("seed") ?? 1),
      skin: query.has("skin") ? Number(query.get("skin")) : undefined,
      hud: watchedHud(await openHud()),
      screens: UIManager,
    });
    await fetchAhead.match(started.game.cast);
    const scenes = new CameraStage(started);
    await scenes.open();
    // Assigned last, so whoever waits for `cameraStage` finds the scenes already open.
    Object.assign(window, { cameraStage: scenes, drawNow: () => ticks.draw() });
    return started.end;
  },
};
