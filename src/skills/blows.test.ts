import { beforeAll, expect, test, vi } from "vitest";
import { addWall } from "../../tests/ai/addWall.ts";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import type { Scene3D } from "../engine/space/Scene3D.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { skillClasses } from "../framework/records/skillClasses.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";

const BLOW = 200101;
const CARDS = 200401;

let room: Scene3D;
beforeAll(async () => (room = await SkillStage.prepare()));

/** Across the way that characters look at first, so many metres ahead. */
const block = (z: number) => addWall(room, [0, 1.5, z], [8, 5, 0.1]);

test.each([
  ["straight ahead", 0, 4.3, undefined, 1],
  ["too far away", 0, 4.8, undefined, 0],
  ["beside it", 25, 4, undefined, 0],
  ["behind a wall", 0, 3.2, 2.6, 0],
])("a catcher strikes at who is %s", async (_, degrees, distance, wallAt, hits) => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  const angle = (degrees * Math.PI) / 180;
  hider.transform.position = { x: Math.sin(angle) * distance, y: 0, z: Math.cos(angle) * distance };
  const wall = wallAt === undefined ? undefined : block(wallAt);
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  expect(await stage.use(BLOW, catcher, 3200)).toBeUndefined();
  wall?.destroy();
  expect(hit).toHaveBeenCalledTimes(hits);
});

test.each([BLOW, CARDS])("blow %i sends a called robot away", async (skillId) => {
  const stage = new SkillStage(2);
  const { hiders, catcher } = stage;
  hiders[0].transform.position = new Vector3(0, 0, 9);
  const robot = hiders.pop()!;
  robot.transform.position = new Vector3(0, 0, 2);
  catcher.match.gameMgr.CallRobotCampEntities.push(robot);
  const leave = vi.spyOn(robot.stateSystem, "toStandby").mockImplementation(() => (robot.stateSystem.isDead = true));
  for (const isCalled of [false, true]) {
    robot.inScene = isCalled;
    robot.stateSystem.isDead = !isCalled;
    catcher.transform.position = new Vector3();
    await stage.use(skillId, catcher, 3200);
    expect(leave).toHaveBeenCalledTimes(isCalled ? 1 : 0);
  }
});

test.each([
  ["three metres within a second", undefined, 3],
  ["never through a wall", 2, 1.75],
])("who is struck is pushed %s", async (_, wallAt, way) => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  const wall = wallAt === undefined ? undefined : block(wallAt);
  hider.skillSystem.lastBeAttkSkill = skillRecords.ofSkill(BLOW, catcher);
  const reaction = new (skillClasses.reaction(BLOW)!)();
  stage.think(hider, reaction);
  await stage.act(reaction, 1000);
  wall?.destroy();
  expect(hider.stateSystem.isBeHit).toBe(true);
  expect(hider.transform.position.z).toBeCloseTo(way, 1);
  reaction.clear();
  expect(hider.stateSystem.isBeHit).toBe(false);
});
