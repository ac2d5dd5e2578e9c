import { afterEach, beforeAll, expect, test, vi } from "vitest";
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

/** Keeps somebody's feet that many metres before the camera, and above the middle of the picture. */
async function hold({ match }: StartedMatch, prey: GameEntity, ahead: number, up: number): Promise<void> {
  for (let tick = 0; tick < 40; tick++) {
    const { position, forward, up: head } = match.mapMgr.camera.transform;
    prey.transform.position = position.addScaledVector(forward, ahead).addScaledVector(head, up);
    await ticks.step();
  }
}

test("what lies over prey grows thin, and comes back once it has gone by; words make room for who lies there", async () => {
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
  expect(alphas).toEqual([[0.2, 1], [1, 1], [1, 1]]);

  // An old hand gets no advice in between.
  vi.spyOn(started.match.player, "getRoleProficiency").mockReturnValue(Infinity);
  const heights: number[] = [];
  // Who stands is seen above them.
  for (const [words, lies] of [["一", false], ["一", true], ["一", false], ["二", false]] as const) {
    prey.stateSystem.isFall = lies;
    hud.setTipsLimitTime(true, words, 5000);
    await hold(started, prey, 4, -2.1);
    heights.push(imgTips.y);
  }
  const [below, above] = heights;
  expect(above).toBeLessThan(below - 400);
  // Who reads isn't disturbed again.
  expect(heights).toEqual([below, above, above, below]);
});
