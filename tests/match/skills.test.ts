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

/** Skins of all who take part in matches. The first hider tries the props, and what all hiders can do. */
const { skinRoleID: HIDERS, skinBossID: CATCHERS } = tablesOnDisk.aiManagement[1];
const DETECTIVE = 100_502;
const VORTEX_CALLER = 101_502;
const STICK_THROWER = 200_302;
const PUPPETEER = 200_502;
const THUNDER_CHAIN = 30_304;
const STRINGS = 205;
/** Ticks in which a skill is over, and in which a called creature has come. */
const LONGEST = 360;
/** Metres that only a skill takes its user at once. */
const LEAP = 5;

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

/** What a skill may change. */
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

/** Answers what is wrong with it. */
async function tryOut(move: Move): Promise<string[]> {
  await duel.setUp(move);
  const start = effects();
  const { transform } = duel.user;
  const { position } = transform;
  let works = false;
  move.use();
  for (let tick = 0; tick < LONGEST && (tick < 5 || !works || duel.isBusy); tick++) {
    await ticks.step();
    works ||= effects() !== start || transform.position.distanceTo(position) > LEAP;
  }
  return [...(works ? [] : [`${move.name} does nothing`]), ...(duel.isBusy ? [`${move.name} never ends`] : [])];
}

test.each([...HIDERS, ...CATCHERS])("whatever %i can do works, ends, and changes no speed for good", async (skin) => {
  duel = await Duel.start(skin);
  const isOneOfMany = skin > HIDERS[0] && skin < CATCHERS[0];
  const faults: string[] = [];
  for (const move of isOneOfMany ? duel.moves.slice(0, 1) : duel.moves) faults.push(...(await tryOut(move)));
  expect(faults).toEqual([]);
  const { allEntities } = duel.started.match;
  for (const { attrSystem } of allEntities) attrSystem.removeAllBuff();
  expect(new Set(speeds(allEntities))).toEqual(new Set(["1.000"]));
  // The match is left while this is at work.
  duel.prepare();
  duel.moves[0].use();
  await ticks.step(45);
});

test("who is marked as a puppet is seen to hang on strings until that ends", async () => {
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

test("a puppet lies where its hider lay before it rises, though its model stood somewhere before", async () => {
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
  ["lies there", true],
])(
  "who hangs on strings and %s crawls at once, and has no skills to press when they are let go",
  async (_, liesFirst) => {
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
  },
);

test.each([
  [
    "hangs on strings",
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
])("who sneaks and then %s walks upright afterwards, with all its buttons", async (_, strike) => {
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

test("a blow drives the player out of a hide point, and gives back the stick", async () => {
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

test("who climbs out of a hide point gets out, though a blow that an amulet wards off stops the camera", async () => {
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

test("who is about to be elsewhere can't hide here", async () => {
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

test("a catcher in chains wastes no skill, and its button says so", async () => {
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

test("a catcher that is called off while it calls its creature doesn't call twice", async () => {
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

test("nothing that is in play outlives its match, whether the match is played to its end or left", async () => {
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
