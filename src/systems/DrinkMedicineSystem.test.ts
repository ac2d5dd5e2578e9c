import { beforeAll, expect, test } from "vitest";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";
import { BTNode } from "../framework/tree/BTNode.ts";
import { DrinkMedicineSystem } from "./DrinkMedicineSystem.ts";

beforeAll(SkillStage.prepare);

/** A hurt hider on its way somewhere, who can drink for the first time after a minute. */
async function hurtHider() {
  const stage = new SkillStage();
  const [hider] = stage.hiders;
  stage.think(hider, new BTNode()).database.setData("TargetHidePoint", {} as HidePointObject);
  const drinking = new DrinkMedicineSystem(hider);
  drinking.init();
  drinking.resetCheckTimer();
  hider.attrSystem.setHp(600);
  const pass = async (seconds: number) => {
    for (let i = 0; i < seconds * 60; i++) {
      drinking._update();
      hider.attrSystem._update();
      await stage.pass(16);
    }
  };
  await pass(59.9);
  expect(hider.stateSystem.isDrink).toBe(false);
  return { stage, hider, pass };
}

test("a hurt hider stops to drink, and is better afterwards", async () => {
  const { hider, pass } = await hurtHider();
  await pass(10.5);
  expect(hider.stateSystem.isDrink).toBe(true);
  await pass(8);
  expect([hider.stateSystem.isDrink, hider.attrSystem.healthPoint > 850]).toEqual([false, true]);
});

test("who is hit while it drinks has drunk nothing", async () => {
  const { stage, hider, pass } = await hurtHider();
  await pass(10.5);
  hider.skillSystem.beAttack(skillRecords.ofSkill(200101, stage.catcher)!);
  await pass(0.1);
  const { healthPoint } = hider.attrSystem;
  await pass(8);
  expect([hider.stateSystem.isDrink, hider.attrSystem.healthPoint]).toEqual([false, healthPoint]);
});

type Stage = Awaited<ReturnType<typeof hurtHider>>;
test.each([
  ["it is hunted", ({ stage, hider }: Stage) => (stage.catcher.hatredSystem.target = hider)],
  ["it helps a friend", ({ hider }: Stage) => hider.bttree!.database.setData("TreatTarget", hider)],
])("nobody drinks while %s", async (_, begin) => {
  const scene = await hurtHider();
  begin(scene);
  await scene.pass(12);
  expect(scene.hider.stateSystem.isDrink).toBe(false);
});
