import { beforeAll, expect, test } from "vitest";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { PropObject } from "../framework/match/PropObject.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";

beforeAll(SkillStage.prepare);

let recovered: number[];

function prop(id: number, owner: GameEntity): PropObject {
  const cfg = ConfigMgr.instance.getPropCfgById(id)!;
  return {
    cfg,
    _index: -1,
    skillData: skillRecords.ofSkill(id, owner),
    recover: () => recovered.push(id),
  } as unknown as PropObject;
}

test("a character has three prop slots; a used prop frees its slot for the next one", () => {
  const {
    hiders: [hider],
  } = new SkillStage();
  const { propSystem } = hider;
  recovered = [];
  propSystem.initSuitProps();
  const props = [30101, 30102, 30101, 30105].map((id) => prop(id, hider));
  expect(props.map((each) => propSystem.addPropEntity(each))).toEqual([0, 1, 2, -1]);

  const stranger = skillRecords.ofSkill(30101, hider)!.clone();
  expect(propSystem.removePropEntityBySkillData(stranger)).toBeNull();
  const used = propSystem.removePropEntityBySkillData(props[1].skillData!.clone().clone());
  expect([used?._index, recovered, propSystem.emptyNum, propSystem.suitProps]).toEqual([
    1,
    [30102],
    1,
    [30101, -1, 30101],
  ]);
  expect(propSystem.addPropEntity(props[3])).toBe(1);

  expect([0, 1, 2, 3].map(() => propSystem.takeFirstProp())).toEqual([props[0], props[3], props[2], null]);
  expect(recovered).toEqual([30102]);
});
