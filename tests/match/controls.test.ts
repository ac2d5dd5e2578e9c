import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { openHud } from "../../dev/openHud.ts";
import { type StartedMatch, startMatch } from "../../dev/startMatch.ts";
import { isSeen } from "../../dev/touch/isSeen.ts";
import { TouchPlayer } from "../../dev/touch/TouchPlayer.ts";
import { platform } from "../../src/account/platform.ts";
import { AppConfig } from "../../src/core/AppConfig.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { runningClock } from "../../src/engine/time/runningClock.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { BuffId } from "../../src/framework/records/BuffId.ts";
import { giveBuffs } from "../../src/framework/records/giveBuffs.ts";
import { skillRecords } from "../../src/framework/records/skillRecords.ts";
import type { CastlePattern } from "../../src/modes/CastlePattern.ts";
import { PlayerOrders } from "../../src/modes/play/PlayerOrders.ts";
import type { GameViewMgr } from "../../src/script/GameViewMgr.ts";
import { playInNode } from "../playInNode.ts";
import { beginAlone } from "./beginAlone.ts";
import { handsOnStage } from "./handsOnStage.ts";
import { throwStick } from "./throwStick.ts";

let hud: GameViewMgr;
let started: StartedMatch;

beforeAll(async () => {
  await playInNode.open();
  hud = await openHud();
});
afterEach(async () => {
  await ticks.step(300);
  started.end();
  UIManager.closeUIWithoutAny(ScreenTable.GameView);
});

/** Skill id of the puppeteer's strings. */
const STRINGS = 205;
/** Ticks in which parts of the match screen fade in or out. */
const FADE_TIME = 60;
const STATUS = ["headIconContainer", "bossHeadIcon", "jewelBox", "msgBox", "RoleindicationView", "btnBox"] as const;
const STANDING = ["buffBox", "rocker", "sneak_box", "skill_btn", "selfSkill_btn", "propBox"] as const;

/** Visible parts of the match screen. */
const seen = () => [...STATUS, ...STANDING, "exhide_btn" as const].filter((name) => isSeen(hud.view[name]));

/** Expected parts besides the status; undefined while the player climbs, works at a machine, or is held. */
function usable({ stateSystem, mind }: GameEntity): readonly string[] | undefined {
  const { isHide, isFall, isAbsorb, isControlMachine, isBeControl } = stateSystem;
  if (isHide) return ["buffBox", "exhide_btn"];
  if (isFall) return isAbsorb ? undefined : ["rocker"];
  const { database } = mind;
  const isClimbing = database.getDataByName("TargetHidePoint") ?? database.getDataByName("ExTargetHidePoint");
  return isClimbing || isControlMachine || isBeControl || isSeen(hud.view.gamePuzzleView) ? undefined : STANDING;
}

async function climbIn(): Promise<void> {
  const { roleEntity, hidePoints } = started.match;
  roleEntity.transform.position = hidePoints[0].checkPos;
  await ticks.step(30);
  await playInNode.tap(hud.view.hide_btn);
}

test.each([
  ["hides", climbIn],
  ["sneaks", () => playInNode.tap(hud.view.sneak_box)],
])("a hider that falls while it %s can use everything after it has been rescued", async (_, enter) => {
  hud.showView(true);
  started = await startMatch({ hud, screens: UIManager });
  const { match } = started;
  const player = match.roleEntity;
  await beginAlone(started);
  await enter();
  await ticks.stepMs(3000);
  player.attrSystem.setHp(0);
  await ticks.stepMs(3000);
  expect([player.stateSystem.isHide, player.sp!.active, ...seen()]).toEqual([false, true, ...STATUS, "rocker"]);
  player.attrSystem.setHp(player.roleData.MaxHP);
  GlobalEvents.instance.event(EventName.RoleTreatSuc, player);
  await ticks.stepMs(3000);
  expect(seen()).toEqual([...STATUS, ...STANDING]);
  expect(match.keyBoardInput.click_SneakBtn).toBe(false);
  expect(match.hidePointMStates.filter((state) => state.isUsed())).toEqual([]);
});

test("a fall cancels the order to rescue a friend", async () => {
  hud.showView(true);
  started = await startMatch({ hud, screens: UIManager });
  const { match } = started;
  const [player, friend] = match.hiderEntities;
  await beginAlone(started);
  friend.attrSystem.setHp(0);
  friend.stateSystem.isFall = true;
  match.roleMStates[1].addUsedBy(0);
  new PlayerOrders(player).give("TreatTarget", friend);
  player.attrSystem.setHp(0);
  await ticks.stepMs(1000);
  player.transform.position = match.machines[0].checkPos;
  player.attrSystem.setHp(player.roleData.MaxHP);
  GlobalEvents.instance.event(EventName.RoleTreatSuc, player);
  await ticks.stepMs(1000);
  expect([friend.stateSystem.isBeTreat, match.roleMStates[1].isUsed()]).toEqual([false, false]);
});

test.each([
  ["stands", () => {}, STANDING, STANDING],
  // The opening gate ends hiding.
  ["hides", climbIn, ["buffBox", "exhide_btn"], STANDING],
  ["has fallen", () => started.match.roleEntity.attrSystem.setHp(0), ["rocker"], ["rocker"]],
] as const)(
  "after the scenes of grail and gate a hider that %s has exactly the buttons that it can use",
  async (_, enter, atGrail, atGate) => {
    hud.showView(true);
    started = await startMatch({ hud, screens: UIManager });
    const { match } = started;
    const mode = await beginAlone(started);
    await enter();
    await ticks.stepMs(4000);
    expect(seen()).toEqual([...STATUS, ...atGrail]);

    for (const machine of match.machines) machine.state = MachineState.triggered;
    await playInNode.until(() => mode.grailScene.lockOfSceneOfDoorEffect);
    expect(seen()).toEqual([]);
    await playInNode.until(() => !mode.grailScene.lockOfSceneOfDoorEffect);
    await ticks.step();
    expect(seen()).toEqual([...STATUS, ...atGrail]);
    expect(match.mapMgr.cameraScript.isLookAround).toBe(match.roleEntity.stateSystem.isHide);

    void match.mapMgr.curMap.openDoor();
    await ticks.stepMs(2500);
    expect(seen()).toEqual([...STATUS, ...atGate]);
  },
);

test("a stunned hider has no buttons", async () => {
  hud.showView(true);
  started = await startMatch({ hud, screens: UIManager });
  const { attrSystem } = started.match.roleEntity;
  await beginAlone(started);
  throwStick(started.match);
  await ticks.stepMs(3000);
  expect([attrSystem.hasBuff(BuffId.Stunned), ...seen()]).toEqual([
    true,
    ...STATUS.filter((name) => name !== "btnBox"),
    "buffBox",
  ]);
  await ticks.stepMs(4000);
  expect([attrSystem.hasBuff(BuffId.Stunned), ...seen()]).toEqual([false, ...STATUS, ...STANDING]);
});

test("a hider that the puppeteer calls out of its hide point gets stick and buttons back afterwards", async () => {
  hud.showView(true);
  started = await startMatch({ hud, screens: UIManager });
  const { roleEntity, bossMonsterEntities } = started.match;
  await beginAlone(started);
  await climbIn();
  await ticks.stepMs(3000);
  const [mark] = skillRecords.ofSkill(STRINGS, bossMonsterEntities[0])!.buffs;
  giveBuffs([mark], roleEntity);
  GlobalEvents.instance.event(EventName.BossControl);
  await ticks.stepMs(500);
  while (roleEntity.stateSystem.isBeControl) {
    expect(seen().slice(STATUS.length)).toEqual(["buffBox"]);
    await ticks.stepMs(100);
  }
  await ticks.step();
  expect(seen()).toEqual([...STATUS, ...STANDING]);
});

test("the button of an occupied machine is grey, and shines when the machine is free again", async () => {
  hud.showView(true);
  started = await startMatch({ hud, screens: UIManager });
  const { roleEntity, machineMStates, mapMgr } = started.match;
  await beginAlone(started);
  mapMgr.curMap.bossIsShow = true;
  const machine = machineMStates.find(({ entity }) => entity.ismachine)!;
  machine.addUsedBy(1);
  roleEntity.transform.position = machine.entity.checkPos;
  await ticks.step(30);
  const { install_btn: button } = hud.view;
  expect([isSeen(button.btn), button.btn.gray, button.shine_ani.visible]).toEqual([true, true, false]);
  machine.release(1);
  await ticks.step(10);
  expect([isSeen(button.btn), button.btn.gray, button.shine_ani.visible]).toEqual([true, false, true]);
});

test("a hider in a circle can still crawl after a scene", async () => {
  hud.showView(true);
  started = await startMatch({ hud, screens: UIManager });
  const { match } = started;
  const { attrSystem, stateSystem } = match.roleEntity;
  const mode = await beginAlone(started);
  attrSystem.setHp(0);
  stateSystem.isAbsorb = true;
  await ticks.stepMs(1000);
  for (const machine of match.machines) machine.state = MachineState.triggered;
  await playInNode.until(() => mode.grailScene.lockOfSceneOfDoorEffect);
  await playInNode.until(() => !mode.grailScene.lockOfSceneOfDoorEffect);
  await ticks.stepMs(1000);
  expect([stateSystem.isAbsorb, seen(), mode.controls.isRockerControl]).toEqual([true, [...STATUS, "rocker"], true]);
});

test("a hider has exactly the buttons that it can use throughout a match", async () => {
  hud.showView(true);
  started = await startMatch({ hud, screens: UIManager, seed: 10 });
  const { match, game } = started;
  const mode = game.mode as CastlePattern;
  const player = new TouchPlayer(match, hud.view, "hider-beginner");
  const move = handsOnStage();
  const faults = new Set<string>();
  let [wanted, since] = ["", 0];
  matchTimer.frameLoop(1, faults, () => {
    const { isPause, stateSystem } = match.roleEntity;
    const isFilm = !mode.isGameStarted || mode.grailScene.lockOfSceneOfDoorEffect || isPause || stateSystem.isOut;
    const want = (isFilm ? undefined : usable(match.roleEntity))?.join(" ") ?? "";
    since = want === wanted ? since + 1 : 0;
    wanted = want;
    const has = seen().slice(STATUS.length).join(" ");
    if (want && since > FADE_TIME && has !== want) faults.add(`${has} in place of ${want}`);
  });
  for (let hasEnded = false; !hasEnded;) {
    const turn = await player.play();
    turn.gestures.forEach(move);
    ({ hasEnded } = turn);
  }
  // The match may end while a thumb steers.
  move({ kind: "lift" });
  matchTimer.clearAll(faults);
  expect([...faults]).toEqual([]);
});

test("a new catcher gets one hint for each button, when it is first useful", async () => {
  hud.showView(true);
  started = await startMatch({ pattern: PatternType.CatcherIII, hud, screens: UIManager });
  const { match } = started;
  await beginAlone(started);
  const [prey] = match.hiderEntities;
  const told: string[] = [];
  for (const health of [undefined, 1, 0, 0]) {
    if (health !== undefined) prey.transform.position = match.roleEntity.transform.position.add(new Vector3(1, 0, -1));
    if (health !== undefined) prey.attrSystem.setHp(health);
    for (let i = 0; i < 40; i++) {
      await ticks.stepMs(250);
      const { imgTips, tipsLabel } = hud.view;
      if (imgTips.visible && tipsLabel.text !== told.at(-1)) told.push(tipsLabel.text);
    }
  }
  expect([told.length, new Set(told).size]).toEqual([5, 5]);
});

test.each([
  ["enabled", true, 241_000, 1],
  ["enabled, but one shown recently", true, 230_000, 0],
  ["disabled", false, 241_000, 0],
])("a called creature comes with videos %s", async (_, isOn, since, videos) => {
  hud.showView(true);
  started = await startMatch({ pattern: PatternType.CatcherIII, hud, screens: UIManager });
  const {
    match,
    game: { player },
  } = started;
  await beginAlone(started);
  await ticks.stepMs(2200);
  AppConfig.switchArr = { callVideo: isOn };
  player.lastInterAdTime = runningClock.now() - since;
  const show = vi.spyOn(platform, "createRewardedVideoAd").mockImplementation((done) => {
    matchTimer.once(1000, done, () => done(false));
  });
  await playInNode.tap(hud.view.call_btn);
  await ticks.stepMs(500);
  expect([show.mock.calls.length, player.dailySummon]).toEqual([videos, 1 - videos]);
  await ticks.stepMs(3000);
  expect([player.dailySummon, match.monsterEntities[0].inScene]).toEqual([1, true]);
  expect(runningClock.now() - player.lastInterAdTime < 10_000).toBe(videos === 1);
  AppConfig.switchArr = {};
  show.mockRestore();
});

test("the stick works at once for a thumb that has touched it during the rescue", async () => {
  hud.showView(true);
  started = await startMatch({ hud, screens: UIManager });
  const player = started.match.roleEntity;
  await beginAlone(started);
  player.attrSystem.setHp(0);
  await ticks.stepMs(1000);
  const { rocker } = hud.view;
  const centre = rocker.localToStage({ x: rocker.radius, y: rocker.radius });
  const thumb = handsOnStage();
  thumb({ kind: "push", at: { x: centre.x, y: centre.y - rocker.radius } });
  await ticks.stepMs(500);
  player.attrSystem.setHp(player.roleData.MaxHP);
  GlobalEvents.instance.event(EventName.RoleTreatSuc, player);
  await ticks.stepMs(500);
  const from = player.transform.position;
  await ticks.stepMs(1000);
  thumb({ kind: "lift" });
  expect(player.transform.position.distanceTo(from)).toBeGreaterThan(1);
});

test.each([PatternType.Normal, PatternType.CatcherIII])(
  "a thumb that stays on the stick during a scene steers afterwards, and the knob shows it: %i",
  async (pattern) => {
    hud.showView(true);
    started = await startMatch({ pattern, hud, screens: UIManager });
    const { match } = started;
    await beginAlone(started);
    const { rocker } = hud.view;
    const thumb = handsOnStage();
    const at = rocker.localToStage({ x: rocker.radius, y: 10 });
    thumb({ kind: "push", at });
    await ticks.stepMs(500);
    for (const machine of match.machines) machine.state = MachineState.triggered;
    const seen = new Set<string>();
    for (let ms = 0; ms < 25_000; ms += 250) {
      await ticks.stepMs(250);
      const steers = match.keyBoardInput.rockerPer > 0;
      const isPushed = Math.hypot(rocker.stick.x - rocker.radius, rocker.stick.y - rocker.radius) > 20;
      if (rocker.visible && steers !== isPushed)
        seen.add(`${steers ? "steers" : "stands"} with the knob ${isPushed ? "aside" : "in the middle"} ${ms}`);
    }
    thumb({ kind: "lift" });
    expect([...seen]).toEqual([]);
  },
);
