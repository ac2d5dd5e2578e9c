import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { device } from "../engine/device/device.ts";
import { sounds } from "../engine/device/sounds.ts";
import { Scene3D } from "../engine/space/Scene3D.ts";
import { keyboard } from "../engine/device/keyboard.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { Picture } from "../engine/stage/Picture.ts";
import type { PointerEvent2D } from "../engine/stage/PointerEvent2D.ts";
import { stage } from "../engine/stage/stage.ts";
import { ticks } from "../engine/time/ticks.ts";
import { GameEntity } from "../framework/entity/GameEntity.ts";
import { GuideCaption } from "../framework/match/GuideCaption.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { BehaviourTree } from "../framework/tree/BehaviourTree.ts";
import { UserData } from "../account/UserData.ts";
import type { GameView } from "./GameView.ts";
import { type GameViewMgr, createGameViewMgr } from "./GameViewMgr.ts";

const CORNER_OVERLAP = 10; // pixels

let pattern: PatternType;
let player: GameEntity;
let hud: GameViewMgr;
let view: GameView;

beforeAll(async () => {
  await playInNode.open();
  await playInNode.loadTables();
});
beforeEach(() => {
  playInNode.newPlayer();
  player = Object.assign(new GameEntity(1), { bttree: new BehaviourTree() });
});
afterEach(async () => {
  hud.clearView();
  UIManager.closeUI(ScreenTable.GameView);
  await ticks.step(3);
  stage.resize(1334, 750);
});

async function start(kind: PatternType, width = 1334): Promise<void> {
  stage.resize(width, 750);
  pattern = kind;
  view = UIManager.openUI<GameView>(ScreenTable.GameView)!;
  hud = createGameViewMgr({ isPattern: (other) => other === pattern, roleEntity: player }, view);
  hud.init();
  // The previous match was played on the other side.
  for (const side of [kind === PatternType.Normal ? PatternType.CatcherIII : PatternType.Normal, kind]) {
    hud.clearView();
    hud.setPattern(side);
  }
  await ticks.step(2);
}

/** Bounding box of a node on the stage. */
function boxOf(node: Node2D) {
  const [from, to] = [node.localToStage({ x: 0, y: 0 }), node.localToStage({ x: node.width, y: node.height })];
  return {
    left: Math.min(from.x, to.x),
    right: Math.max(from.x, to.x),
    top: Math.min(from.y, to.y),
    bottom: Math.max(from.y, to.y),
  };
}

type Box = ReturnType<typeof boxOf>;

/** Whether two buttons overlap. They are round, so the corners of their boxes may. */
const radiusOf = ({ left, right, top, bottom }: Box) =>
  Math.abs(right - left - bottom + top) > CORNER_OVERLAP ? Infinity : (right - left) / 2;

function overlap(a: Node2D, b: Node2D): boolean {
  const [one, other] = [boxOf(a), boxOf(b)];
  const wide = Math.min(one.right, other.right) - Math.max(one.left, other.left);
  const high = Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top);
  const apart =
    Math.hypot(one.left + one.right - other.left - other.right, one.top + one.bottom - other.top - other.bottom) / 2;
  return Math.min(wide, high) > CORNER_OVERLAP && apart < radiusOf(one) + radiusOf(other) - CORNER_OVERLAP;
}

/** Visible part of a node. */
function picturesOf(node: Node2D): string[] {
  if (!node.visible) return [];
  return [...(node instanceof Picture && node.skin ? [node.skin] : []), ...node.children.flatMap(picturesOf)];
}

function showHider(): void {
  hud.showRocker(true);
  hud.showBtnBox(true);
  hud.showSkillBtn(true);
  hud.showroleSelfSkillBtn(true);
  hud.showSneakBtn(true);
  hud.showInstallBtn(true);
  hud.setPropGridNum(3);
  hud.showPropBox(true);
  hud.showJewelBox(true);
  hud.showHeadContainer(true);
  hud.showMsgBox(true);
}

const WIDTHS = [1000, 1334, 1667];

/** Names of overlapping nodes. */
function expectApart(parts: Readonly<Record<string, Node2D>>, width: number): void {
  const names = Object.keys(parts);
  const cut = names.filter((name) => boxOf(parts[name]).left < -1 || boxOf(parts[name]).right > width + 1);
  const pairs = names.flatMap((name, i) => names.slice(i + 1).map((other) => [name, other]));
  expect({ cut, overlapping: pairs.filter(([one, other]) => overlap(parts[one], parts[other])) }).toEqual({
    cut: [],
    overlapping: [],
  });
}

/** Parts for both sides, from top to bottom. */
function commonParts() {
  const { rocker, skill_btn, jewelBox, bossIcon, msgBox, imgTips, buffBox, RoleindicationView: notice } = view;
  return {
    rocker,
    skill_btn,
    crystals: jewelBox.getChildAt(0)!,
    bossIcon,
    msgBox,
    imgTips,
    buff: buffBox.buffIcon1,
    seen: notice.box_look.getChildAt(0)!,
  };
}

test.each(["phone", "PC"])("on a %s the tutorial's fingers point at the right buttons", async (brand) => {
  const { info } = device;
  vi.spyOn(device, "info", "get").mockReturnValue({ ...info, brand });
  for (const width of WIDTHS) {
    await start(PatternType.Guide, width);
    showHider();
    const {
      guideView: { cAni4, cAni17, cAni18 },
      install_btn,
      skill_btn,
      propBox,
    } = view;
    const { work, prop, skill } = GuideCaption;
    for (const [caption, finger, button] of [
      [work, cAni4, install_btn],
      [prop, cAni17, propBox.propBtn1],
      [skill, cAni18, skill_btn.btn],
    ] as const) {
      hud.showGuideTxt(caption, true);
      await ticks.step();
      const { x, y } = finger.localToStage({ x: 0, y: 0 });
      const { left, right, top, bottom } = boxOf(button);
      expect(Math.hypot(x - (left + right) / 2, y - (top + bottom) / 2)).toBeLessThan(CORNER_OVERLAP);
    }
    UIManager.closeUI(ScreenTable.GameView);
  }
  vi.restoreAllMocks();
});

test.each(WIDTHS)("a hider's controls neither overlap nor leave a stage of width %i", async (width) => {
  await start(PatternType.Normal, width);
  showHider();
  const { selfSkill_btn, sneak_btn, install_btn, headIconContainer, propBox } = view;
  const { propBtn1, propBtn2, propBtn3 } = propBox;
  expectApart(
    { ...commonParts(), selfSkill_btn, sneak_btn, install_btn, headIconContainer, propBtn1, propBtn2, propBtn3 },
    width,
  );
});

test.each(WIDTHS)("a catcher's controls neither overlap nor leave a stage of width %i", async (width) => {
  await start(PatternType.CatcherIII, width);
  const { attk_btn, call_btn, transfer_btn, traction_btn, headIconContainerCatcher } = view;
  expectApart({ ...commonParts(), attk_btn, call_btn, transfer_btn, traction_btn, headIconContainerCatcher }, width);
});

test("the match screen is empty after a match", async () => {
  await start(PatternType.Normal);
  showHider();
  hud.setTipsLimitTime(true, "圣杯已经满了", 5000);
  hud.showGuideTxt(2, true);
  hud.setExitBtnStrongEffect(true);
  hud.showRedScreenEffect(true);
  hud.showPropBoxWithAni(false);
  const presses: number[] = [];
  hud.onceRockerDown((area) => presses.push(area));
  hud.onceCameraAreaDown((area) => presses.push(area));
  hud.clearView();
  for (const area of [view.rocker, view.touchArea]) area.event("mousedown");
  await ticks.stepMs(2500);
  expect([picturesOf(view), presses]).toEqual([[], []]);
  expect(sounds.playing).toEqual([]);
});

test.each([1000, 1667])("the tutorial's line ends at its goal on a stage of width %i", (width) => {
  stage.resize(width, 750);
  const endOf = (x: number, y: number) => {
    hud.drawLine2(width / 2, 400, x, y, "#ffffff", 2, 1);
    const { x: left, y: top } = view.guideLine1.localToStage(view.guide_p1);
    return [Math.round(left), Math.round(top)];
  };
  expect(endOf(600, 200)).toEqual([600, 200]);
  expect(endOf(width + 9000, 400)).toEqual([width - 30, 400]);
  expect(endOf(width / 2, 5000)).toEqual([width / 2, 720].map(Math.round));
  stage.resize(1334, 750);
});

test("a part that is shown again during its fade-out stays", async () => {
  await start(PatternType.Normal);
  hud.showBuffBox(true);
  hud.showBuffBoxWithAni(false);
  await ticks.stepMs(500);
  hud.showBuffBox(true);
  await ticks.stepMs(1500);
  expect([view.buffBox.visible, view.buffBox.alpha]).toEqual([true, 1]);
});

test("heartbeat and chase music play once in each match until its end", async () => {
  await start(PatternType.Normal);
  const hear = (heart: number, music: number) => {
    hud.hearDread(heart, music > 0, music);
    return sounds.playing.map((url) => /heart[A-Za-z]+|musicChase/.exec(url)?.[0]);
  };
  for (let match = 0; match < 2; match++) {
    hud.setPattern(PatternType.Normal);
    expect([hear(0.2, 0), hear(0.7, 1), hear(0.8, 1)]).toEqual([
      ["heartbeat"],
      ["musicChase", "heartRaces"],
      ["musicChase", "heartRaces"],
    ]);
    expect([hear(1, 0), hear(0, 0)]).toEqual([["heartbeat"], []]);
    hear(0.7, 1);
    GlobalEvents.instance.event(EventName.MOVESOUND_END);
    expect(hear(0.7, 1)).toEqual([]);
  }
});

test("the heartbeat returns after sounds were switched off and on", async () => {
  await start(PatternType.Normal);
  const hear = () => {
    hud.hearDread(0.5, false, 0);
    return sounds.playing.length;
  };
  const heard = [hear()];
  for (const isOpen of [false, true]) {
    SoundMgr.instance.isOpenVoice = isOpen;
    heard.push(hear());
  }
  expect(heard).toEqual([1, 0, 1]);
});

test("a punishment overrides the other warnings", async () => {
  await start(PatternType.Normal);
  player.mind.database.setData("DangerousStateVisible", true);
  hud.isHidePunish = true;
  hud.showRedScreenEffect(false);
  expect(view.bloodView.visible).toBe(true);
});

test("the progress of the crystals changes only within the machines' limits", async () => {
  await start(PatternType.Normal);
  const steps = [
    [300, 1100],
    [-100, -40],
    [0, 0],
    [9000, 500],
    [-9999, 0],
  ].map(([amount, fill]) => {
    hud.setCrystalPro(amount, fill);
    return UserData.instance.CrystalNum;
  });
  expect(steps).toEqual([200, 140, 140, 4000, 0]);
});

test("the hatred bar has five steps", async () => {
  await start(PatternType.Normal);
  const lit = (total: number) => {
    hud.showHatred(1, total, 0, 0, 0, 0, 10);
    return view.hatredBar.children.filter(
      (segment) => segment instanceof Picture && segment.skin.endsWith("floor_5.png"),
    ).length;
  };
  expect([0, 1, 2, 6, 8, 10].map(lit)).toEqual([0, 1, 2, 4, 5, 5]);
});

test("a second tip is shown for its full time", async () => {
  await start(PatternType.Normal);
  hud.setTipsLimitTime(true, "一");
  await ticks.stepMs(800);
  hud.setTipsLimitTime(true, "二");
  await ticks.stepMs(800);
  expect([view.imgTips.visible, view.tipsLabel.text]).toEqual([true, "二"]);
  await ticks.stepMs(300);
  expect(view.imgTips.visible).toBe(false);
});

test("empty prop slots appear only after a change of the props", async () => {
  await start(PatternType.Normal);
  hud.setPropGridNum(3);
  hud.updatePropBox([]);
  hud.showPropBox(true);
  expect(view.propBox.propBtn2.alpha).toBe(1);
  await ticks.stepMs(3600);
  hud.showPropBox(false);
  hud.showPropBox(true);
  await ticks.step();
  expect(view.propBox.propBtn2.alpha).toBe(0);
});

test("a match accepts two thumbs, and the lobby only the latest finger", async () => {
  await start(PatternType.Normal);
  const clicks: number[] = [];
  view.touchArea.on("click", view, ({ touchId }: PointerEvent2D) => clicks.push(touchId));
  const press = () => [1, 2].forEach((id) => stage.pointer("down", id, 700 + id, 200));
  const lift = () => [1, 2].forEach((id) => stage.pointer("up", id, 700 + id, 200));
  hud.showWorld(new Scene3D());
  press();
  lift();
  hud.showWorld(undefined);
  press();
  lift();
  expect(clicks).toEqual([1, 2, 2]);
});

test("a key taps its button if it is visible", async () => {
  await start(PatternType.Normal);
  showHider();
  await ticks.stepMs(2000);
  let presses = 0;
  hud.setSneakBtnClick(() => presses++);
  const press = async () => {
    keyboard.press("C".charCodeAt(0));
    await ticks.step(5);
    keyboard.release("C".charCodeAt(0));
    await ticks.stepMs(1000);
  };
  await press();
  hud.showSneakBtn(false);
  await press();
  expect(presses).toBe(1);
});
