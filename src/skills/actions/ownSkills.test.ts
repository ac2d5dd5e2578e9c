import { beforeAll, expect, test, vi } from "vitest";
import { SkillStage } from "../../../tests/skills/SkillStage.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { CareerKind } from "../../framework/entity/CareerKind.ts";
import { BuffId } from "../../framework/records/BuffId.ts";

const GRIP = 902;

beforeAll(SkillStage.prepare);

/** Ids of the buffs that each character got: hiders first, then the catcher. */
async function buffsOf(skillId: number, stage: SkillStage): Promise<number[][]> {
  const given = [...stage.hiders, stage.catcher].map(({ attrSystem }) => vi.spyOn(attrSystem, "addBuff"));
  await stage.use(skillId, stage.hiders[0], 2000, "roleSelfSkill");
  return given.map(({ mock }) => mock.calls.map(([buff]) => buff.cfg.id));
}

test.each([
  [700201, [[700201001], [], [], []]],
  [700301, [[700301001, 700301002], [], [], []]],
  [700601, [[700601001], [], [], [700601002]]],
  [701201, [[701201001], [701201001], [], []]],
  [701301, [[701301002], [], [], [701301001]]],
  [701401, [[701401001], [701401001], [701401001], []]],
])("own skill %i gives its user, a near hider, a far one and the catcher the buffs %j", async (skillId, buffs) => {
  const stage = new SkillStage(3);
  stage.hiders[2].transform.position = { x: 5, y: 0, z: 0 };
  expect(await buffsOf(skillId, stage)).toEqual(buffs);
});

test("a vortex takes along the hiders near its user", async () => {
  const stage = new SkillStage(3);
  stage.hiders[2].transform.position = { x: 3.1, y: 0, z: 0 };
  await buffsOf(701501, stage);
  const [own, near, far] = stage.hiders.map(({ transform }) => transform.position);
  expect(own.length()).toBeGreaterThan(5);
  expect(near.distanceTo(own)).toBeCloseTo(0.5);
  expect(far.x).toBe(3.1);
  expect(stage.hiders[0].stateSystem.isTeleport).toBe(false);
});

test("the called robot runs along with the catcher while it grips it", async () => {
  const stage = new SkillStage();
  const {
    hiders: [robot],
    catcher,
  } = stage;
  catcher.transform.position = { x: 0, y: 0, z: 2 };
  matchTimer.frameLoop(1, stage, () => catcher.transform.translate({ x: 0, y: 0, z: 0.06 }, false));
  const grip = stage.use(GRIP, robot, 900);
  robot.mind.database.setData("RobotFollowBoss", catcher);
  await grip;
  matchTimer.clearAll(stage);
  expect(catcher.attrSystem.hasBuff(BuffId.Held)).toBe(true);
  expect(robot.transform.position.distanceTo(catcher.transform.position)).toBeLessThan(3);
});

test.each([
  [30301, "SelSkill"],
  [700601, "roleSelfSkill"],
] as const)("skill %i doesn't reach a creature that wasn't called yet", async (skillId, slot) => {
  const stage = new SkillStage();
  const {
    hiders: [hider],
    catcher,
  } = stage;
  catcher.inScene = false;
  const touched = [vi.spyOn(catcher.skillSystem, "beAttack"), vi.spyOn(catcher.attrSystem, "addBuff")];
  await stage.use(skillId, hider, 4200, slot);
  expect([...touched.map(({ mock }) => mock.calls.length), hider.gameInfo.contain]).toEqual([0, 0, 0]);
});

test.each([
  ["uses its skill for a friend that is up", {}, true],
  ["keeps its skill when the friend has fallen", { isFall: true }, false],
  ["keeps its skill when the friend is lost", { isDead: true }, false],
])("a computer healer %s", (_, state, helps) => {
  const [healer, friend] = new SkillStage(2).hiders;
  healer.CareerType = CareerKind.bring_a_patient_out_of_danger;
  healer.skillSystem.canuseSkillBystart = true;
  friend.attrSystem.setHp(200);
  Object.assign(friend.stateSystem, state);
  expect(healer.skillSystem.checkSkillTarget()).toBe(helps);
});
