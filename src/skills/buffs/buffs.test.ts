import { beforeAll, expect, test, vi } from "vitest";
import { SkillStage } from "../../../tests/skills/SkillStage.ts";
import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { skillClasses } from "../../framework/records/skillClasses.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { BuffMaxHp } from "./BuffMaxHp.ts";

beforeAll(SkillStage.prepare);

function give(id: number, entity: GameEntity, giver = entity): BuffDataBase {
  const buff = new (skillClasses.buff(id)!)() as BuffDataBase;
  Object.assign(buff, { cfg: ConfigMgr.instance.getBuffCfgById(id), originEntity: giver, targetEntity: entity });
  buff.enter();
  return buff;
}

/** Updates a buff until it ends, or for `maxTicks`. */
async function live(buff: BuffDataBase, maxTicks: number): Promise<void> {
  for (let i = 0; i < maxTicks && !buff.isFinished; i++) {
    await ticks.step();
    if (!buff.isFinished) buff.update();
  }
  buff.exit();
}

/** The values that a buff may change. Those that are meaningless after its end are 0. */
const stateOf = ({ attrSystem, stateSystem }: GameEntity) => ({
  ...attrSystem,
  ...stateSystem,
  Shieldvalue: 0,
  pullSpeed: 0,
  entity: 0,
});

test("every buff leaves its carrier as it was, player or not", async () => {
  const ids = Object.values(ConfigMgr.instance.getMap(CfgPath.buff)!).map((row) => row.id);
  for (const id of ids.filter((buffId) => skillClasses.buff(buffId))) {
    for (const isMainRole of [false, true]) {
      const { hiders, catcher, effects } = new SkillStage();
      hiders[0].isMainRole = isMainRole;
      const before = stateOf(hiders[0]);
      await live(give(id, hiders[0], catcher), 12);
      const { speedPer, ...after } = stateOf(hiders[0]);
      expect({ ...after, speedPer: Number(speedPer.toFixed(6)) }, String(id)).toEqual(before);
      expect([...effects], String(id)).toEqual([]);
    }
  }
});

test("a health potion heals five times a share of the full health", async () => {
  const [{ attrSystem }] = new SkillStage().hiders;
  attrSystem.setHp(600);
  await live(give(30101, attrSystem.entity), 400);
  expect(attrSystem.healthPoint).toBe(935);
});

test("a health potion doesn't help a fallen hider", async () => {
  const [{ attrSystem }] = new SkillStage().hiders;
  const potion = give(30101, attrSystem.entity);
  attrSystem.setHp(0);
  await live(potion, 400);
  expect(attrSystem.healthPoint).toBe(0);
});

test("first aid heals near hiders that are up", () => {
  const { hiders } = new SkillStage(3);
  for (const hider of hiders) hider.attrSystem.setHp(200);
  hiders[1].transform.position = { x: 3.1, y: 0, z: 0 };
  hiders[2].stateSystem.isFall = true;
  give(700701001, hiders[0]);
  expect(hiders.map((hider) => hider.attrSystem.healthPoint)).toEqual([680, 200, 200]);
});

test.each([
  [30102, [20302]],
  [701201001, [20302, 902001]],
])("buff %i removes the buffs %j of catchers", (id, removed) => {
  const [hider] = new SkillStage().hiders;
  hider.attrSystem.buffs = [20302, 902001, 90101].map((carried) =>
    Object.assign(new BuffDataBase(), { cfg: ConfigMgr.instance.getBuffCfgById(carried) }),
  );
  const remove = vi.spyOn(hider.attrSystem, "removeBuffById");
  give(id, hider);
  expect(remove.mock.calls.flat()).toEqual(removed);
});

test("a buff that harms little by little leaves 1 health point", async () => {
  const [hider] = new SkillStage().hiders;
  const cfg = { ...ConfigMgr.instance.getBuffCfgById(20601)!, buffIntervalTime: 500 };
  const buff = Object.assign(new BuffMaxHp(), { cfg, originEntity: hider, targetEntity: hider });
  vi.spyOn(buff as unknown as { effects: object[] }, "effects", "get").mockReturnValue([
    { id: 20602, effectValue1: -0.3 },
  ]);
  buff.enter();
  await live(buff, 70);
  expect(hider.attrSystem.healthPoint).toBe(1120 - 2 * 336);
  buff.enter();
  await live(buff, 200);
  expect(hider.attrSystem.healthPoint).toBe(1);
});

test("calm raises the speed only while a catcher is near", () => {
  const { hiders, catcher } = new SkillStage();
  const buff = give(700401001, hiders[0]);
  const { attrSystem } = hiders[0];
  const speeds = [7.9, 7.9, 8.1, 1].map((x) => {
    catcher.transform.position = { x, y: 0, z: 0 };
    buff.update();
    return Number(attrSystem.speedPer.toFixed(6));
  });
  attrSystem.speedPer += 0.5;
  buff.exit();
  expect([...speeds, attrSystem.breathHoldPer]).toEqual([1.4, 1.4, 1, 1.4, 1]);
  expect(attrSystem.speedPer, "the change of another buff stays").toBeCloseTo(1.5);
});

test("a tow breaks at the distance in the table", () => {
  const {
    hiders: [hider],
    catcher,
  } = new SkillStage();
  const breakDistance = ConfigMgr.instance.getGlobalCfg().tractionBreakDistance;
  const original = breakDistance.value;
  breakDistance.value = 6;
  const remove = vi.spyOn(hider.attrSystem, "removeBuffById");
  hider.stateSystem.isFall = true;
  const tow = give(200103001, hider, catcher);
  const breaks = [5.9, 6].map((x) => {
    catcher.transform.position = { x, y: 0, z: 0 };
    tow.update();
    return remove.mock.calls.length;
  });
  tow.exit();
  breakDistance.value = original;
  expect(breaks).toEqual([0, 1]);
});
