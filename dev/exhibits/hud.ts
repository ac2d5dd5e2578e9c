/*
 * Opens the real match screen without a match and fills it with invented data, once as a hider
 * sees it and once as a catcher does. `show` prepares tables, scripts and the view, then
 * `showEverything` sets up the common parts before the parts of one side are added. Objects that a
 * match would supply are replaced by small literals holding just a few fields. The manager `hud`
 * is also the caller of the frame loop, by which the cleanup finds it.
 */
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { StageConfig } from "../../src/core/StageConfig.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { Node3D } from "../../src/engine/space/Node3D.ts";
import { timer } from "../../src/engine/time/timer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { GuideCaption } from "../../src/framework/match/GuideCaption.ts";
import type { MachineObject } from "../../src/framework/match/MachineObject.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import type { PropObject } from "../../src/framework/match/PropObject.ts";
import { PlayerBehaviorMsg } from "../../src/framework/records/PlayerBehaviorMsg.ts";
import { TargetSlotState } from "../../src/framework/records/TargetSlotState.ts";
import { type GameViewMgr, createGameViewMgr } from "../../src/script/GameViewMgr.ts";
import { scripts } from "../../src/scripts.ts";
import { openTables } from "../openTables.ts";
import type { Controls, Exhibit } from "./Exhibit.ts";

/**
 * Name and health out of 100. The health also selects the state shown: 0 counts as dead and 20 as
 * fallen, so changing these two numbers changes the states as well.
 */
const HIDERS = [
  ["怪物的宵夜", 100],
  ["咸鱼翻身失败", 60],
  ["墙角种蘑菇", 20],
  ["隔壁老幽灵", 0],
] as const;

/**
 * Built once when the module loads and shared by both exhibits.
 */
const hiders = HIDERS.map(([name, HP], i) => {
  const roleData = { HP, MaxHP: 100, headIconUrl: `headIconiii/r_100${i + 1}.png`, getName: () => name };
  // The cast hides that nearly all of a `GameEntity` is absent; a HUD method that reads another
  // field here gets undefined.
  return { roleData, stateSystem: { isDead: HP === 0, isClear: false, isFall: HP === 20 } } as unknown as GameEntity;
});

/**
 * Fields left out of `message` keep the values that `create` gives them.
 */
function tell(message: Partial<PlayerBehaviorMsg>): void {
  GlobalEvents.instance.event(EventName.UpdatePlayerBehaviorMsg, Object.assign(PlayerBehaviorMsg.create(), message));
}

function showEverything(hud: GameViewMgr): void {
  hud.showRocker(true);
  hud.addRockerControl(() => undefined);
  hud.showBtnBox(true);
  hud.showSkillBtn(true);
  hud.setSkillBtnClick(() => true, 8000);
  hud.setSkillIcon("gameiii/skill_901.png");
  hud.showBuffBox(true);
  // Slots count from 1, the array from 0, hence `i + 1`.
  ["prop_30101", "skill_1005", "prop_30203"].forEach((icon, i) =>
    hud.buffBox.setBuffIcon(i + 1, `gameiii/${icon}.png`),
  );
  hud.buffBox.setBuffIconNum(3);
  // Sweeps the masks of the first two slots from 0 to 1 every 10,000 units of `timer.now`: at
  // 12,500 the share is 0.25. The third icon stays without a sweep.
  timer.frameLoop(1, hud, () => [1, 2].forEach((slot) => hud.buffBox.drawBuffMask(slot, (timer.now / 10_000) % 1)));
  hud.showJewelBox(true);
  hud.setCrystalPro(2500, 500);
  hud.setHeadIcons(hiders);
  hud.showHeadIconsWithAni(true);
  // The icons have been set by now, so each event finds an icon to update.
  for (const hider of hiders) GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
  hud.showBossHeadIcon(true);
  hud.setBossName("关门放队友");
  hud.showHatred(1, 5, 1, 2, 1, 1, 10);
  hud.setAddMonstIcon(300102, 60);
  hud.showMsgBox(true);
  // The messages range from a bare description to one with two names and two descriptions, so that
  // the different line formats can be seen together.
  tell({ type: 1, desc: "水晶已经出现。" });
  tell({ type: 2, desc: "玩家", hasName: true, name1: "罗克", desc1: "变成了木偶" });
  tell({ type: 3, desc: "玩家", hasName: true, name1: "雷戈", desc1: "正在救援", name2: "伊蕾娜", desc2: "2.5/4秒" });
  tell({ type: 2, desc: "已经被击倒", isself: true });
  hud.showRoleIndication(true);
  hud.showRoleIndicationTip(true, true);
  hud.showTip(true, "大门封印解除了,请前往大门！");
  hud.showRedScreenEffect(true);
}

/** Opens the timing game of a crystal machine without a match. */
function openMachine(hud: GameViewMgr): void {
  // Held in a constant so that the callbacks below and the machine share one array. Its only entry
  // belongs to the player, whose `_globalIndex` is 0.
  const perfectTimesArray = [0];
  const machine = {
    waterPro: 300,
    perfectTimesArray,
    wrongTimesarray: [0],
    sp: new Node3D(),
    perfect: () => perfectTimesArray[0]++,
    // A miss sets the count back, so two perfect hits and a miss leave 0, and the next perfect hit
    // makes it 1.
    wrong: () => (perfectTimesArray[0] = 0),
  };
  // The camera doesn't move here; the resolved promise lets code that waits for it go on.
  const cameraScript = { toMarkPos: () => Promise.resolve(), clearFixedAni: () => undefined };
  // The match points back to the real manager, so code that reaches the HUD through the player
  // acts on the screen that is shown.
  const match = { gameViewMgr: hud, mapMgr: { cameraScript, curMap: {} } };
  const player = {
    match,
    _globalIndex: 0,
    roleData: { skinCfg: { id: 100101 } },
    attrSystem: { getAddValue: () => undefined },
  };
  const state = new TargetSlotState(machine as unknown as MachineObject);
  // The finish callback is set before the view opens, and closes it again when the game is over.
  hud.setControlMachineFinish(() => hud.showControlMachineView(false), player as unknown as GameEntity, state);
  hud.showControlMachineView(true);
}

function showHider(hud: GameViewMgr, controls: Controls): void {
  hud.setPropGridNum(3);
  // Two props for three cells, so that an empty cell can be seen too.
  hud.updatePropBox([{ cfg: { id: 101 } }, { cfg: { id: 30102 } }] as PropObject[]);
  hud.showPropBox(true);
  hud.showSneakBtn(true);
  hud.showroleSelfSkillBtn(true);
  hud.setroleSelfSkillBtnClick(() => true, 12_000);
  hud.setroleSelfSkillIcon("gameiii/skill_1003.png");
  hud.showInstallBtn(true);
  // Installing and hiding are shown in turn, not together: the first button has to go before the
  // other appears.
  controls.button("hide", () => {
    hud.showInstallBtn(false);
    hud.showHideBtn(true);
  });
  controls.button("struggle", () => hud.showStrugleView(true));
  controls.button("machine", () => openMachine(hud));
  controls.button("lesson", () => {
    for (const caption of [GuideCaption.walk, GuideCaption.hide]) hud.showGuideTxt(caption, true);
    hud.playGuideAni(1, true);
    hud.playGuideCustomAni(2, true);
  });
  controls.button("fail", () => hud.showGameFailView(true));
}

function showCatcher(hud: GameViewMgr): void {
  hud.showAttkBtn(true);
  hud.setAttkBtnClick(() => true, 2800);
  hud.showCallBtn(true);
  hud.setCallBtnClick(() => true, 20_000);
  hud.showTransferBtn(true);
  hud.showTractionBtn(true);
}

async function show(kind: PatternType, controls: Controls): Promise<() => void> {
  await openTables();
  StageConfig.registerScripts(scripts);
  const view = UIManager.openUI(ScreenTable.GameView)!;
  // The manager gets a mere pattern test and no role entity. The test is true for `kind` alone,
  // which must agree with the `setPattern` call below.
  const hud = createGameViewMgr({ isPattern: (other) => other === kind, roleEntity: undefined }, view);
  hud.init();
  hud.clearView();
  hud.setPattern(kind);
  showEverything(hud);
  if (kind === PatternType.Normal) showHider(hud, controls);
  else showCatcher(hud);
  const { skill_btn, selfSkill_btn, attk_btn, call_btn } = view;
  // Calls the click handlers directly, so all four buttons react at the same moment, whichever
  // side is shown.
  controls.button("cool down", () =>
    [skill_btn, selfSkill_btn, attk_btn, call_btn].forEach((button) => button.onClick()),
  );
  return () => {
    // The frame loop goes first, as it would otherwise keep drawing buff masks on a view that has
    // been closed.
    timer.clearAll(hud);
    hud.clearView();
    UIManager.closeUI(ScreenTable.GameView);
  };
}

/** The match screen with all its parts shown. */
export const huds: Exhibit[] = [
  { name: "match/hider", show: (controls) => show(PatternType.Normal, controls) },
  { name: "match/catcher", show: (controls) => show(PatternType.CatcherIII, controls) },
];
