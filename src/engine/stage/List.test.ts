/*
 * Drives a List, and once a Panel, on the shared stage through pointer events and clock ticks,
 * then reads back positions, titles and selection. Lists come from one factory whose cells are 100
 * by 50 pixels, so the expected numbers follow from that size and the spacing. The render handler
 * copies the entry into a label, which makes a title show which entry a cell was last filled with.
 * Lists stay on the stage until the hook after each test destroys them, so tests don't see each
 * other's nodes.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { ticks } from "../time/ticks.ts";
import { Label } from "./Label.ts";
import { List } from "./List.ts";
import { Node2D } from "./Node2D.ts";
import { Panel } from "./Panel.ts";
import { stage } from "./stage.ts";

let made: number;

/**
 * The handlers are set while the array is still empty, so nothing is laid out until a test assigns
 * entries. `values` goes through the setters of List.
 */
function makeList(values: Partial<List>): List {
  const list = new List();
  list.makeCell = () => {
    // Also counts the cell that the list makes to measure its size.
    made++;
    const cell = Object.assign(new Node2D(), { width: 100, height: 50 });
    cell.addChild(Object.assign(new Label(), { name: "title" }));
    return cell;
  };
  list.renderHandler = (cell: Node2D, index: number) => {
    cell.getChildByName<Label>("title")!.text = list.array[index] as string;
  };
  return stage.addChild(Object.assign(list, values));
}

const titles = (list: List) => list.cells.map((cell) => cell.getChildByName<Label>("title")!.text);
const entries = (count: number) => Array.from({ length: count }, (_, index) => `entry ${index}`);

/**
 * Moves in equal shares with a tick before each move, so the motion has a speed on release. Equal
 * ends with one step make a tap.
 */
async function swipe(from: [number, number], to: [number, number], steps = 4): Promise<void> {
  stage.pointer("down", 1, ...from);
  for (let step = 1; step <= steps; step++) {
    await ticks.step();
    const share = step / steps;
    stage.pointer("move", 1, from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share);
  }
  stage.pointer("up", 1, ...to);
}

beforeEach(() => {
  made = 0;
  stage.resize(1334, 750);
});
afterEach(() => {
  // Copied, because destroying a child removes it from the stage's children.
  for (const child of stage.children.slice()) child.destroy();
});

test("lays out cells in a grid and fills them", () => {
  const list = makeList({ width: 210, height: 110, repeatX: 2, repeatY: 2, spaceX: 10, spaceY: 10 });
  list.array = entries(3);
  expect(titles(list)).toEqual(["entry 0", "entry 1", "entry 2"]);
  // Steps are 100 + 10 across and 50 + 10 down, so the third entry starts the second row at 0, 60.
  expect(list.cells.map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [110, 0],
    [0, 60],
  ]);
  list.array = ["other"];
  expect(titles(list)).toEqual(["other"]);
});

test("a list with 500 entries only creates the visible cells", () => {
  const list = makeList({ width: 100, height: 200, repeatX: 1, repeatY: 4 });
  list.array = entries(500);
  expect(list.maxScrollY).toBe(500 * 50 - 200);
  // 10,025 / 50 is 200.5, so entry 200 is cut by the top edge and still needs a cell, placed at
  // 200 * 50.
  list.scrollY = 10_025;
  expect(titles(list).slice(0, 2)).toEqual(["entry 200", "entry 201"]);
  expect(list.cells[0].y).toBe(10_000);
  list.scrollY = 1e9;
  expect(titles(list).at(-1)).toBe("entry 499");
  // Five lines touch a window of 200 pixels, and jumps reuse their cells. The limit leaves a
  // little room.
  expect(made).toBeLessThan(8);
});

test("a shorter array after a long one is shown from its start", () => {
  const list = makeList({ width: 100, height: 100, repeatX: 1, repeatY: 2 });
  list.array = entries(100);
  // This is 100 * 50 - 100 = 4900, while two entries leave a range of 0. Kept, the old position
  // would show no cell at all.
  list.scrollY = list.maxScrollY;
  list.array = entries(2);
  expect(titles(list)).toEqual(["entry 0", "entry 1"]);
});

test("a panel isn't scrolled beyond the end of shorter contents", async () => {
  const panel = stage.addChild(Object.assign(new Panel(), { width: 100, height: 100 }));
  const fill = (height: number) => {
    panel.removeChildren();
    panel.addChild(Object.assign(new Node2D(), { width: 100, height }));
  };
  fill(500);
  panel.scrollY = 300;
  // The panel is empty for a moment between removing and adding. The position must survive that,
  // as the new contents are just as high.
  fill(500);
  await ticks.step();
  expect(panel.scrollY).toBe(300);
  fill(250);
  await ticks.step();
  // Contents of 250 in a box of 100 leave 150 to scroll.
  expect(panel.scrollY).toBe(150);
});

test("a single row scrolls sideways", () => {
  const list = makeList({ width: 200, height: 50, repeatX: 2, repeatY: 1, spaceX: 20 });
  list.array = entries(5);
  // Five steps of 120 without the last gap make 580, less the 200 that are visible.
  expect([list.maxScrollX, list.maxScrollY]).toEqual([5 * 120 - 20 - 200, 0]);
});

describe("touches", () => {
  test("a tap selects, a swipe scrolls", async () => {
    const list = makeList({ width: 100, height: 100, repeatX: 1, repeatY: 2, selectEnable: true });
    list.array = entries(20);
    const selected: number[] = [];
    list.selectHandler = (index) => selected.push(index);
    // Height 75 lies in the second cell, which covers 50 to 100.
    await swipe([50, 75], [50, 75], 1);
    expect(selected).toEqual([1]);
    await swipe([50, 80], [50, 20]);
    expect(selected).toEqual([1]);
    expect(list.scrollY).toBeGreaterThan(40);
  });

  test("a tap selects at the current scroll position without scrolling", async () => {
    const list = makeList({ width: 100, height: 100, repeatX: 1, repeatY: 2, selectEnable: true });
    list.array = entries(20);
    list.scrollY = 500;
    await swipe([50, 75], [50, 75], 1);
    await ticks.step(30);
    // 500 + 75 is 575, within entry 11 at 550 to 600. The ticks before give any late motion time
    // to show.
    expect([list.selectedIndex, list.scrollY]).toEqual([11, 500]);
  });

  test("a finger that slides to another cell, or a cancelled touch, selects nothing", () => {
    const list = makeList({ width: 100, height: 100, repeatX: 1, repeatY: 2, selectEnable: true });
    list.array = entries(2);
    stage.pointer("down", 1, 50, 25);
    // Ends on the second cell without a move in between. Two entries fill the list exactly, so
    // there is nothing to scroll either.
    stage.pointer("up", 1, 50, 75);
    stage.pointer("down", 1, 50, 25);
    stage.pointer("cancel", 1, 50, 25);
    expect(list.selectedIndex).toBe(-1);
  });

  test("a swipe that starts on a button in a cell scrolls and doesn't click", async () => {
    const list = makeList({ width: 100, height: 100, repeatX: 1, repeatY: 2 });
    list.array = entries(20);
    let clicks = 0;
    for (const cell of list.cells) {
      // Stopping the event in the cell mustn't keep the list from following the finger.
      cell.on("mousedown", cell, (event: { stopPropagation(): void }) => event.stopPropagation());
      cell.on("click", cell, () => clicks++);
    }
    await swipe([50, 80], [50, 55]);
    expect(clicks).toBe(0);
    expect(list.scrollY).toBeGreaterThan(10);
  });

  test.each([true, false])("a list pulled beyond its start returns there (elastic: %s)", async (elasticEnabled) => {
    const list = makeList({ width: 100, height: 100, repeatX: 1, repeatY: 2, elasticEnabled });
    list.array = entries(20);
    stage.pointer("down", 1, 50, 20);
    stage.pointer("move", 1, 50, 40);
    // Pulls the contents down from position 0. Only an elastic list follows to a negative
    // position, and it does so before the next tick.
    stage.pointer("move", 1, 50, 90);
    expect(list.scrollY < 0).toBe(elasticEnabled);
    stage.pointer("up", 1, 50, 90);
    await ticks.step(120);
    expect(list.scrollY).toBe(0);
  });

  test("a flicked list keeps scrolling and stops within its range", async () => {
    const list = makeList({ width: 100, height: 100, repeatX: 1, repeatY: 2 });
    list.array = entries(200);
    await swipe([50, 90], [50, 10]);
    const released = list.scrollY;
    await ticks.step(30);
    expect(list.scrollY).toBeGreaterThan(released + 50);
    await ticks.step(300);
    const rest = list.scrollY;
    // Equal positions ten ticks apart show that the motion has ended.
    await ticks.step(10);
    expect(list.scrollY).toBe(rest);
  });
});
