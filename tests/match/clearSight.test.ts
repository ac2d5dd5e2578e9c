import { afterEach, beforeAll, expect, test } from "vitest";
import { openHud } from "../../dev/openHud.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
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

test("what lies over prey grows thin, and comes back once it has gone by", async () => {
  const started = await startMatch({ pattern: PatternType.CatcherIII, hud, screens: UIManager });
  await beginAlone(started);
  const { match } = started;
  const { camera } = match.mapMgr;
  const [prey] = match.hiderEntities;
  const { jewelBox, btnBox } = hud.view;
  const alphas: number[][] = [];
  // Above the middle of the picture, in the middle, and behind the camera.
  for (const [ahead, up] of [[4, 1.2], [4, -2.2], [-4, 1.2]]) {
    for (let tick = 0; tick < 40; tick++) {
      const { position, forward } = camera.transform;
      prey.transform.position = position.addScaledVector(forward.setY(0).normalize(), ahead).setY(position.y + up);
      await ticks.step();
    }
    alphas.push([jewelBox.alpha, btnBox.alpha]);
  }
  expect(alphas).toEqual([[0.3, 1], [1, 1], [1, 1]]);
});
