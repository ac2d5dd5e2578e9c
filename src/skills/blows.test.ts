import { beforeAll, expect, test, vi } from "vitest";
import { addWall } from "../../tests/ai/addWall.ts";
import { silent } from "../../tests/ai/silent.ts";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import { keepArmsLength } from "../ai/player/keepArmsLength.ts";
import { assign } from "../engine/base/assign.ts";
import { Camera3D } from "../engine/space/Camera3D.ts";
import { Node3D } from "../engine/space/Node3D.ts";
import type { Scene3D } from "../engine/space/Scene3D.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import { BuffId } from "../framework/records/BuffId.ts";
import { skillClasses } from "../framework/records/skillClasses.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";
import { CatcherSkillAction } from "./actions/CatcherSkillAction.ts";

const BLOW = 200101;
const CARDS = 200401;
const CUTS = 201;
const CLUB = 203;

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

test.each([
  ["an arm that hits stops", BLOW, 2.5, 1],
  ["an arm that misses goes on", BLOW, 9, 0],
  ["who throws something doesn't feel where it hits", CARDS, 2.5, 0],
])("%s", async (_, skill, distance, stops) => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  hider.transform.position = { x: 0, y: 0, z: distance };
  const hold = vi.fn();
  catcher.animator = silent({ hold });
  await stage.use(skill, catcher, 3200);
  expect(hold).toHaveBeenCalledTimes(stops);
});

test("a leap ends before whom it strikes, not in him", async () => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  hider.transform.position = { x: 0, y: 0, z: 1.5 };
  await stage.use(BLOW, catcher, 3200);
  expect(catcher.transform.position.distanceTo(hider.transform.position)).toBeGreaterThan(1);
});

test.each([0, 0.06])("nobody is struck from where no weapon is seen to reach, not even at a run of %f m a tick", async (pace) => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  hider.transform.position = { x: 0, y: 0, z: pace ? 1.8 : 4.2 };
  const flee = () => hider.transform.translate(new Vector3(0, 0, pace), false);
  matchTimer.frameLoop(1, hider, flee);
  const gaps: number[] = [];
  vi.spyOn(hider.skillSystem, "beAttack").mockImplementation(() => void gaps.push(hider.transform.position.distanceTo(catcher.transform.position)));
  await stage.use(BLOW, catcher, 700);
  matchTimer.clear(hider, flee);
  expect(gaps).toHaveLength(1);
  expect(gaps[0]).toBeLessThan(1.5);
});

test.each([BLOW, CUTS])("blow %i hits nobody who stands higher, on stairs or a gallery", async (skillId) => {
  const stage = new SkillStage(2);
  const hits = stage.hiders.map(({ transform, skillSystem }, i) => {
    transform.position = { x: 0, y: i * 1.5, z: 2 };
    return vi.spyOn(skillSystem, "beAttack");
  });
  await stage.use(skillId, stage.catcher, 3200);
  expect(hits.map(({ mock }) => mock.calls.length > 0)).toEqual([true, false]);
});

test.each([
  ["runs past it", 50, 2, 1],
  ["runs behind it", 150, 3, 1],
  ["touches it from behind", 170, 1.2, 1],
  ["is out of reach", 50, 5, 0],
])("the player's catcher needn't aim well: it strikes at who %s", async (_, degrees, distance, hits) => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  const plays = vi.spyOn(CatcherSkillAction.prototype, "isMainRole").mockReturnValue(true);
  catcher.isMainRole = true;
  const angle = (degrees * Math.PI) / 180;
  hider.transform.position = { x: Math.sin(angle) * distance, y: 0, z: Math.cos(angle) * distance };
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  await stage.use(BLOW, catcher, 3200);
  plays.mockRestore();
  expect(hit).toHaveBeenCalledTimes(hits);
});

test.each([CLUB, CARDS])("the player's catcher throws at who stands beside it: %i", async (skill) => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  const plays = vi.spyOn(CatcherSkillAction.prototype, "isMainRole").mockReturnValue(true);
  hider.transform.position = { x: 5, y: 0, z: 2 };
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  await stage.use(skill, catcher, 3200);
  plays.mockRestore();
  expect(hit).toHaveBeenCalled();
});

test.each([BLOW, CUTS])("the player's blade strikes who runs into it while it is seen to sweep: %i", async (skill) => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  const plays = vi.spyOn(CatcherSkillAction.prototype, "isMainRole").mockReturnValue(true);
  hider.transform.position = { x: 9, y: 0, z: 2 };
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  matchTimer.once(400, hider, () => (hider.transform.position = catcher.transform.position.add(new Vector3(0, 0, 2))));
  matchTimer.once(550, hider, () => (hider.transform.position = new Vector3(9, 0, 2)));
  await stage.use(skill, catcher, 3200);
  plays.mockRestore();
  expect(hit).toHaveBeenCalledTimes(1);
});

test.each([
  ["the player's blow lands before prey at arm's length is gone", true, 300],
  ["who is hunted has time to see the arm go up", false, 600],
])("%s", async (_, isPlayer, ms) => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  const plays = vi.spyOn(CatcherSkillAction.prototype, "isMainRole").mockReturnValue(isPlayer);
  hider.transform.position = { x: 0, y: 0, z: 2.5 };
  const start = matchTimer.now;
  const landed = new Promise<number>((resolve) => vi.spyOn(hider.skillSystem, "beAttack").mockImplementation(() => resolve(matchTimer.now - start)));
  await stage.use(BLOW, catcher, 3200);
  plays.mockRestore();
  expect(Math.abs((await landed) - ms)).toBeLessThan(40);
});

test.each([
  [BLOW, 1],
  [CUTS, 2],
])("the player's catcher leaps at who runs from it: %i", async (skill, hits) => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  const plays = vi.spyOn(CatcherSkillAction.prototype, "isMainRole").mockReturnValue(true);
  catcher.isMainRole = true;
  hider.transform.position = { x: 0, y: 0, z: 2.5 };
  const flee = () => hider.transform.translate(new Vector3(0, 0, 0.07), false);
  matchTimer.frameLoop(1, hider, flee);
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  await stage.use(skill, catcher, 3200);
  matchTimer.clear(hider, flee);
  plays.mockRestore();
  expect(hit).toHaveBeenCalledTimes(hits);
});

test("the player's cuts follow who runs off behind the edge of a wardrobe", async () => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  const plays = vi.spyOn(CatcherSkillAction.prototype, "isMainRole").mockReturnValue(true);
  catcher.isMainRole = true;
  hider.transform.position = { x: 0, y: 0, z: 2.8 };
  const edge = addWall(room, [0, 1, 2], [0.8, 2, 0.1]);
  const flee = () => hider.transform.translate(new Vector3(0.03, 0, 0.07), false);
  matchTimer.frameLoop(1, hider, flee);
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  await stage.use(CUTS, catcher, 3200);
  matchTimer.clear(hider, flee);
  plays.mockRestore();
  edge.destroy();
  expect(hit).toHaveBeenCalled();
});

test("who was struck by the player's catcher runs off faster for a while, and is out of breath then", async () => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  catcher.isMainRole = true;
  const speeds: number[] = [];
  for (const ms of [0, 2000, 2000]) {
    hider.skillSystem.lastBeAttkSkill = skillRecords.ofSkill(BLOW, catcher);
    const reaction = new (skillClasses.reaction(BLOW)!)();
    stage.think(hider, reaction);
    await stage.pass(ms);
    if (speeds.length < 2) await stage.act(reaction, 50);
    reaction.clear();
    speeds.push(hider.attrSystem.speedPer);
  }
  for (const ms of [4000, 7000]) {
    await stage.pass(ms);
    speeds.push(hider.attrSystem.speedPer);
  }
  expect(speeds.map((speed) => speed.toFixed(2))).toEqual(["1.80", "1.80", "1.80", "0.85", "1.00"]);
});

test.each([["meets who is half behind a corner", 0.2, 1], ["doesn't reach who is wholly behind it", 1, 0]])("the player's blow %s", async (_, covered, hits) => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  const plays = vi.spyOn(CatcherSkillAction.prototype, "isMainRole").mockReturnValue(true);
  catcher.isMainRole = true;
  hider.transform.position = { x: 0, y: 0, z: 3 };
  const wall = addWall(room, [covered - 4, 1.5, 2], [8, 5, 0.1]);
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  await stage.use(BLOW, catcher, 3200);
  plays.mockRestore();
  wall.destroy();
  expect(hit).toHaveBeenCalledTimes(hits);
});

test("who slips round a computer catcher while that raises its arm is struck all the same", async () => {
  const stage = new SkillStage(2);
  const { hiders: [player, hider], catcher } = stage;
  player.transform.position = new Vector3(0, 0, 9);
  hider.transform.position = new Vector3(0.8, 0, -0.3);
  catcher.hatredSystem.target = hider;
  const hit = vi.spyOn(hider.skillSystem, "beAttack");
  await stage.use(BLOW, catcher, 3200);
  expect(hit).toHaveBeenCalledTimes(1);
});

test.each([true, false])("the player turns to a robot behind it that it strikes at, if that one holds it: %s", async (isHeld) => {
  const stage = new SkillStage(2);
  const { hiders, catcher } = stage;
  const plays = vi.spyOn(CatcherSkillAction.prototype, "isMainRole").mockReturnValue(true);
  catcher.isMainRole = true;
  hiders[0].transform.position = new Vector3(0, 0, 40);
  const robot = hiders.pop()!;
  robot.inScene = true;
  robot.transform.position = new Vector3(0, 0, -2);
  catcher.match.gameMgr.CallRobotCampEntities.push(robot);
  vi.spyOn(catcher.attrSystem, "hasBuff").mockImplementation((id) => isHeld && id === BuffId.Held);
  const leave = vi.spyOn(robot.stateSystem, "toStandby").mockImplementation(() => {});
  await stage.use(BLOW, catcher, 3200);
  expect(leave).toHaveBeenCalledTimes(isHeld ? 1 : 0);
  plays.mockRestore();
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
    catcher.stateSystem.seizedAt = matchTimer.now;
    await stage.use(skillId, catcher, 2800);
    expect(leave, "it holds out for a moment").toHaveBeenCalledTimes(0);
    await stage.pass(400);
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

test("who is struck in a hide point falls out of its door, and past who struck it", async () => {
  const stage = new SkillStage();
  const { hiders: [hider], catcher } = stage;
  const { gameMgr } = hider.match;
  // Its door looks towards −z.
  gameMgr.hidePoints.push({ sp: new Node3D("cupboard"), camera: new Camera3D() } as HidePointObject);
  gameMgr.monsterCampEntities.push(catcher);
  catcher.transform.position = new Vector3(0.1, 0, -1.4);
  hider.skillSystem.lastBeAttkSkill = skillRecords.ofSkill(BLOW, catcher);
  const reaction = new (skillClasses.reaction(BLOW)!)();
  stage.think(hider, reaction);
  for (let i = 0; i < 15; i++) {
    await stage.act(reaction, 100);
    if (i) expect(hider.transform.position.distanceTo(catcher.transform.position)).toBeGreaterThan(1.3);
  }
  expect(hider.transform.position.z).toBeLessThan(-1.2);
  expect(hider.transform.position.x).toBeLessThan(-1);
});

test.each([
  ["keeps off prey that stands", {}, 1.2],
  ["walks over who lies there", { isFall: true }, 0.4],
  ["doesn't notice who hides", { isHide: true }, 0.4],
])("the player's catcher %s", (_, state, apart) => {
  const { hiders: [hider], catcher } = new SkillStage();
  hider.transform.position = catcher.transform.position.add(new Vector3(0.4, 0, 0));
  assign(hider.stateSystem, state);
  for (let tick = 0; tick < 30; tick++) keepArmsLength(catcher);
  expect(catcher.transform.position.distanceTo(hider.transform.position)).toBeCloseTo(apart);
});
