import { beforeAll, expect, test } from "vitest";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";
import { BTNode } from "../framework/tree/BTNode.ts";
import { DrinkMedicineSystem } from "./DrinkMedicineSystem.ts";

beforeAll(SkillStage.prepare);

/** A hurt hider on an errand, which may drink after a minute. The catcher is far away. */
async function hurtHider() {
  const stage = new SkillStage();
  const [hider] = stage.hiders;
  stage.catcher.transform.position = new Vector3(0, 0, 40);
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

test("a hurt hider stops to drink, and gains health", async () => {
  const { hider, pass } = await hurtHider();
  await pass(10.5);
  expect(hider.stateSystem.isDrink).toBe(true);
  await pass(8);
  expect([hider.stateSystem.isDrink, hider.attrSystem.healthPoint > 850]).toEqual([false, true]);
});

test("a hider that is hit while it drinks gains no health", async () => {
  const { stage, hider, pass } = await hurtHider();
  await pass(10.5);
  hider.skillSystem.beAttack(skillRecords.ofSkill(200101, stage.catcher)!);
  await pass(0.1);
  const { healthPoint } = hider.attrSystem;
  await pass(8);
  expect([hider.stateSystem.isDrink, hider.attrSystem.healthPoint]).toEqual([false, healthPoint]);
});

test("a hider that notices its hunter stops drinking", async () => {
  const { stage, hider, pass } = await hurtHider();
  await pass(10.5);
  stage.catcher.transform.position = hider.transform.position.add(new Vector3(0, 0, 5));
  stage.catcher.hatredSystem.target = hider;
  await pass(0.1);
  expect(hider.stateSystem.isDrink).toBe(false);
});

type Stage = Awaited<ReturnType<typeof hurtHider>>;
test.each([
  ["it is hunted", ({ stage, hider }: Stage) => (stage.catcher.hatredSystem.target = hider)],
  [
    "a hunter is near",
    ({ stage, hider }: Stage) =>
      (stage.catcher.transform.position = hider.transform.position.add(new Vector3(0, 0, 9))),
  ],
  ["it helps a friend", ({ hider }: Stage) => hider.bttree!.database.setData("TreatTarget", hider)],
])("nobody drinks while %s", async (_, begin) => {
  const scene = await hurtHider();
  begin(scene);
  await scene.pass(12);
  expect(scene.hider.stateSystem.isDrink).toBe(false);
});
