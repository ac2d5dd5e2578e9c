import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Duel, type Move } from "../../dev/duels/Duel.ts";
import { fillTheAir } from "../../dev/matches/fillTheAir.ts";
import { countEverything, leftovers } from "../../dev/matches/leftovers.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { CallEntityAction } from "../../src/ai/catcher/CallEntityAction.ts";
import { CanCallEntityCondition } from "../../src/ai/conditions/CanCallEntityCondition.ts";
import { AppConfig } from "../../src/core/AppConfig.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { SoundMgr } from "../../src/core/SoundMgr.ts";
import { tablesOnDisk } from "../../src/core/tables/tablesOnDisk.ts";
import { pool } from "../../src/engine/base/pool.ts";
import { sounds } from "../../src/engine/device/sounds.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { Animator3D } from "../../src/engine/space/Animator3D.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { BuffId } from "../../src/framework/records/BuffId.ts";
import { GeometryUtils } from "../../src/framework/geometry/GeometryUtils.ts";
import { giveBuffs } from "../../src/framework/records/giveBuffs.ts";
import { skillRecords } from "../../src/framework/records/skillRecords.ts";
import { PlayerOrders } from "../../src/modes/play/PlayerOrders.ts";
import { createPuppetEntity } from "../../src/modes/build/createPuppetEntity.ts";
import { firstOf } from "../../src/modes/trees/firstOf.ts";
import { createRoleBySkinId } from "../../src/script/models/createRoleBySkinId.ts";

/** Ids of all skins in matches. The first hider also tries the props and the skills that all hiders share. */
const { skinRoleID: HIDERS, skinBossID: CATCHERS } = tablesOnDisk.aiManagement[1];
const DETECTIVE = 100_502;
const VORTEX_CALLER = 101_502;
const STICK_THROWER = 200_302;
const PUPPETEER = 200_502;
const THUNDER_CHAIN = 30_304;
const STRINGS = 205;
/** Ticks of the longest skill, and of a creature's way to its catcher. */
const LONGEST_SKILL = 360;
/** Distance in metres from which a movement counts as a skill's effect. */
const LEAP_DISTANCE = 5;

let before: Record<string, number>;
let duel: Duel;

beforeAll(async () => {
  readFilesFromDisk();
  (await startMatch()).end();
});
beforeEach(() => void (before = countEverything()));
afterEach(() => {
  duel.started.end();
  expect(leftovers(before, countEverything())).toEqual([]);
});

const speeds = (entities: readonly GameEntity[]) => entities.map(({ attrSystem }) => attrSystem.speedPer.toFixed(3));

/** State that skills change, as text. */
function effects(): string {
  const {
    user,
    foe,
    started: { match },
  } = duel;
  const { database } = foe.mind;
  const states = [user, foe].map(({ attrSystem, stateSystem }) => [
    attrSystem.healthPoint,
    attrSystem.buffs.map(({ cfg }) => cfg.id),
    stateSystem.is30104,
  ]);
  return JSON.stringify([
    states,
    match.absorb.getTransPos(),
    match.monsterEntities[0].inScene,
    database.getDataByName("BeControlByTarget") != null,
  ]);
}

/** Makes a move, and describes its faults. */
async function tryOut(move: Move): Promise<string[]> {
  await duel.setUp(move);
  const start = effects();
  const { transform } = duel.user;
  const { position } = transform;
  let works = false;
  move.use();
  for (let tick = 0; tick < LONGEST_SKILL && (tick < 5 || !works || duel.isBusy); tick++) {
    await ticks.step();
    works ||= effects() !== start || transform.position.distanceTo(position) > LEAP_DISTANCE;
  }
  return [...(works ? [] : [`${move.name} does nothing`]), ...(duel.isBusy ? [`${move.name} never ends`] : [])];
}

test.each([...HIDERS, ...CATCHERS])(
  "every skill of skin %i works, ends, and leaves no change of speed",
  async (skin) => {
    duel = await Duel.start(skin);
    const isOneOfMany = skin > HIDERS[0] && skin < CATCHERS[0];
    const faults: string[] = [];
    for (const move of isOneOfMany ? duel.moves.slice(0, 1) : duel.moves) faults.push(...(await tryOut(move)));
    expect(faults).toEqual([]);
    const { allEntities } = duel.started.match;
    for (const { attrSystem } of allEntities) attrSystem.removeAllBuff();
    expect(new Set(speeds(allEntities))).toEqual(new Set(["1.000"]));
    // The match ends while this move is in progress.
    duel.prepare();
    duel.moves[0].use();
    await ticks.step(45);
  },
);

test("a hider under the puppeteer's control has visible strings", async () => {
  duel = await Duel.start(PUPPETEER);
  const { foe } = duel;
  const strings = () => foe.sp!.children.some(({ name, active }) => active && name === "r_2005_skill_buff");
  duel.moves[0].use();
  await ticks.stepMs(4000);
  expect([foe.attrSystem.hasBuff(BuffId.Controlled), strings()]).toEqual([true, true]);
  foe.attrSystem.removeAllBuff();
  await ticks.stepMs(3000);
  expect(strings()).toBe(false);
});

test("a puppet starts lying on the floor, also with a pooled model that was standing", async () => {
  duel = await Duel.start(PUPPETEER);
  const { match } = duel.started;
  const hider = match.hiderEntities.at(-1)!;
  const model = createRoleBySkinId(hider.roleData.skinCfg.id)!;
  match.mapMgr.scene3d.addChild(model);
  GeometryUtils.getComponet(model, Animator3D)!.play("stand");
  await ticks.step();
  model.removeSelf();
  pool.give(model.name, model);
  void createPuppetEntity(match, hider);
  const puppet = match.monsterEntities.at(-1)!;
  const heights: number[] = [];
  for (let tick = 0; tick < 60; tick++) {
    await ticks.step();
    heights.push(puppet.headNode!.transform.position.y - puppet.transform.position.y);
  }
  expect(Math.max(...heights)).toBeLessThan(0.6);
});

test.each([
  ["then falls", false],
  ["has fallen before", true],
])("a controlled hider that %s can crawl, and has no skill buttons afterwards", async (_, liesFirst) => {
  duel = await Duel.start(DETECTIVE);
  const {
    user,
    started: { hud },
  } = duel;
  const buttons = () => [hud.isShown("showRocker"), hud.isShown("showSkillBtn")];
  user.skillSystem.beAttack(skillRecords.ofSkill(STRINGS, duel.foe)!);
  await ticks.stepMs(1000);
  if (liesFirst) user.attrSystem.setHp(0);
  await ticks.stepMs(500);
  GlobalEvents.instance.event(EventName.BossControl);
  await ticks.stepMs(500);
  expect(user.stateSystem.isBeControl).toBe(true);
  user.attrSystem.setHp(0);
  await ticks.stepMs(500);
  expect(buttons()).toEqual([true, false]);
  user.attrSystem.removeBuffById(BuffId.Controlled);
  await ticks.stepMs(1000);
  expect([user.stateSystem.isFall, ...buttons()]).toEqual([true, true, false]);
});

test.each([
  [
    "is controlled",
    (user: GameEntity) => {
      user.skillSystem.beAttack(skillRecords.ofSkill(STRINGS, duel.foe)!);
      matchTimer.once(500, user, () => GlobalEvents.instance.event(EventName.BossControl));
    },
  ],
  [
    "falls",
    (user: GameEntity) => {
      user.attrSystem.setHp(0);
      matchTimer.once(3000, user, () => user.attrSystem.setHp(500));
    },
  ],
])("a sneaking hider that %s walks upright afterwards, with all its buttons", async (_, strike) => {
  duel = await Duel.start(DETECTIVE);
  const {
    user,
    started: { match, hud },
  } = duel;
  hud.press("setSneakBtnClick");
  await ticks.step(5);
  expect(hud.isShown("showPropBox")).toBe(false);
  strike(user);
  await ticks.stepMs(9000);
  const buttons = ["showSneakBtn", "showSkillBtn", "showroleSelfSkillBtn", "showPropBox"] as const;
  expect([match.keyBoardInput.click_SneakBtn, ...buttons.map((name) => hud.isShown(name))]).toEqual([
    false,
    true,
    true,
    true,
    true,
  ]);
});

test("a blow drives the player out of a hide point, and returns the stick", async () => {
  duel = await Duel.start(DETECTIVE);
  const {
    user,
    foe,
    started: { match },
  } = duel;
  const [hidePoint] = match.hidePoints;
  user.transform.position = hidePoint.checkPos;
  new PlayerOrders(user).give("TargetHidePoint", hidePoint);
  await ticks.stepMs(4000);
  expect([user.stateSystem.isHide, sounds.isBehindDoor]).toEqual([true, true]);
  const giveStick = vi.spyOn(match.gameViewMgr, "addRockerControl");
  user.skillSystem.beAttack(skillRecords.ofSkill(200_101, foe)!);
  await ticks.stepMs(3000);
  expect([user.stateSystem.isHide, sounds.isBehindDoor]).toEqual([false, false]);
  expect(giveStick).toHaveBeenCalled();
});

test("a blow that an amulet blocks doesn't stop a hider from leaving its hide point", async () => {
  duel = await Duel.start(DETECTIVE);
  const {
    user,
    foe,
    started: { match, hud },
  } = duel;
  const [hidePoint] = match.hidePoints;
  user.transform.position = hidePoint.checkPos;
  new PlayerOrders(user).give("TargetHidePoint", hidePoint);
  await ticks.stepMs(4000);
  hud.press("setExHideBtnClick");
  await ticks.stepMs(400);
  const { buffs, selfBuffCfgs } = skillRecords.ofSkill(BuffId.Amulet, user)!;
  giveBuffs([...buffs, ...selfBuffCfgs], user);
  expect(user.attrSystem.hasBuff(BuffId.Amulet)).toBe(true);
  user.skillSystem.beAttack(skillRecords.ofSkill(200_101, foe)!);
  await ticks.stepMs(2000);
  expect([user.attrSystem.hasBuff(BuffId.Amulet), user.curAniName, hud.isShown("showRocker")]).toEqual([
    false,
    "stand",
    true,
  ]);
});

test("a hider can't enter a hide point while a vortex is about to move it", async () => {
  duel = await Duel.start(VORTEX_CALLER);
  const {
    user,
    started: { match, hud },
  } = duel;
  user.transform.position = match.hidePoints[0].checkPos;
  const hides = () => new PlayerOrders(user).hides;
  duel.moves[0].use();
  await ticks.stepMs(300);
  hud.press("setHideBtnClick");
  expect([hud.isShown("showHideBtn"), hides()]).toEqual([true, false]);
  await ticks.stepMs(3000);
  user.transform.position = match.hidePoints[0].checkPos;
  await ticks.step();
  hud.press("setHideBtnClick");
  expect(hides()).toBe(true);
});

test("a chained catcher can't use its skill, and the button shows it", async () => {
  duel = await Duel.start(STICK_THROWER);
  const {
    user,
    foe,
    started: { hud },
  } = duel;
  user.skillSystem.beAttack(skillRecords.ofSkill(THUNDER_CHAIN, foe)!);
  await ticks.stepMs(2000);
  expect([hud.told.get("SetStopSkill"), hud.press("setAttkBtnClick")]).toEqual([[true], false]);
  user.attrSystem.removeAllBuff();
  await ticks.stepMs(3000);
  expect([hud.told.get("SetStopSkill"), hud.press("setAttkBtnClick")]).toEqual([[false], true]);
});

test("a catcher that is interrupted while it calls its creature doesn't call twice", async () => {
  duel = await Duel.start(DETECTIVE);
  const { foe } = duel;
  foe.mind._root = firstOf(null, [new CallEntityAction(new CanCallEntityCondition())]);
  foe.mind.activate();
  const calls = vi.spyOn(SoundMgr.instance, "playSoundByName");
  await ticks.stepMs(500);
  foe.mind.reset();
  await ticks.stepMs(3000);
  expect(calls.mock.calls.filter(([name]) => name === "callCreature")).toHaveLength(1);
  calls.mockRestore();
});

test("projectiles, traps and effects end with their match", async () => {
  Object.assign(AppConfig, { SelectBoss: true, SelectBossId: STICK_THROWER });
  for (let round = 0; round < 10; round++) {
    duel = await Duel.start(DETECTIVE);
    const {
      user,
      foe,
      started: { match },
    } = duel;
    const use = async (name: string, ms: number) => {
      duel.moves.find((move) => move.name === name)!.use();
      await ticks.stepMs(ms);
    };
    const [, fallen] = match.hiderEntities;
    fallen.attrSystem.setHp(0);
    fallen.transform.position = foe.transform.position;
    await use("替身玩偶", 2600);
    foe.mind.database.setData("SelSkill", foe.skillSystem.getTransSkill()!);
    await use("隐匿面罩", 4200);
    await use("炼金药剂", 1700);
    await use(duel.moves[0].name, 1700);
    await use("dash", 100);
    foe.mind.database.setData("SelSkill", foe.skillSystem.getGiftSkill()!);
    await ticks.stepMs(800);
    expect(speeds([user, fallen])).toEqual(["1.500", "0.800"]);
    fillTheAir(match);
    await ticks.step(5);
    if (round % 2) {
      GlobalEvents.instance.event(EventName.GAME_END, false);
      expect(speeds([user, fallen])).toEqual(["1.000", "1.000"]);
      await ticks.stepMs(500);
    }
    duel.started.end();
    expect(leftovers(before, countEverything())).toEqual([]);
  }
});
