import { beforeAll, expect, test, vi } from "vitest";
import { addWall } from "../../tests/ai/addWall.ts";
import { silent } from "../../tests/ai/silent.ts";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import type { Scene3D } from "../engine/space/Scene3D.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { skillClasses } from "../framework/records/skillClasses.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";

const BLOW = 200101;
const CARDS = 200401;
const CUTS = 201;

let room: Scene3D;
beforeAll(async () => (room = await SkillStage.prepare()));

/** Adds a wall in front of the catcher. */
const block = (metresAhead: number) => addWall(room, [0, 1.5, metresAhead], [8, 5, 0.1]);

test.each([
  ["straight ahead", 0, 4.3, undefined, 1],
  ["too far away", 0, 4.8, undefined, 0],
  ["beside it", 25, 4, undefined, 0],
  ["behind a wall", 0, 3.2, 2.6, 0],
])("a catcher strikes at a hider %s", async (_, degrees, distance, wallAt, hits) => {
  const stage = new SkillStage();
  const {
    hiders: [hider],
    catcher,
  } = stage;
  const angle = (degrees * Math.PI) / 180;
  hider.transform.position = { x: Math.sin(angle) * distance, y: 0, z: Math.cos(angle) * distance };
  const wall = wallAt === undefined ? undefined : block(wallAt);
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  expect(await stage.use(BLOW, catcher, 3200)).toBeUndefined();
  wall?.destroy();
  expect(hit).toHaveBeenCalledTimes(hits);
});

test.each([
  ["an arm that hits stops", BLOW, 2.5, 1],
  ["an arm that misses goes on", BLOW, 9, 0],
  ["an arm that throws doesn't stop at a hit", CARDS, 2.5, 0],
])("%s", async (_, skill, distance, stops) => {
  const stage = new SkillStage();
  const {
    hiders: [hider],
    catcher,
  } = stage;
  hider.transform.position = { x: 0, y: 0, z: distance };
  const hold = vi.fn();
  catcher.animator = silent({ hold });
  await stage.use(skill, catcher, 3200);
  expect(hold).toHaveBeenCalledTimes(stops);
});

test("a leap ends in front of the struck hider", async () => {
  const stage = new SkillStage();
  const {
    hiders: [hider],
    catcher,
  } = stage;
  hider.transform.position = { x: 0, y: 0, z: 1.5 };
  await stage.use(BLOW, catcher, 3200);
  expect(catcher.transform.position.distanceTo(hider.transform.position)).toBeGreaterThan(1);
});

test.each([BLOW, CUTS])("blow %i misses a hider that stands higher, on stairs or a gallery", async (skillId) => {
  const stage = new SkillStage(2);
  const hits = stage.hiders.map(({ transform, skillSystem }, i) => {
    transform.position = { x: 0, y: i * 1.5, z: 2 };
    return vi.spyOn(skillSystem, "beAttack");
  });
  await stage.use(skillId, stage.catcher, 3200);
  expect(hits.map(({ mock }) => mock.calls.length > 0)).toEqual([true, false]);
});

test("a computer catcher turns after a hider that slips past it during the blow", async () => {
  const stage = new SkillStage(2);
  const {
    hiders: [player, hider],
    catcher,
  } = stage;
  player.transform.position = new Vector3(0, 0, 9);
  hider.transform.position = new Vector3(0.8, 0, -0.3);
  catcher.hatredSystem.target = hider;
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  await stage.use(BLOW, catcher, 3200);
  expect(hit).toHaveBeenCalledTimes(1);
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
])("a struck hider is pushed %s", async (_, wallAt, distance) => {
  const stage = new SkillStage();
  const {
    hiders: [hider],
    catcher,
  } = stage;
  const wall = wallAt === undefined ? undefined : block(wallAt);
  hider.skillSystem.lastBeAttkSkill = skillRecords.ofSkill(BLOW, catcher);
  const reaction = new (skillClasses.reaction(BLOW)!)();
  stage.think(hider, reaction);
  await stage.act(reaction, 1000);
  wall?.destroy();
  expect(hider.stateSystem.isBeHit).toBe(true);
  expect(hider.transform.position.z).toBeCloseTo(distance, 1);
  reaction.clear();
  expect(hider.stateSystem.isBeHit).toBe(false);
});
