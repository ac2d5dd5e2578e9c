import { afterEach, beforeAll, expect, test } from "vitest";
import { Duel } from "../../dev/duels/Duel.ts";
import { openHud } from "../../dev/openHud.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { PlayerOrders } from "../../src/modes/play/PlayerOrders.ts";
import type { GameViewMgr } from "../../src/script/GameViewMgr.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import { playInNode } from "../playInNode.ts";

let hud: GameViewMgr;

beforeAll(async () => {
  await playInNode.open();
  hud = await openHud();
});
afterEach(() => {
  GameMgr.instance.leaveMatch();
  UIManager.closeUIWithoutAny(ScreenTable.GameView);
});

/** Moves a hider as a friend's vortex does. */
function carryOff({ transform, mind, match }: GameEntity): void {
  transform.position = match.gameMgr.hidePoints[0].checkPos;
  mind.reset();
}

test.each([
  ["leaves through a vortex", carryOff, true],
  ["falls", ({ attrSystem }: GameEntity) => attrSystem.setHp(0), false],
])("the timing game ends, and the camera follows, if the player %s", async (_, tearAway, isUp) => {
  hud.showView(true);
  const {
    user,
    started: { match },
  } = await Duel.start(100_502, { hud, screens: UIManager });
  const machine = match.machines.find(({ ismachine }) => ismachine)!;
  user.transform.position = machine.checkPos;
  new PlayerOrders(user).give("TargetMahine", machine);
  await ticks.stepMs(3000);
  const { gamePuzzleView } = hud.view;
  expect(gamePuzzleView.visible).toBe(true);
  tearAway(user);
  await ticks.stepMs(3000);
  expect([gamePuzzleView.visible, machine.isControlled, user.stateSystem.isFall]).toEqual([false, false, !isUp]);
  expect(match.mapMgr.camera.transform.position.distanceTo(user.transform.position)).toBeLessThan(6);
});
