import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { Node2D } from "./Node2D.ts";
import type { PointerEvent2D } from "./PointerEvent2D.ts";
import { stage } from "./stage.ts";

const EVENTS = ["mousedown", "mouseup", "mousemove", "mouseout", "mouseover", "click"];
let log: string[];

function add(name: string, x: number, y: number, size: number, parent: Node2D = stage): Node2D {
  return parent.addChild(Object.assign(new Node2D(), { name, x, y, width: size, height: size }));
}

/** Logs events of a node. */
function logEvents(node: Node2D, ...events: string[]): Node2D {
  for (const event of events)
    node.on(event, node, (touch: PointerEvent2D) => log.push(`${node.name} ${event} ${touch.touchId}`));
  return node;
}

function tap(x: number, y: number): string[] {
  log = [];
  stage.pointer("down", 1, x, y);
  stage.pointer("up", 1, x, y);
  return log;
}

beforeEach(() => {
  log = [];
  stage.resize(1334, 750);
});
afterEach(() => {
  for (const id of [1, 2]) stage.pointer("cancel", id, 0, 0);
  stage.removeChildren();
  stage.offAll();
  stage.allowInput(stage);
  stage.multiTouch = false;
});

describe("hit test", () => {
  test("the topmost node takes the touch, by order and zOrder", () => {
    const low = logEvents(add("low", 0, 0, 100), "click");
    logEvents(add("high", 50, 50, 100), "click");
    expect(tap(75, 75)).toEqual(["high click 1"]);
    low.zOrder = 1;
    expect(tap(75, 75)).toEqual(["low click 1"]);
  });

  const cases: [string, Partial<Node2D>, string[]][] = [
    ["plain", {}, ["top click 1"]],
    ["hidden", { visible: false }, ["below click 1"]],
    ["disabled", { disabled: true }, ["below click 1"]],
    ["switched off", { mouseEnabled: false }, ["below click 1"]],
    ["letting touches through", { mouseThrough: true }, ["below click 1"]],
    [
      "with a hole there",
      { hitArea: { x: 0, y: 0, width: 100, height: 100, holes: [{ x: 40, y: 40, width: 20, height: 20 }] } },
      ["below click 1"],
    ],
    [
      "with its hole elsewhere",
      { hitArea: { x: 0, y: 0, width: 100, height: 100, holes: [{ x: 0, y: 0, width: 20, height: 20 }] } },
      ["top click 1"],
    ],
    ["scaled away", { scaleX: 0 }, ["below click 1"]],
  ];
  test.each(cases)("%s", (_, values, expected) => {
    logEvents(add("below", 0, 0, 100), "click");
    Object.assign(logEvents(add("top", 0, 0, 100), "click"), values);
    expect(tap(50, 50)).toEqual(expected);
  });

  test("a node without listeners takes no touches, unless mouseEnabled is set", () => {
    logEvents(add("button", 0, 0, 100), "click");
    const picture = add("picture", 0, 0, 100);
    expect(tap(50, 50)).toEqual(["button click 1"]);
    picture.mouseEnabled = true;
    expect(tap(50, 50)).toEqual([]);
  });

  test("finds rotated and scaled children, also outside of their parent", () => {
    const parent = Object.assign(add("parent", 300, 300, 10), { rotation: 90, scaleX: 2, scaleY: 2 });
    logEvents(add("child", 50, 0, 20, parent), "click");
    expect(tap(290, 410)).toEqual(["child click 1"]);
    expect(tap(370, 310)).toEqual([]);
  });
});

test("events bubble to the stage until they are stopped", () => {
  logEvents(stage, "click");
  const parent = logEvents(add("parent", 0, 0, 100), "click");
  const child = logEvents(add("child", 0, 0, 50, parent), "click");
  expect(tap(10, 10)).toEqual(["child click 1", "parent click 1", "stage click 1"]);
  child.on("click", parent, (event: PointerEvent2D) => event.stopPropagation());
  expect(tap(10, 10)).toEqual(["child click 1"]);
});

test("releasing outside of the pressed node isn't a click", () => {
  logEvents(add("button", 0, 0, 100), ...EVENTS);
  stage.pointer("down", 1, 50, 50);
  stage.pointer("move", 1, 150, 50);
  stage.pointer("up", 1, 150, 50);
  expect(log).toEqual(["button mouseover 1", "button mousedown 1", "button mouseout 1"]);
});

test("without multiTouch a new finger replaces the previous one", () => {
  logEvents(add("stick", 0, 0, 100), "mousedown", "mouseup");
  logEvents(add("attack", 200, 0, 100), "mousedown", "mouseup");
  const both = () => {
    log = [];
    stage.pointer("down", 1, 50, 50);
    stage.pointer("down", 2, 250, 50);
    stage.pointer("up", 2, 250, 50);
    stage.pointer("up", 1, 50, 50);
    return log;
  };
  expect(both()).toEqual(["stick mousedown 1", "attack mousedown 2", "attack mouseup 2"]);
  stage.multiTouch = true;
  expect(both()).toEqual(["stick mousedown 1", "attack mousedown 2", "attack mouseup 2", "stick mouseup 1"]);
});

test("blocked input takes no new touches, and ends existing ones without a click", () => {
  const button = logEvents(add("button", 0, 0, 100), "mousedown", "mouseup", "click");
  button.once("mousedown", button, () => stage.blockInput(stage));
  expect(tap(50, 50)).toEqual(["button mousedown 1", "button mouseup 1"]);
  const video = {};
  stage.blockInput(video);
  stage.allowInput(video);
  expect(tap(50, 50)).toEqual([]);
});

test("a touch that begins while input is blocked sends no events, but can be taken over afterwards", () => {
  const button = logEvents(add("button", 0, 0, 100), "mousedown", "mouseup", "click");
  stage.blockInput(button);
  stage.pointer("down", 3, 50, 50);
  stage.pointer("move", 3, 50, 20);
  stage.allowInput(button);
  // The position is up to date.
  expect(stage.touchFrom(button)).toMatchObject({ id: 3, x: 50, y: 20 });
  stage.pointer("up", 3, 50, 20);
  expect([stage.touchFrom(button), log]).toEqual([undefined, []]);
});

test("a removed child doesn't make its parent take touches", () => {
  const parent = add("parent", 0, 0, 100);
  const child = logEvents(add("child", 0, 0, 100, parent), "click");
  parent.removeChild(child);
  expect(parent.takesTouches).toBe(false);
  parent.addChild(child).offAll();
  expect(parent.takesTouches).toBe(false);
});

describe("size", () => {
  test.each([
    [1334, 750, 1334, 1],
    [1600, 900, 1333.333, 1.2],
    [800, 600, 1000, 0.8],
    [390, 844, 1623.077, 0.52],
  ])("a page of %i x %i", (width, height, expected, scale) => {
    stage.resize(width, height);
    expect(stage.width).toBeCloseTo(expected, 2);
    expect([stage.height, stage.clientScaleX]).toEqual([750, scale]);
  });
});

test("reports display cutouts in each orientation", () => {
  const ends = () => [stage.width, stage.cutLeft, stage.cutRight];
  const none = { left: 0, right: 0, top: 0, bottom: 0 };
  let resized = 0;
  stage.on("resize", ends, () => resized++);
  stage.resize(800, 375, { ...none, left: 40 });
  expect(ends()).toEqual([1600, 80, 0]);
  stage.resize(800, 375, { ...none, right: 40 });
  expect(ends()).toEqual([1600, 0, 80]);
  expect(resized).toBe(2);
  stage.resize(375, 800, { ...none, top: 40, bottom: 20 });
  expect(ends()).toEqual([1600, 80, 40]);
  stage.offAllCaller(ends);
});
