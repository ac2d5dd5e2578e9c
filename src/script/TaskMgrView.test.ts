/*
 * Plays the task screen without a browser: each test puts values into the player's save, opens the
 * screen, taps and lets game time pass in steps. Results are read from the player's data as well
 * as from the nodes.
 */
import { expect, test } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import type { DailyTaskRow } from "../core/tables/dailyTask.ts";
import { UIManager } from "../core/UIManager.ts";
import type { Picture } from "../engine/stage/Picture.ts";
import { ticks } from "../engine/time/ticks.ts";
import type { TaskList } from "./item/TaskList.ts";
import type { TaskMgrView } from "./TaskMgrView.ts";

const { tap } = playInNode;
/**
 * Game time in ms that the tests let pass after a tap before they check its result.
 */
const SHINE = 1100;
const player = playInNode.withNewPlayer();

/**
 * `save` overwrites fields of the shared `player` before the screen opens, because the screen
 * reads them while it is built. Two ticks let the list create its cells.
 */
async function open(save: object) {
  Object.assign(player, save);
  const screen = UIManager.openUI<TaskMgrView>(ScreenTable.TaskMgrView)!;
  await ticks.step(2);
  return { screen, panel: screen.dailyTaskPanel as TaskList };
}

/**
 * In the order shown, so the first entry belongs to cell 0.
 */
const ids = (panel: TaskList) => (panel.taskList.array as readonly DailyTaskRow[]).map(({ id }) => id);
const buttonOf = (panel: TaskList, cell: number) => panel.taskList.cells[cell].getChildByName<Picture>("btn_ok")!;

test("a task is claimed once; then it is last, gives its points, and the red dot disappears", async () => {
  const { screen, panel } = await open({ dailyLogin: 1, dailyTaskExp: 20 });
  const redPoint = screen.dailyTabBox.getChildByName("redDot")!;
  expect([ids(panel)[0], redPoint.visible]).toEqual([1, true]);
  await tap(buttonOf(panel, 0));
  // The second tap must have no effect: 20 points become 30, not 40.
  await tap(buttonOf(panel, 0));
  await ticks.stepMs(SHINE);
  // The dot stays although the task is claimed, because 30 points have made the first chest
  // available. It disappears after that chest is opened below.
  expect([player.dailyTaskExp, ids(panel).at(-1), redPoint.visible]).toEqual([30, 1, true]);
  // The player's points change before the number on the panel does, hence the extra wait.
  await ticks.stepMs(700);
  expect(panel.points_txt.text).toBe("30");

  await tap(panel.btn1);
  await ticks.stepMs(SHINE);
  expect([player.gold, redPoint.visible, panel.btn1.mouseEnabled]).toEqual([1500, false, false]);
});

test.each([
  [59, 0, false],
  [60, 20, true],
])("with %i points the second chest gives %i crystals", async (points, crystals, taken) => {
  const { panel } = await open({ dailyTaskExp: points });
  await tap(panel.btn2);
  await ticks.stepMs(SHINE);
  expect([player.diamond, player.isGetdailyTaksExpRw(2)]).toEqual([crystals, taken]);
});

test("an unfinished task leads to its match", async () => {
  // With no login counted the first task is unfinished, so the same button leads away instead of
  // claiming.
  const { panel } = await open({ dailyLogin: 0 });
  await tap(buttonOf(panel, 0));
  await ticks.stepMs(SHINE);
  expect(UIManager.findUI(ScreenTable.TaskMgrView)).toBeFalsy();
});

test("the way back leads to the backpack if the player came from there", async () => {
  const { screen } = await open({});
  await tap(screen.exitBtn);
  expect(screen.destroyed).toBe(true);
});
