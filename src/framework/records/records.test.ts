import { expect, test } from "vitest";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import { BuffRecord } from "./BuffRecord.ts";
import { PlayerBehaviorMsg } from "./PlayerBehaviorMsg.ts";
import { RoundStats } from "./RoundStats.ts";
import { TargetSlotState } from "./TargetSlotState.ts";
import { TransformSnapshot } from "./TransformSnapshot.ts";

test("a use of a skill that comes from the pool knows nothing of its former attacker", () => {
  const record = BuffRecord.create();
  const fresh = structuredClone(record);
  record.originEntity = {} as GameEntity;
  record.harmDefenseIntervention = 1;
  record.isEffect = true;
  record.extra.isMachineFailResile = true;
  record.effectCfgs.push({} as never);
  record.recover();
  expect(BuffRecord.create()).toBe(record);
  expect(Object.assign({}, record)).toEqual(fresh);
});

test("copies of copies name the record that was copied first", () => {
  const first = BuffRecord.create();
  first.extra.once = true;
  const third = first.clone().clone();
  expect(third.copyOrginId).toBe(first.id);
  expect(third.id).not.toBe(first.id);
  expect(third.extra).toEqual({});
});

test("a hider remembers a target's state, but not who is at it", () => {
  const target = new TargetSlotState("cupboard");
  expect([target.addAimedBy(4), target.addAimedBy(7), target.addAimedBy(4)]).toEqual([0, 1, 0]);
  target.addUsedBy(4);
  const memory = target.clone();
  memory.removeAimedBy(4);
  expect(target.aimedByEntities).toEqual([4, 7]);
  expect([target.isUsedBy(4), memory.isUsed()]).toEqual([true, false]);
});

test("message lines are numbered, also when they are used again", () => {
  const first = PlayerBehaviorMsg.create();
  expect(first.id).toBe(2);
  Object.assign(first, { name1: "Ann", jewel_tyep: 2 });
  first.recover();
  expect(PlayerBehaviorMsg.create()).toMatchObject({ id: 3, name1: "", jewel_tyep: 0 });
});

test("statistics start again, and keep whose they are", () => {
  const stats = RoundStats.create();
  const roleData = {} as RoundStats["roleData"];
  Object.assign(stats, { roleData, hitCount: 3, flag_tryHiding: true });
  stats.reset();
  expect(stats).toMatchObject({ hitCount: 0, flag_tryHiding: false });
  expect(stats.roleData).toBe(roleData);
});

test("a copy of a model takes over place and pose", () => {
  const make = () => {
    const model = new Node3D("model");
    const hand = model.addChild(new Node3D("root")).addChild(new Node3D("spine")).addChild(new Node3D("hand"));
    const bones = new TransformSnapshot();
    bones.init(model);
    return { model, hand, bones };
  };
  const [one, other] = [make(), make()];
  one.model.transform.position = new Vector3(5, 0, 0);
  one.hand.transform.localPosition = new Vector3(0, 1, 0);
  one.bones.cloneTo(other.bones);
  const place = new Vector3();
  other.bones.readBonePosByName("hand", place);
  expect(place.toArray()).toEqual([5, 1, 0]);
  other.bones.readBonePosByName("tail", place);
  expect(place.toArray()).toEqual([5, 0, 0]);
  expect(one.bones.Bkeys).toEqual(["spine", "hand"]);
});
