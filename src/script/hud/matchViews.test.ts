import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { playInNode } from "../../../tests/playInNode.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import { createView } from "../../engine/stage/createView.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import type { View } from "../../engine/stage/View.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { FallBossindicationView } from "../item/FallBossindicationView.ts";
import { IconIndicationView } from "../item/IconIndicationView.ts";
import { indicationView } from "../item/indicationView.ts";
import { GamePuzzleView } from "../component/GamePuzzleView.ts";
import { PerfectZone } from "./machine/PerfectZone.ts";
import { StruggleTapView } from "../component/StruggleTapView.ts";

let shown: Node2D[] = [];
let camera: Camera3D;
let soul: number;
let taps: number;

beforeAll(async () => {
  await playInNode.open();
  await playInNode.loadTables();
});
beforeEach(() => {
  playInNode.newPlayer().isnoviciate = false;
  camera = new Camera3D();
  [soul, taps] = [1, 0];
});
afterEach(() => {
  for (const view of shown) view.destroy();
  shown = [];
  stage.resize(1334, 750);
});

/** Opens a view in a box of the stage's size, as in a match. */
function show<T extends View>(Type: new () => T): T {
  const scale = Math.min(1, stage.width / 1334);
  const box = Object.assign(new Node2D(), {
    width: stage.width / scale,
    height: 750,
    scaleX: scale,
    scaleY: scale,
    centerY: 0,
  });
  shown.push(stage.addChild(box));
  const view = box.addChild(createView(Type));
  view.visible = false;
  return view;
}

function somebody(x: number, y: number, z: number): GameEntity {
  const sp = new Node3D();
  sp.transform.position = new Vector3(x, y, z);
  const entity = new GameEntity(1);
  const cameraScript = {
    moveToFixedPos: vi.fn(),
    isFixedAni: true,
    lookWay: new Vector3(0, 0, -1),
    viewWay: new Vector3(0, 0, -1),
    clearFixedAni: vi.fn(),
  };
  return Object.assign(entity, {
    sp,
    roleData: { headIconUrl: "headIconiii/r_1002.png", skinCfg: { id: 100101 } },
    attrSystem: { getAddValue: () => undefined },
    stateSystem: { isFall: false, getPercentAnti: () => soul, onStruggleTap: () => taps++ },
    match: {
      mapMgr: { camera, cameraScript, curMap: { isEasyMode: false } },
      gameViewMgr: { showRedScreenEffect: vi.fn(), showSkillBtn: vi.fn(), showroleSelfSkillBtn: vi.fn() },
    },
  });
}

test("taps count in each circle, and the picture turns grey meanwhile", async () => {
  const view = show(StruggleTapView);
  const player = somebody(0, 0, 0);
  for (const capture of [1, 2]) {
    soul = 0.95;
    view.setShown(true, player);
    await ticks.step();
    expect(camera.effects).toEqual([]);
    soul = 0.5;
    await ticks.step();
    expect([camera.effects.length, view.proImg.width]).toEqual([1, 272]);
    await playInNode.tap(view.right_btn);
    expect(taps).toBe(capture);
    view.setShown(false);
    expect(camera.effects).toEqual([]);
  }
});

test.each([
  ["dead ahead", [0, -0.7, -10], [667, 375]],
  ["far to the left", [-60, -0.7, -10], [50, 375]],
  ["behind, to the right, above the buttons", [10, 0, 0.001], [1284, 350]],
  ["ahead, where the buttons are: beside them", [5, -4, -10], [1069, 350]],
  ["right behind", [0, 0, 10], [667, 700]],
  ["at the same place", [0, 0, 0], [667, 50]],
])("a mark for a character %s", (_, [x, y, z], place) => {
  const view = show(FallBossindicationView);
  view.updataPos(1, somebody(0, 0, 0), somebody(x, y, z), true);
  const mark = view.indicator2;
  expect([view.visible, mark.visible, Math.round(mark.x), Math.round(mark.y)]).toEqual([true, true, ...place]);
});

test("marks are in the right place on tablets", () => {
  stage.resize(1000, 750);
  const view = show(FallBossindicationView);
  view.updataPos(0, somebody(0, 0, 0), somebody(2, 0.3, -10), true);
  const at = view.localToStage(view.indicator1);
  const seen = camera.project(new Vector3(2, 1, -10), new Vector4());
  expect(at.x).toBeCloseTo(seen.x / stage.clientScaleX);
  expect(at.y).toBeCloseTo(seen.y / stage.clientScaleY);
});

test("an arrow points at a character behind a wall or outside of the picture", () => {
  const view = show(indicationView);
  const arrowTo = (x: number, z: number) => {
    view.updataPos(0, somebody(0, 0, 0), somebody(x, 0, z), true);
    return view.indicator1.visible && Math.round(view.indicator1.getChildAt(0)!.rotation);
  };
  expect([arrowTo(0, -10), arrowTo(0, 10), arrowTo(60, -10)]).toEqual([false, 90, -5]);
});

test("each catcher has a mark while the skill lasts", async () => {
  const view = show(IconIndicationView);
  const [player, ...catchers] = [somebody(0, 0, 0), somebody(-1, 0, -10), somebody(1, 0, -10)];
  for (let i = 0; i < 10; i++) {
    for (const catcher of catchers) view.updataPosInHide(player, catcher, true);
    await ticks.step();
  }
  expect([view.bossindication.visible, view.boss_1.visible, view.boss_2.visible, view.boss_3.visible]).toEqual([
    true,
    true,
    true,
    false,
  ]);
  expect(view.boss_1.x).toBeLessThan(view.boss_2.x);
  await ticks.step(5);
  expect([view.visible, view.boss_1.visible]).toEqual([false, false]);
});

test("a zone may extend over the top of its ring", () => {
  const zone = new PerfectZone(10, 70);
  expect([350, 335, 0, 45, 46, 334, 180].map((angle) => zone.holds(angle))).toEqual([
    true,
    true,
    true,
    true,
    false,
    false,
    false,
  ]);
});

function machine(waterPro: number): TargetSlotState<MachineObject> {
  const object = {
    waterPro,
    state: MachineState.StandBy,
    perfectTimesArray: [0],
    wrongTimesarray: [0],
    sp: new Node3D(),
    perfect: () => (object.waterPro += 500),
    wrong: () => (object.waterPro -= 300),
  };
  return new TargetSlotState(object as unknown as MachineObject);
}

/** Presses as soon as the pointer is inside the bright zone, or outside of it. */
async function press(view: GamePuzzleView, inside: boolean): Promise<void> {
  await playInNode.until(() => view.btn_speed.visible && (view.impact_floor_4.alpha === 1) === inside);
  const { x, y } = view.btn_speed.localToStage({ x: 50, y: 50 });
  stage.pointer("down", 0, x, y);
  stage.pointer("up", 0, x, y);
}

test("the timing game ends once when the machine is full", async () => {
  const view = show(GamePuzzleView);
  const ended = vi.fn(() => view.setShown(false));
  const work = machine(0);
  view.setFinishCallback(ended, somebody(0, 0, 0), work);
  view.setShown(true);
  expect([view.visible, work.entity.state, view.pie_normal.graphics.shapes.length]).toEqual([
    true,
    MachineState.triggering,
    1,
  ]);
  await press(view, false);
  expect(work.entity.waterPro).toBe(-300);
  for (let i = 0; i < 3; i++) await press(view, true);
  await playInNode.until(() => !view.visible);
  expect([work.entity.state, ended.mock.calls]).toEqual([MachineState.triggered, [[work]]]);
});

test("zone, button and text appear together in each round", async () => {
  const view = show(GamePuzzleView);
  view.setFinishCallback(() => {}, somebody(0, 0, 0), machine(0));
  view.setShown(true);
  for (let turns = 0; turns < 3; turns++) {
    const seen = new Set<string>();
    await playInNode.until(() => {
      const parts = [view.impact_floor_4, view.btn_speed, view.pressWords].map(({ visible }) => visible);
      seen.add(String(parts));
      return parts.includes(true);
    });
    expect([...seen]).toEqual(["false,false,false", "true,true,true"]);
    await press(view, false);
    await ticks.stepMs(1100);
  }
});

test("however the timing game closes, the machine is free and the player can walk again", async () => {
  const view = show(GamePuzzleView);
  const [player, other, work] = [somebody(0, 0, 0), somebody(0, 0, 0), machine(0)];
  const ended = vi.fn();
  view.setFinishCallback(ended, player, work);
  view.setShown(true);
  await ticks.stepMs(400);
  view.setShown(false);
  view.setShown(false);
  expect([work.entity.state, work.entity.isControlled, ended.mock.calls.length, view.visible]).toEqual([
    MachineState.StandBy,
    false,
    1,
    false,
  ]);
  await ticks.step(3);
  expect(player.match.mapMgr.cameraScript.clearFixedAni).toHaveBeenCalled();

  work.entity.state = MachineState.triggering;
  view.setFinishCallback(ended, other, work);
  view.setShown(true);
  expect([ended.mock.calls.length, view.visible]).toEqual([2, false]);
});
