import { beforeAll, beforeEach, expect, test } from "vitest";
import { addHiders } from "../../tests/ai/addHiders.ts";
import { addWall } from "../../tests/ai/addWall.ts";
import { matchOf } from "../../tests/ai/matchOf.ts";
import { openRoom } from "../../tests/ai/openRoom.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import type { Scene3D } from "../engine/space/Scene3D.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { ticks } from "../engine/time/ticks.ts";
import { EntityType } from "../framework/entity/EntityType.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import type { Buff } from "../framework/records/Buff.ts";
import { VisionSystem } from "./VisionSystem.ts";

let room: Scene3D;
let catcher: GameEntity;
let hider: GameEntity;
let other: GameEntity;
const player = { streak: 0, getDynamicDifficultyCfgByStreak: () => undefined as object | undefined };

/** A catcher that looks along z. It sees 23 m far, 60 degrees to either side, and hears 15 m far. */
function hunt(): void {
  const cfg = ConfigMgr.instance.getMonsterCfgById(2001)!;
  Object.assign(catcher.roleData, { type: EntityType.Boss, cfg });
  catcher.hatredSystem.setTagets([hider, other]);
}

function place(entity: GameEntity, x: number, y: number, z: number): void {
  entity.transform.position = { x, y, z };
}

async function pass(ms: number): Promise<void> {
  for (let i = 0; i < Math.round((ms * 60) / 1000); i++) {
    catcher.hatredSystem._update();
    catcher.visionSystem.update();
    await ticks.step();
  }
  catcher.hatredSystem._update();
}

const carry = (entity: GameEntity, id: number) => (entity.attrSystem.buffs = [{ cfg: { id } } as Buff]);
const hearing = () => catcher.hatredSystem.audiHatreds.hatredValues[0];
const sight = () => catcher.hatredSystem.visionHatreds.hatredValues[0];

beforeAll(async () => {
  room = await openRoom();
});

beforeEach(() => {
  const match = matchOf({ isPattern: (kind: PatternType) => kind === PatternType.Normal });
  Object.assign(match, { player });
  player.getDynamicDifficultyCfgByStreak = () => undefined;
  [catcher, hider, other] = addHiders(3, match);
  catcher.visionSystem = new VisionSystem();
  place(other, 0, 0, -19);
  hunt();
});

test("a hider that runs behind the catcher is heard, and forgotten three seconds after it stopped", async () => {
  place(hider, 0, 0, -10);
  hider.stateSystem.isMove = true;
  await pass(0);
  expect([hearing(), catcher.hatredSystem.target]).toEqual([16, hider]);
  hider.stateSystem.isMove = false;
  await pass(0);
  await pass(1000);
  expect(hearing()).toBeCloseTo(10.66, 1);
  await pass(2000);
  expect([hearing(), catcher.hatredSystem.target]).toEqual([0, undefined]);
});

test("a hunter that leaves the match gives up its prey", async () => {
  place(hider, 0, 0, -10);
  hider.stateSystem.isMove = true;
  await pass(0);
  catcher.stateSystem.toStandby();
  catcher.hatredSystem._update();
  expect(catcher.hatredSystem.target).toBeUndefined();
});

test("a hider before the catcher is seen, and forgotten four seconds after a wall hid it", async () => {
  place(hider, 0, 0, 5);
  await pass(50);
  expect(sight()).toBe(40);
  const wall = addWall(room, [0, 0, 2], [4, 4, 0.2]);
  await pass(2000);
  expect(sight()).toBeGreaterThan(18);
  expect(sight()).toBeLessThan(22);
  await pass(2100);
  expect(sight()).toBe(0);
  wall.destroy();
});

test.each<[who: string, happen: () => unknown, isNoticed: boolean]>([
  ["sneaks behind its back", () => place(hider, 0, 0, -3), false],
  ["sneaks before its eyes", () => place(hider, 0, 0, 3), true],
  ["runs on another floor", () => (place(hider, 0, 2.6, -3), (hider.stateSystem.isMove = true)), false],
  ["runs far away behind it", () => (place(hider, 0, 0, -17), (hider.stateSystem.isMove = true)), false],
  ["is pushed about", () => (hider.stateSystem.beAttackMove = true), true],
  ["has sat down in a hide point", () => (hider.stateSystem.isHide = true), false],
  ["lies on the floor", () => hider.attrSystem.setHp(0), false],
  ["wears the mask", () => carry(hider, 30202), false],
  ["stands in smoke", () => (hider.stateSystem.is30104 = hider.stateSystem.is30105 = true), false],
  ["is revealed, wherever it is", () => (place(hider, 0, 9, -19), carry(hider, 20202)), true],
  ["stands before the blinded catcher", () => (place(hider, 0, 0, 3), carry(catcher, 30301)), false],
  ["runs behind the deafened catcher", () => ((hider.stateSystem.isMove = true), carry(catcher, 30302)), false],
])("a hider who %s", async (_, happen, isNoticed) => {
  place(hider, 0, 0, -2);
  happen();
  await pass(50);
  expect(catcher.hatredSystem.target).toBe(isNoticed ? hider : undefined);
});

test("a catcher forgets a hidden computer hider at once, and the hidden player after two seconds", async () => {
  const after = async (isMainRole: boolean, ms: number) => {
    Object.assign(hider, { isMainRole });
    hider.stateSystem.isHide = false;
    place(hider, 0, 0, 3);
    await pass(50);
    expect([hider.stateSystem.beseen[catcher.id] ?? false, catcher.hatredSystem.target]).toEqual([isMainRole, hider]);
    hider.stateSystem.isHide = true;
    await pass(ms);
    return catcher.hatredSystem.target;
  };
  expect(await after(false, 0)).toBe(undefined);
  expect(await after(true, 1900)).toBe(hider);
  expect(hider.stateSystem.beseen[catcher.id]).toBe(false);
  expect(await after(true, 2100)).toBe(undefined);
});

test("a catcher hunts the nearest runner, unless it only hears the singer", async () => {
  place(hider, 0, 0, -8);
  place(other, 0, 0, -5);
  hider.stateSystem.isMove = other.stateSystem.isMove = true;
  await pass(0);
  expect(catcher.hatredSystem.target).toBe(other);
  catcher.stateSystem.isbeBuff700601002Index = 0;
  await pass(0);
  expect(catcher.hatredSystem.target).toBe(hider);
});

test("a catcher turns to a nearer hider after a second, and at once when its prey hides", async () => {
  place(hider, 0, 0, -8);
  place(other, 0, 0, -9);
  hider.stateSystem.isMove = other.stateSystem.isMove = true;
  await pass(0);
  place(other, 0, 0, -4);
  await pass(900);
  expect(catcher.hatredSystem.target).toBe(hider);
  await pass(200);
  expect(catcher.hatredSystem.target).toBe(other);
  other.stateSystem.isHide = true;
  await pass(0);
  expect(catcher.hatredSystem.target).toBe(hider);
});

test("a catcher hears farther when the player keeps winning", async () => {
  place(hider, 0, 0, -13);
  hider.stateSystem.isMove = true;
  player.getDynamicDifficultyCfgByStreak = () => ConfigMgr.instance.getDynamicDifficultyCfg()[1].at(-1);
  hunt();
  await pass(0);
  expect(hearing()).toBe(12.3);
});

test("a hider flees from the player's catcher if the player sees it, wherever the camera is", async () => {
  const { mapMgr } = catcher.match;
  catcher.isMainRole = true;
  place(hider, 0, 0, -6);
  const flees = async (x: number, z: number) => {
    Object.assign(mapMgr.cameraScript, { lookWay: new Vector3(x, 0, z) });
    Object.assign(hider, { willEscape: false, changeEscape: true });
    await pass(100);
    return hider.willEscape;
  };
  mapMgr.camera.transform.position = { x: 0, y: 2, z: -30 };
  expect([await flees(0, -1), await flees(0, 1)]).toEqual([true, false]);
  const wall = addWall(room, [0, 0, -3], [4, 4, 0.2]);
  expect(await flees(0, -1)).toBe(false);
  wall.destroy();
});
