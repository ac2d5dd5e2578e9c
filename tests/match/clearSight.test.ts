import { afterEach, beforeAll, expect, test } from "vitest";
import { openHud } from "../../dev/openHud.ts";
import { type StartedMatch, startMatch } from "../../dev/startMatch.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import type { GameViewMgr } from "../../src/script/GameViewMgr.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import { playInNode } from "../playInNode.ts";
import { beginAlone } from "./beginAlone.ts";

let hud: GameViewMgr;

beforeAll(async () => {
  await playInNode.open();
  hud = await openHud();
});
afterEach(() => {
  GameMgr.instance.leaveMatch();
  UIManager.closeUIWithoutAny(ScreenTable.GameView);
});

/** Keeps somebody that many metres before the camera, and above it. */
async function hold({ match }: StartedMatch, prey: GameEntity, ahead: number, up: number): Promise<void> {
  for (let tick = 0; tick < 40; tick++) {
    const { position, forward } = match.mapMgr.camera.transform;
    prey.transform.position = position.addScaledVector(forward.setY(0).normalize(), ahead).setY(position.y + up);
    await ticks.step();
  }
}

test("what lies over prey grows thin, and comes back once it has gone by; words make room", async () => {
  const started = await startMatch({ pattern: PatternType.CatcherIII, hud, screens: UIManager });
  await beginAlone(started);
  const [prey] = started.match.hiderEntities;
  const { jewelBox, btnBox, imgTips } = hud.view;
  const alphas: number[][] = [];
  // Above the middle of the picture, in the middle, and behind the camera.
  for (const [ahead, up] of [[4, 1.2], [4, -2.2], [-4, 1.2]]) {
    await hold(started, prey, ahead, up);
    alphas.push([jewelBox.alpha, btnBox.alpha]);
  }
  expect(alphas).toEqual([[0.3, 1], [1, 1], [1, 1]]);

  const heights: number[] = [];
  for (const [words, ahead] of [["一", 4], ["一", 1.6], ["一", 4], ["二", 4]] as const) {
    hud.setTipsLimitTime(true, words, 5000);
    await hold(started, prey, ahead, -2.2);
    heights.push(imgTips.y);
  }
  const [below, above] = heights;
  expect(above).toBeLessThan(below - 400);
  // Who reads isn't disturbed again.
  expect(heights).toEqual([below, above, above, below]);
});
