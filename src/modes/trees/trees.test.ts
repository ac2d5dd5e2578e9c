import { beforeAll, beforeEach, expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { findWays } from "../../../tests/ai/findWays.ts";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { Vector3Ex } from "../../framework/geometry/Vector3Ex.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { Buff } from "../../framework/records/Buff.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { BTNode } from "../../framework/tree/BTNode.ts";
import { SkillClassRegistry } from "../../skills/SkillClassRegistry.ts";
import { catcherTree } from "./catcherTree.ts";
import { creatureTree } from "./creatureTree.ts";
import { guidedCatcherTree } from "./guidedCatcherTree.ts";
import { hiderTree } from "./hiderTree.ts";
import { playerCatcherTree } from "./playerCatcherTree.ts";
import { playerHiderTree } from "./playerHiderTree.ts";
import { robotTree } from "./robotTree.ts";

const HIDER = 1001;
const CATCHER = 2001;
const { Normal, CatcherIII, Guide } = PatternType;

let self: GameEntity;
let other: GameEntity;
let machine: MachineObject;
let curMap: {
  portal: Node3D;
  doorOpen: boolean;
  doorOpenAniPlay: boolean;
  isEasyMode: boolean;
  endAniSp: { active: boolean };
  playNewEndAni(): void;
};

const hider = () =>
  ConfigMgr.instance.getSkinCfgById(ConfigMgr.instance.getRoleCfgById(HIDER)!.skinID[0]) as SkinRoleRow;
const catcher = () =>
  ConfigMgr.instance.getSkinCfgById(ConfigMgr.instance.getMonsterCfgById(CATCHER)!.skinID[0]) as SkinMonsterRow;

function live(root: BTNode): void {
  const { database } = think(self, root);
  database.setData("MainRoleEntity", other);
  database.setData("ArriveAtTargetPortal", false);
  database.setData("PatrolPathCfg", ConfigMgr.instance.getMap(CfgPath.scenesInfo)!["0_PatrolPointBoss"]);
  database.setData("KeyBoradInput", { rockerDeg: 90, rockerPer: 1, cameraRtY: 0, click_SneakBtn: false });
  matchTimer.frameLoop(1, self, () => self.mind.update());
}

beforeAll(async () => {
  SkillClassRegistry.instance.init();
  await openRoom();
});

beforeEach(() => {
  const sp = new Node3D("machine");
  sp.transform.position = new Vector3(0, 0, 8);
  const start = {
    waterPro: 0,
    totalWrongTimes: 0,
    ismachine: true,
    isControlled: false,
    state: 0,
    perfect() {},
    wrong() {},
  };
  machine = { sp, _index: 0, checkPos: new Vector3Ex(0, 0, 8), ...start } as unknown as MachineObject;
  const machineMStates = [new TargetSlotState(machine)];
  const portal = new Node3D("portal");
  portal.transform.position = new Vector3(12, 0, 0);
  curMap = Object.assign(
    { portal },
    { doorOpen: false, doorOpenAniPlay: false, isEasyMode: false, endAniSp: { active: false }, playNewEndAni() {} },
  );
  const lists = {
    machines: [machine],
    machineMStates,
    playerCampEntities: [],
    hiderEntities: [],
    hidePointMStates: [],
    isPattern: () => false,
  };
  [self, other] = addHiders(2, matchOf(lists, { curMap }));
  other.transform.position = new Vector3(-9, 0, -9);
  self.memorySystem.chooseMachine = () => machine;
  self.match.gameMgr.monsterCampEntities.push(other);
  return findWays(() => [self, other]);
});

type Case = [who: string, tree: () => BTNode, isCatcher: boolean];
test.each<Case>([
  ["a hider", () => hiderTree(hider(), Normal), false],
  ["a hider against the player", () => hiderTree(hider(), CatcherIII), false],
  ["the player's hider", () => playerHiderTree(hider(), Normal), false],
  ["the guided player's hider", () => playerHiderTree(hider(), Guide), false],
  ["a catcher", () => catcherTree(catcher()), true],
  ["a creature", () => creatureTree(catcher(), "creature"), true],
  ["a puppet", () => creatureTree(catcher(), "puppet"), true],
  ["the player's catcher", () => playerCatcherTree(catcher()), true],
  ["the guided catcher", () => guidedCatcherTree(catcher()), true],
  ["a called robot", () => robotTree(hider()), false],
])("%s finds something to do, and goes there", async (_, tree, isCatcher) => {
  if (isCatcher)
    Object.assign(self.roleData, { type: EntityType.Boss, cfg: ConfigMgr.instance.getMonsterCfgById(CATCHER) });
  live(tree());
  await ticks.stepMs(2000);
  expect(self.transform.position.length()).toBeGreaterThan(3);
});

test("a hider fills machines, and then escapes to the portal, or through the open gate", async () => {
  live(hiderTree(hider(), Normal));
  await ticks.stepMs(4000);
  expect(self.stateSystem.isControlMachine).toBe(true);
  curMap.endAniSp.active = true;
  await ticks.stepMs(5000);
  expect(self.mind.database.getDataByName("ArriveAtTargetPortal")).toBe(true);
  expect([self.stateSystem.isControlMachine, machine.isControlled]).toEqual([false, false]);
  Object.assign(curMap, { doorOpen: true, doorOpenAniPlay: true });
  await ticks.stepMs(5000);
  expect(self.stateSystem.isClear).toBe(true);
});

test.each([Normal, CatcherIII])("a stunned hider without health falls: %s", async (pattern) => {
  live(hiderTree(hider(), pattern));
  self.attrSystem.buffs = [{ cfg: { id: BuffId.Stunned } } as Buff];
  self.attrSystem.setHp(0);
  await ticks.stepMs(500);
  expect(self.stateSystem.isFall).toBe(true);
});

test("a hider that has helped a friend far from the portal returns to wait there", async () => {
  live(hiderTree(hider(), Normal));
  self.mind.database.setData("ArriveAtTargetPortal", true);
  curMap.endAniSp.active = true;
  self.transform.position = new Vector3(-8, 0, 0);
  other.transform.position = new Vector3(-8, 0, -19);
  await ticks.stepMs(6000);
  expect(self.transform.position.distanceTo(curMap.portal.transform.position)).toBeLessThan(6);
});

test("a hunted hider runs from its hunter instead of rescuing the friend beside it", async () => {
  const [friend] = addHiders(1, self.match);
  const roleMStates = [self, other, friend].map((hider) => new TargetSlotState(hider));
  friend.attrSystem.setHp(0);
  friend.stateSystem.isFall = true;
  friend.transform.position = new Vector3(2, 0, 0);
  other.transform.position = new Vector3(6, 0, 0);
  other.hatredSystem.target = self;
  self.attrSystem.canEscape = true;
  const checkPos = new Vector3Ex(-15, 0, 0);
  const hidePoint = { _index: 0, checkPos, enterPointCfg: { position: [-15, 0, 0] }, sp: new Node3D("hidePoint") };
  Object.assign(hidePoint, { camera: new Node3D("camera") });
  const hidePointMStates = [new TargetSlotState(hidePoint as unknown as HidePointObject)];
  Object.assign(self.match.gameMgr, { hidePointMStates, roleMStates });
  self.memorySystem.setPlayerEntities([self, friend]).initRoleMState(roleMStates).initHidePointMState(hidePointMStates);
  matchTimer.frameLoop(1, self, () => self.memorySystem._update());
  live(hiderTree(hider(), Normal));
  await ticks.stepMs(2000);
  expect([self.transform.position.x < -4, friend.stateSystem.isBeTreat]).toEqual([true, false]);
  other.hatredSystem.target = undefined;
  self.memorySystem.beHatredOriginMonster = undefined;
  await ticks.stepMs(5000);
  expect(friend.stateSystem.isBeTreat).toBe(true);
  friend.destroy();
});

test("a catcher that has lost its prey searches there before it patrols", async () => {
  Object.assign(self.roleData, { type: EntityType.Boss, cfg: ConfigMgr.instance.getMonsterCfgById(CATCHER) });
  const place = new Vector3(0, 0, -8);
  self.hatredSystem.lostTrack = place;
  live(catcherTree(catcher()));
  await ticks.stepMs(3000);
  expect(self.transform.position.distanceTo(place)).toBeLessThan(3);
  await ticks.stepMs(5000);
  expect(self.hatredSystem.lostTrack).toBeUndefined();
  expect(self.transform.position.distanceTo(place)).toBeGreaterThan(3);
});

test("a hider leaves an unlit machine when the gate opens, and runs out", async () => {
  live(hiderTree(hider(), Normal));
  await ticks.stepMs(4000);
  expect(self.stateSystem.isControlMachine).toBe(true);
  Object.assign(curMap, { doorOpen: true, doorOpenAniPlay: true, endAniSp: { active: true } });
  await ticks.stepMs(5000);
  expect(self.stateSystem.isClear).toBe(true);
});
