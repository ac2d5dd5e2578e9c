import { beforeAll, beforeEach, expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { addWall } from "../../../tests/ai/addWall.ts";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { tablesOnDisk } from "../../core/tables/tablesOnDisk.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { Buff } from "../../framework/records/Buff.ts";
import { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { BTNode } from "../../framework/tree/BTNode.ts";
import type { BTPrecondition } from "../../framework/tree/BTPrecondition.ts";
import { HuntedHiderCondition } from "./HuntedHiderCondition.ts";
import { PropInSightCondition } from "./PropInSightCondition.ts";
import { SkillIdCondition } from "./SkillIdCondition.ts";

let scene: Scene3D;
let hider: GameEntity;
let catcher: GameEntity;

function ask(condition: BTPrecondition): () => boolean {
  const node = new BTNode(condition);
  think(hider, node);
  return () => node.evaluate();
}

beforeAll(async () => void (scene = await openRoom()));
beforeEach(() => {
  [hider, catcher] = addHiders(2);
  hider.match.gameMgr.monsterCampEntities.push(catcher);
});

test("a hunted hider flees until it has hidden, unless it is brave, drinks, helps or is concealed", () => {
  const isHunted = ask(new HuntedHiderCondition());
  const { attrSystem, stateSystem, skillSystem } = hider;
  catcher.transform.position = new Vector3(0, 0, 9.5);
  catcher.hatredSystem.target = hider;
  attrSystem.canEscape = false;
  expect(isHunted()).toBe(false);
  attrSystem.canEscape = true;
  stateSystem.isDrink = true;
  expect(isHunted()).toBe(false);
  stateSystem.isDrink = false;
  expect(isHunted()).toBe(true);

  catcher.hatredSystem.target = undefined;
  expect(isHunted()).toBe(true);
  skillSystem.isuseSkillCangni = true;
  expect(isHunted()).toBe(false);
  skillSystem.isuseSkillCangni = false;
  stateSystem.isHide = true;
  expect(isHunted()).toBe(false);
  stateSystem.isHide = false;
  expect(isHunted()).toBe(false);

  catcher.hatredSystem.target = hider;
  hider.mind.database.setData("TreatTarget", catcher);
  expect(isHunted()).toBe(false);
});

test("only timid hiders flee from a near catcher that hunts somebody else", () => {
  const isHunted = ask(new HuntedHiderCondition());
  catcher.transform.position = new Vector3(0, 0, 3);
  hider.attrSystem.canEscape = true;
  expect(isHunted()).toBe(true);
  hider.attrSystem.canEscape = false;
  expect(isHunted()).toBe(false);
});

test("a calm hider flees from a near catcher until it is well away", () => {
  const isHunted = ask(new HuntedHiderCondition());
  hider.attrSystem.canEscape = hider.skillSystem.isSelfScape = true;
  const runsAt = (metres: number) => {
    catcher.transform.position = new Vector3(0, 0, metres);
    return isHunted();
  };
  expect([8, 6, 8, 10, 8].map(runsAt)).toEqual([false, true, true, false, false]);
});

test.each([
  ["in plain view", 9, true],
  ["far away", 11, false],
  ["behind a wall", -12, false],
  ["close behind a wall", -5, true],
])("a hider runs from a catcher %s: %s m", (_, z, runs) => {
  const wall = addWall(scene, [0, 0, -2], [20, 20, 0.1]);
  catcher.transform.position = new Vector3(0, 0, z);
  catcher.hatredSystem.target = hider;
  hider.attrSystem.canEscape = true;
  expect(ask(new HuntedHiderCondition())()).toBe(runs);
  wall.destroy();
});

test("the table decides how far a hider sees and hears, and in which directions", () => {
  const isHunted = ask(new HuntedHiderCondition());
  const { roleData, attrSystem, memorySystem } = hider;
  catcher.transform.position = new Vector3(0, 0, 12);
  catcher.hatredSystem.target = hider;
  attrSystem.canEscape = true;
  const runs = (senses: object) => {
    roleData.cfg = { ...roleData.cfg, hearDistance: 1, visualAngle: 360, ...senses };
    memorySystem.beHatredOriginMonster = undefined;
    return isHunted();
  };
  expect([{ visualDistance: 11 }, { visualDistance: 13 }].map(runs)).toEqual([false, true]);
  faceAlong(hider.transform, new Vector3(0, 0, -1));
  expect([{ visualAngle: 120 }, { visualAngle: 120, hearDistance: 13 }].map(runs)).toEqual([false, true]);
});

test.each([
  ["right ahead", [0, 0, 9], true],
  ["too far", [0, 0, 11], false],
  ["to the side", [4.9, 0, 1], true],
  ["nearly behind", [4.9, 0, -1], false],
  ["on the floor above", [0, 6.3, 5], false],
])("something to pick up that lies %s", (_, place, isSeen) => {
  const sp = new Node3D("prop");
  sp.transform.position = new Vector3(...place);
  hider.match = matchOf({ props: [{ sp, canPick: () => true }] });
  const sees = ask(new PropInSightCondition());
  expect(sees()).toBe(false);
  hider.propSystem.initSuitProps();
  expect(sees()).toBe(isSeen);
});

test("a character that can't use skills drops the chosen one", () => {
  const skill = Object.assign(BuffRecord.create(), { skillCfg: { id: 201 } });
  const isAbout = ask(new SkillIdCondition(201));
  hider.mind.database.setData("SelSkill", skill);
  expect(isAbout()).toBe(true);
  hider.attrSystem.buffs = [{ cfg: tablesOnDisk.buff[30304] } as Buff];
  expect(isAbout()).toBe(false);
  expect(hider.mind.database.getDataByName("SelSkill")).toBe(null);
});
