import { beforeAll, expect, test, vi } from "vitest";
import { SkillStage } from "../../../tests/skills/SkillStage.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { skillRecords } from "../../framework/records/skillRecords.ts";

beforeAll(SkillStage.prepare);

const place = ({ transform }: GameEntity, x: number, z: number) => (transform.position = { x, y: 0, z });

test.each([
  ["a whirling stick", 203, 0.9, 7, 1],
  ["a whirling stick", 203, 1.2, 7, 0],
  ["a whirling stick", 203, 0, 15, 0],
  ["a rain of blood", 206, 3.3, 9, 1],
  ["a gaze of death", 208, 1.1, 30, 1],
  ["a gaze of death", 208, 1.3, 30, 0],
  ["a fan of cards", 200401, 0, 12, 1],
])("%s (%i) against a hider %f metres beside its way and %f ahead: %i hit", async (_, skillId, x, z, hits) => {
  const stage = new SkillStage();
  const [hider] = stage.hiders;
  place(hider, x, z);
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  await stage.use(skillId, stage.catcher, 6000);
  expect(hit).toHaveBeenCalledTimes(hits);
  hider.attrSystem.removeAllBuff();
  expect(stage.effects.size).toBe(0);
});

test("the circle drains fallen hiders in it until they get up or it ends", async () => {
  const stage = new SkillStage(3);
  const [lying, rescued, outside] = stage.hiders;
  place(outside, 0, 9);
  for (const hider of stage.hiders) hider.stateSystem.isFall = true;
  await stage.use(200102, stage.catcher, 2500);
  rescued.attrSystem.speedPer += 0.5;
  const speeds = () => stage.hiders.map(({ attrSystem }) => Number(attrSystem.speedPer.toFixed(6)));
  const drained = () => stage.hiders.map(({ stateSystem }) => stateSystem.isAbsorb);
  expect([drained(), speeds()]).toEqual([
    [true, true, false],
    [0.8, 1.3, 1],
  ]);
  expect(stage.items.getTransPos()?.z).toBeCloseTo(3.5);
  rescued.stateSystem.isFall = false;
  await stage.pass(100);
  expect([drained(), speeds()]).toEqual([
    [true, false, false],
    [0.8, 1.5, 1],
  ]);
  place(lying, 0, 30);
  stage.items.recovery();
  expect([drained(), speeds(), stage.items.getTransHasTime(), stage.effects.size]).toEqual([
    [false, false, false],
    [1, 1.5, 1],
    -1,
    0,
  ]);
});

test("the circle lies on stairs as they are, but doesn't reach another storey", async () => {
  const stage = new SkillStage(2);
  const [onStairs, above] = stage.hiders;
  onStairs.transform.position = { x: 0, y: 0.9, z: 5 };
  above.transform.position = { x: 0, y: 2, z: 4 };
  for (const hider of stage.hiders) hider.stateSystem.isFall = true;
  await stage.use(200102, stage.catcher, 2500);
  expect(stage.hiders.map(({ stateSystem }) => stateSystem.isAbsorb)).toEqual([true, false]);
  stage.items.recovery();
});

test("a hider that steps on a card falls, and a rescue restores its health", async () => {
  const stage = new SkillStage();
  const {
    hiders: [hider],
    catcher,
  } = stage;
  vi.spyOn(catcher.skillSystem, "getTransSkill").mockReturnValue(skillRecords.ofSkill(200102, catcher));
  await stage.use(204, catcher, 3000);
  place(hider, 1, 3);
  await stage.pass(200);
  expect([hider.attrSystem.healthPoint, hider.stateSystem.rescueHp, hider.stateSystem.skillFall]).toEqual([
    0,
    1120,
    true,
  ]);
  expect(stage.items.getTransPos()?.z).toBeCloseTo(3);
  stage.items.recovery();
});

test("smoke hides the hiders in it, and leaves the stealth of others alone", async () => {
  const stage = new SkillStage(3);
  const [, , stealthy] = stage.hiders;
  place(stealthy, 20, 0);
  stealthy.stateSystem.is30105 = true;
  await stage.use(30104, stage.hiders[0], 1700);
  const hidden = () => stage.hiders.map(({ stateSystem: { is30104, is30105 } }) => [is30104, is30105]);
  expect(hidden()).toEqual([
    [true, true],
    [true, true],
    [false, true],
  ]);
  await stage.pass(10_000);
  expect([hidden(), stage.effects.size]).toEqual([
    [
      [false, false],
      [false, false],
      [false, true],
    ],
    0,
  ]);
  expect(matchTimer.pending).toBe(0);
});
