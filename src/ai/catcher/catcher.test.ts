import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { addWall } from "../../../tests/ai/addWall.ts";
import { findWays } from "../../../tests/ai/findWays.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { random } from "../../engine/time/random.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { BTNode } from "../../framework/tree/BTNode.ts";
import { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { AttackRangeCondition } from "../conditions/AttackRangeCondition.ts";
import { ChooseSkillCondition } from "../conditions/ChooseSkillCondition.ts";
import { HiddenPlayerTargetCondition } from "../conditions/HiddenPlayerTargetCondition.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { ChaseTargetAction } from "./ChaseTargetAction.ts";
import { PatrolAction } from "./PatrolAction.ts";
import { ScareAction } from "./ScareAction.ts";

let room: Scene3D;
let catcher: GameEntity;
let player: GameEntity;

const skill = (id: number, usePriorityDefineWeight: number) =>
  Object.assign(BuffRecord.create(), { skillCfg: { id, usePriorityDefineWeight, predictionHitDistance: 4 } });

function live(entity: GameEntity): void {
  matchTimer.frameLoop(1, entity, () => entity.mind.update());
}

/** Lets the catcher attack the player with a skill. Returns whether it has struck. */
function chase(timing: { operantTime: number; predictionHitAngle: number }): () => boolean {
  const attack = skill(200101, 1);
  Object.assign(
    attack.skillCfg,
    { attackForwardTime: 0, tiggerDistance: 3, tiggerAnchorExcursionZ: -0.6, skillSlidingDistance: 2 },
    timing,
  );
  catcher.hatredSystem.target = player;
  const { database } = think(catcher, new ChaseTargetAction());
  database.setData("PreReleaseSkill", attack);
  return () => database.getDataByName("SelSkill") === attack;
}

beforeAll(async () => {
  room = await openRoom();
});
beforeEach(() => {
  random.seed(5);
  [catcher, player] = addHiders(2);
  catcher.roleData.type = EntityType.Boss;
  vi.spyOn(catcher, "getSpeed").mockReturnValue(-0.08);
  return findWays(() => [catcher, player]);
});

test("of two skills of weight 2 and 1 the first is chosen twice as often, and the choice stays", () => {
  const { skillSystem, hatredSystem } = catcher;
  const [gift, attack] = [skill(201, 2), skill(200101, 1)];
  Object.assign(skillSystem, { getGiftSkill: () => gift, getAttkSkill: () => attack, canPlaySkill: () => true });
  const node = new BTNode(new ChooseSkillCondition());
  const { database } = think(catcher, node);
  expect(node.evaluate()).toBe(false);
  hatredSystem.target = player;
  let first = 0;
  for (let i = 0; i < 3000; i++) {
    database.setData("PreReleaseSkill", null);
    expect(node.evaluate()).toBe(true);
    const chosen = database.getDataByName("PreReleaseSkill");
    node.evaluate();
    expect(database.getDataByName("PreReleaseSkill")).toBe(chosen);
    if (chosen === gift) first++;
  }
  expect(Math.abs(first - 2000)).toBeLessThan(100);
});

test("a catcher steps back from close prey once, within its reach, and again only after a blow", async () => {
  catcher.skillSystem.skills = [skill(200101, 1)];
  catcher.hatredSystem.target = player;
  const node = new BTNode(new AttackRangeCondition());
  think(catcher, node);
  const isTooClose = (distance: number) => {
    player.transform.position = new Vector3(0, 0, distance);
    return node.evaluate();
  };
  expect([isTooClose(1.3), isTooClose(1), isTooClose(2)]).toEqual([false, true, true]);
  await ticks.stepMs(1600);
  expect([isTooClose(2), isTooClose(1)]).toEqual([false, false]);
  catcher.skillSystem.setSkillTime(1, SkillKind.Attack);
  expect([isTooClose(1), isTooClose(3.1), isTooClose(1)]).toEqual([true, false, false]);
  catcher.skillSystem.setSkillTime(1, SkillKind.Attack);
  catcher.stateSystem.beTraction = true;
  expect(isTooClose(1)).toBe(false);
});

test("a catcher strikes prey that runs at it, or is too close", async () => {
  const { skillSystem } = catcher;
  const attack = skill(200101, 1);
  Object.assign(attack.skillCfg, { attackForwardTime: 0, operantTime: 600, predictionHitAngle: 40 });
  catcher.transform.position = new Vector3();
  faceAlong(catcher.transform, new Vector3(0, 0, 1));
  const judge = (distance: number) => {
    player.transform.position = new Vector3(0, 0, distance);
    return skillSystem.checkSkillPreJudgment(attack, player).angle;
  };
  player.stateSystem.isMove = true;
  faceAlong(player.transform, new Vector3(0, 0, -1));
  expect([judge(2), judge(0.5)]).toEqual([true, false]);
  skillSystem.stepBack.update(true, false);
  await ticks.stepMs(1600);
  expect(judge(0.5)).toBe(true);
});

// Height of a chest in metres.
const CHEST = 1;
test.each([
  ["a wall", 3, 1.6],
  ["a machine", 1.9, CHEST],
  ["a chest over which it can't leap", 3, 0.5],
])("it doesn't strike at %s with its target behind", (_, distance, height) => {
  const wall = addWall(room, [0, height, distance / 2]);
  player.transform.position = new Vector3(0, 0, distance);
  const strikes = chase({ operantTime: 0, predictionHitAngle: 180 });
  catcher.mind.update();
  expect(strikes()).toBe(false);
  wall.destroy();
  catcher.mind.update();
  expect(strikes()).toBe(true);
});

test("a catcher strikes prey that runs to and fro before it", async () => {
  const strikes = chase({ operantTime: 600, predictionHitAngle: 40 });
  player.transform.position = new Vector3(0, 0, 1.8);
  player.stateSystem.isMove = true;
  vi.spyOn(catcher, "getSpeed").mockReturnValue(0);
  for (let tick = 0; tick < 180 && !strikes(); tick++) {
    const step = new Vector3(0, 0, tick % 30 < 15 ? 0.07 : -0.07);
    player.transform.translate(step, false);
    faceAlong(player.transform, step);
    catcher.mind.update();
    await ticks.step();
  }
  expect(strikes()).toBe(true);
});

test("a catcher patrols, and stays at the last point", async () => {
  const point = (x: number, z: number, ...nextPoint: number[]) => ({
    position: [x, 0, z] as [number, number, number],
    nextPoint,
  });
  const PathPoint = [point(0, 5, 1), point(5, 5, 2), point(5, 0, 7)];
  think(catcher, new PatrolAction()).database.setData("PatrolPathCfg", { BornPoint: [], PathPoint });
  live(catcher);
  await ticks.stepMs(10_000);
  expect(catcher.transform.position).toMatchObject({ x: 5, z: 0 });
  expect(catcher.curAniName).toBe("stand");
});

/** A hider in a hide point that faces -z. */
function hidePlayer(): void {
  const sp = new Node3D("cupboard");
  sp.transform.position = new Vector3(0, 0, 3);
  player.isMainRole = player.stateSystem.isHide = true;
  think(player, new BTNode()).database.setData("TargetHidePoint", { sp, camera: new Camera3D() } as HidePointObject);
}

test("catchers before one hide point stand side by side", async () => {
  hidePlayer();
  const hunters = [catcher, ...addHiders(2, catcher.match)];
  catcher.match.gameMgr.monsterCampEntities.push(...hunters);
  for (const [i, hunter] of hunters.entries()) {
    vi.spyOn(hunter, "getSpeed").mockReturnValue(-0.08);
    hunter.transform.position = new Vector3(0.3 * i, 0, -2 * i);
    hunter.hatredSystem.target = player;
    think(hunter, new ScareAction());
    live(hunter);
  }
  await ticks.stepMs(4000);
  const places = hunters.map(
    ({
      transform: {
        position: { x, z },
      },
    }) => [x, z].map((metres) => Math.round(metres * 10) / 10 + 0),
  );
  for (const hunter of hunters) hunter.destroy();
  expect(places.toSorted(([a], [b]) => a - b)).toEqual([
    [-1.2, 0.8],
    [0, 0.8],
    [1.2, 0.8],
  ]);
});

test("the player sees the whole scare, even if the hatred fades before; then the catcher leaves", async () => {
  hidePlayer();
  const root = new BTPrioritySelector();
  const scare = new BTPrioritySelector(new HiddenPlayerTargetCondition());
  scare.addChild(new ScareAction());
  root.addChild(scare);
  think(catcher, root);
  catcher.hatredSystem.target = player;
  catcher.roleData.skinCfg = ConfigMgr.instance.getSkinMonsterCfgById(200102)!;
  const voice = vi.spyOn(SoundMgr.instance, "playSoundByName");
  live(catcher);
  await ticks.stepMs(1200);
  catcher.hatredSystem.target = undefined;
  await ticks.stepMs(1500);
  expect(catcher.curAniName).toBe("scare");
  expect(voice.mock.lastCall?.[0]).toBe("appearR2001");
  // In front of the hide point, whose camera looks to -z.
  expect(catcher.transform.position.z).toBeCloseTo(0.8);
  await ticks.stepMs(3000);
  expect(scare.getactiveChild()).toBe(undefined);
});
