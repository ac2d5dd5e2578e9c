import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { type StartedMatch, startMatch } from "../../dev/startMatch.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import type { GameView } from "../../src/script/GameView.ts";
import { createGameViewMgr } from "../../src/script/GameViewMgr.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import { playInNode } from "../playInNode.ts";

let started: StartedMatch;
let view: GameView;
let player: GameEntity;

beforeAll(async () => {
  await playInNode.open();
  await playInNode.loadTables();
});

beforeEach(async () => {
  view = UIManager.openUI<GameView>(ScreenTable.GameView)!;
  const hud = createGameViewMgr(GameMgr.instance, view);
  hud.init();
  started = await startMatch({ hud, screens: UIManager });
  const { match } = started;
  match.player.isnoviciate = false;
  player = match.roleEntity;
  // All other hiders stand still.
  for (const entity of match.allEntities) if (entity !== player) entity.setPause(true);
});
afterEach(async () => {
  started.end();
  UIManager.closeUI(ScreenTable.GameView);
  await ticks.step(3);
});

/** Goes to a machine, and presses its button. */
async function begin(): Promise<void> {
  const [{ checkPos }] = started.match.machines;
  player.transform.position = checkPos.clone().add(new Vector3(0, 0, -1.3));
  await playInNode.until(() => view.install_btn.visible);
  // Play begins behind the screen transition, which blocks all touches.
  await ticks.stepMs(600);
  await playInNode.tap(view.install_btn);
  await playInNode.until(() => view.gamePuzzleView.visible);
}

/** Presses as soon as the pointer is inside the bright zone, or outside of it. */
async function press(inside: boolean): Promise<void> {
  const game = view.gamePuzzleView;
  await playInNode.until(() => game.btn_speed.visible && (game.impact_floor_4.alpha === 1) === inside);
  const { x, y } = game.btn_speed.localToStage({ x: 50, y: 50 });
  stage.pointer("down", 0, x, y);
  stage.pointer("up", 0, x, y);
  await ticks.step();
}

const state = () => ({
  game: view.gamePuzzleView.visible,
  works: player.stateSystem.isControlMachine,
  stick: view.rocker.visible,
  machine: started.match.machines[0].state,
  used: started.match.machineMStates[0].isUsed(),
});

test("three good presses fill a machine, and the player can walk again", async () => {
  await begin();
  expect(state()).toEqual({ game: true, works: true, stick: false, machine: MachineState.triggering, used: true });
  for (let i = 0; i < 3; i++) await press(true);
  await playInNode.until(() => !view.gamePuzzleView.visible);
  await ticks.stepMs(1000);
  expect(state()).toEqual({ game: false, works: false, stick: true, machine: MachineState.triggered, used: false });
});

test("the third miss knocks the player back; afterwards the player can start again", async () => {
  await begin();
  for (let i = 0; i < 3; i++) await press(false);
  await playInNode.until(() => !view.gamePuzzleView.visible);
  expect(started.match.machines[0].waterPro).toBe(0);
  await ticks.stepMs(3000);
  expect(state()).toEqual({ game: false, works: false, stick: true, machine: MachineState.StandBy, used: false });
  await begin();
});

test("a machine keeps its energy when the player leaves", async () => {
  await begin();
  await press(true);
  await ticks.stepMs(500);
  await playInNode.tap(view.gamePuzzleView.btn_exit);
  await ticks.stepMs(1500);
  expect(state()).toEqual({ game: false, works: false, stick: true, machine: MachineState.StandBy, used: false });
  expect(started.match.machines[0].waterPro).toBe(500);
  await begin();
});

test("the camera shows the crystal again if the player restarts before the camera is back", async () => {
  const { cameraScript } = started.match.mapMgr;
  await begin();
  await ticks.stepMs(500);
  await playInNode.tap(view.gamePuzzleView.btn_exit);
  await playInNode.until(() => view.install_btn.visible);
  await playInNode.tap(view.install_btn);
  await ticks.stepMs(3000);
  expect([state().game, cameraScript.isFixedAni]).toEqual([true, true]);
});

test("a player at a machine can turn the camera beside the dial", async () => {
  const { cameraScript } = started.match.mapMgr;
  await begin();
  await ticks.stepMs(2600);
  const { bodyRtY } = cameraScript;
  stage.pointer("down", 0, 500, 300);
  stage.pointer("move", 0, 560, 300);
  stage.pointer("up", 0, 560, 300);
  expect([cameraScript.isFixedAni, cameraScript.bodyRtY - bodyRtY]).toEqual([false, 20]);
  expect(state().game).toBe(true);
});
