import { expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { Vein3D } from "../../src/engine/space/Vein3D.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { gatePlace } from "../../src/framework/match/gatePlace.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { isStraightWay } from "../../src/framework/navigation/isStraightWay.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import { CollisionGroups } from "../../src/framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../src/framework/rays/RayCastQueue.ts";
import { seesPlace } from "../../src/systems/hasFreeView.ts";
import type { Match } from "../../src/world/Match.ts";
import { yawOf } from "../../src/world/camera/yawOf.ts";
import { beginAlone } from "./beginAlone.ts";
import { besideWay, wayOnFloor } from "../../src/world/veins/wayOnFloor.ts";

/** Metres from a machine's middle to where a vein ends. */
const BESIDE = 2.5;

const veinsOf = ({ mapMgr }: Match): Vein3D[] => [...mapMgr.scene3d.lines].filter((node) => node instanceof Vein3D);

test("a vein leads from where the player stands to a machine, which friends leave to him, then to the next, and in the end to the way out", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  const { machines, portal, roleEntity, roleAIEntities } = match;
  const goals = [...machines.filter(({ ismachine }) => ismachine), portal];
  await ticks.stepMs(10_000);
  /** Where it leads, among the goals. */
  const look = async (): Promise<number> => {
    await ticks.stepMs(2000);
    const veins = veinsOf(match);
    expect(veins.map(({ strength }) => strength)).toEqual([1]);
    const { points } = veins[0];
    expect(Math.min(...points.map((point) => point.distanceTo(roleEntity.transform.position)))).toBeLessThan(3);
    return goals.findIndex(({ checkPos }) => checkPos.distanceTo(points.at(-1)!) < BESIDE);
  };
  const targets = () => roleAIEntities.map(({ mind }) => mind.database.getDataByName("TargetMahine"));
  const first = await look();
  expect(first).toBeLessThan(4);
  expect(targets()).not.toContain(machines[first]);
  match.stopUpdates();
  Object.assign(machines[first], { isControlled: true, byControlEntity: match.CallRobotCampEntities[0] });
  expect(await look(), "somebody else works there now").not.toBe(first);
  Object.assign(machines[first], { isControlled: false });
  machines[first].state = MachineState.triggered;
  const next = await look();
  expect([first, 4]).not.toContain(next);
  for (const machine of machines) machine.state = MachineState.triggered;
  expect(await look()).toBe(4);
  end();
});

test("while a hunter sees nobody a vein leads to one prey, wherever that one goes or hides, and in the end to the gate", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch({ pattern: PatternType.CatcherIII });
  const { hiderEntities: [prey, ...others], machines, roleEntity, mapMgr } = match;
  await ticks.stepMs(10_000);
  match.stopUpdates();
  for (const { stateSystem } of others) stateSystem.isDead = true;
  /** Metres from its end to a place. */
  const missedBy = async (place: Vector3): Promise<number> => {
    await ticks.stepMs(3000);
    return veinsOf(match).at(-1)?.points.at(-1)!.distanceTo(place) ?? Infinity;
  };
  const [here, there, beyond] = machines.filter(({ ismachine }) => ismachine).map(({ checkPos }) => checkPos);
  roleEntity.transform.position = here;
  for (const place of [there, beyond]) {
    prey.transform.position = place;
    expect(await missedBy(place)).toBeLessThan(BESIDE);
  }
  prey.stateSystem.isHide = true;
  expect(await missedBy(beyond)).toBeLessThan(BESIDE);
  prey.stateSystem.isHide = false;
  prey.transform.position = mapMgr.cameraScript.viewWay.multiplyScalar(2).add(here);
  expect(await missedBy(here)).toBe(Infinity);
  mapMgr.curMap.endAniSp.active = true;
  expect(await missedBy(gatePlace)).toBeLessThan(BESIDE);
  end();
});

test("the light to the next prey shines while a puppet is pulled up, and words speak of it to who goes on", async () => {
  readFilesFromDisk();
  const started = await startMatch({ pattern: PatternType.CatcherIII });
  const { match, hud, end } = started;
  const { hiderEntities: [prey, next, ...others], machines, roleEntity, mapMgr } = match;
  await beginAlone(started);
  for (const { stateSystem } of others) stateSystem.isDead = true;
  const [here, there] = machines.filter(({ ismachine }) => ismachine).map(({ checkPos }) => checkPos);
  roleEntity.transform.position = here;
  next.transform.position = there;
  prey.transform.position = mapMgr.cameraScript.viewWay.multiplyScalar(2).add(here);
  prey.attrSystem.setHp(0);
  await ticks.stepMs(1000);
  prey.stateSystem.isAbsorb = true;
  await ticks.stepMs(3000);
  prey.stateSystem.toPuppetEnergy = 0;
  const isPulledUp = () => match.monsterEntities.some(({ stateSystem }) => stateSystem.isPulledUp);
  while (!isPulledUp()) await ticks.step();
  for (let i = 0; i < 10; i++) {
    await ticks.stepMs(200);
    expect(veinsOf(match).map(({ strength }) => strength)).toEqual([1]);
    expect(hud.told.get("setTipsLimitTime")![1]).not.toContain("紫光");
  }
  roleEntity.transform.position = mapMgr.cameraScript.viewWay.multiplyScalar(-2).add(here);
  await ticks.stepMs(1000);
  expect(isPulledUp()).toBe(true);
  expect(hud.told.get("setTipsLimitTime")![1]).toContain("紫光");
  end();
});

test("a hunter who only pushes ahead follows the light to its prey, room after room", async () => {
  readFilesFromDisk();
  const started = await startMatch({ pattern: PatternType.CatcherIII });
  const { match, hud, end } = started;
  const { hiderEntities: [prey, ...others], machines, roleEntity: { transform } } = match;
  await beginAlone(started);
  for (const { stateSystem } of others) stateSystem.isDead = true;
  const push = hud.told.get("addRockerControl")![0] as (angle: number, strength: number) => void;
  const [first, ...ways] = machines.filter(({ ismachine }) => ismachine).map(({ checkPos }) => checkPos);
  transform.position = first;
  for (const goal of ways) {
    prey.transform.position = goal;
    // Light that begins behind him turns him round at the next wall.
    for (let i = 0; i < 45 * 60 && transform.position.distanceTo(goal) > 4; i++) {
      push(180, 1);
      await ticks.step();
    }
    expect(transform.position.distanceTo(goal)).toBeLessThan(4);
  }
  end();
});

test("a hider who only pushes ahead gets to a crystal along the light, round the posts of stairs, without a detour", async () => {
  readFilesFromDisk();
  const started = await startMatch();
  const { match, hud, end } = started;
  await beginAlone(started);
  const { roleEntity: me, mapMgr: { cameraScript } } = match;
  const crystals = match.machines.filter(({ ismachine }) => ismachine);
  for (const crystal of crystals) if (crystal !== crystals[1]) crystal.state = MachineState.triggered;
  const isThere = () => me.transform.position.distanceTo(crystals[1].checkPos) < 2;
  me.transform.position = new Vector3(-29.9, 6.3, 36.3);
  await ticks.step(20);
  cameraScript.setCameraPos(-yawOf(cameraScript.ledTo!.clone().sub(me.transform.position)), 10);
  hud.press("addRockerControl", 180, 1);
  for (let i = 0; i < 17 * 60 && !isThere(); i++) await ticks.step();
  const hasArrived = isThere();
  end();
  expect(hasArrived).toBe(true);
});

test("no light leads a hider past a hunter whom it sees", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  await ticks.stepMs(12_000);
  match.stopUpdates();
  const { monsterCampEntities: [hunter], roleEntity: player } = match;
  const seen = () => veinsOf(match).flatMap(({ points, strength }) => (strength ? points : []));
  const place = seen().find((point) => point.distanceTo(player.transform.position) > 6)!;
  hunter.transform.position = place.clone();
  await ticks.stepMs(3000);
  expect(Math.min(...seen().map((point) => point.distanceTo(place)))).toBeGreaterThan(2);
  hunter.transform.position = place.clone().setY(100);
  await ticks.stepMs(3000);
  expect(seen().length).toBeGreaterThan(0);
  end();
});

test("blue light leads who is hunted away from the hunter, and goes out when that one gives up", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  await ticks.stepMs(12_000);
  match.stopUpdates();
  const { monsterCampEntities: [hunter], roleEntity: { transform: { position: here } }, roleEntity, mapMgr } = match;
  const lit = () => veinsOf(match).filter(({ strength }) => strength);
  const [violet] = lit();
  hunter.setPause(false);
  hunter.transform.position = mapMgr.cameraScript.viewWay.multiplyScalar(-3).add(here);
  hunter.hatredSystem.target = roleEntity;
  await ticks.stepMs(2000);
  const [blue, ...others] = lit();
  expect([blue === violet, others]).toEqual([false, []]);
  const { position: foe } = hunter.transform;
  const ahead = blue.points.filter((point) => point.distanceTo(here) > 5);
  expect(ahead.length).toBeGreaterThan(20);
  for (const point of ahead) expect(point.distanceTo(foe)).toBeGreaterThan(5);
  const [, friend] = match.hiderEntities;
  friend.stateSystem.isFall = true;
  await ticks.stepMs(1000);
  expect(lit(), "who is hunted can't help").toEqual([blue]);
  friend.stateSystem.isFall = false;
  hunter.hatredSystem.target = undefined;
  hunter.transform.position = foe.setY(100);
  await ticks.stepMs(3000);
  expect(lit(), "it may find her again").toEqual([blue]);
  await ticks.stepMs(3000);
  expect(lit()).toEqual([violet]);
  end();
});

test("no light turns the view away from a place to hide, soon after a hunt", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  await ticks.stepMs(12_000);
  match.stopUpdates();
  const { monsterCampEntities: [hunter], roleEntity: player, hidePoints: [{ checkPos }], mapMgr: { cameraScript } } = match;
  const start = player.transform.position;
  const isLedFrom = async (place: Vector3): Promise<boolean> => {
    player.transform.position = place;
    await ticks.stepMs(2000);
    return cameraScript.ledTo !== undefined;
  };
  expect(await isLedFrom(checkPos)).toBe(true);
  Object.assign(hunter, { isPause: false });
  hunter.hatredSystem.target = player;
  expect(await isLedFrom(start)).toBe(true);
  hunter.hatredSystem.target = undefined;
  expect([await isLedFrom(checkPos), await isLedFrom(start)]).toEqual([false, true]);
  end();
});

test("no light turns away who flees straight at a machine that waits", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  await ticks.stepMs(12_000);
  match.stopUpdates();
  const { monsterCampEntities: [hunter], roleEntity: player, machineMStates, mapMgr: { cameraScript } } = match;
  const { checkPos } = machineMStates.find(({ entity }) => entity.ismachine)!.entity;
  const ways = [[3, 0], [-3, 0], [0, 3], [0, -3]].map(([x, z]) => new Vector3(x, 0, z));
  const chest = checkPos.clone().setY(checkPos.y + 1);
  const way = ways.find((step) => seesPlace(chest, chest.clone().add(step)))!;
  player.transform.position = checkPos.clone().add(way);
  Object.assign(hunter, { isPause: false });
  hunter.hatredSystem.target = player;
  const isLed = async (turn: number): Promise<boolean> => {
    player.transform.rotationEuler = new Vector3(0, (Math.atan2(-way.x, -way.z) * 180) / Math.PI + turn, 0);
    await ticks.stepMs(2000);
    return cameraScript.ledTo !== undefined;
  };
  expect([await isLed(0), await isLed(90)]).toEqual([false, true]);
  end();
});

test("light shows the way out to the view of who is hunted, too, once all crystals are lit", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  await ticks.stepMs(12_000);
  match.stopUpdates();
  const { monsterCampEntities: [hunter], roleEntity: player, machines, mapMgr: { cameraScript } } = match;
  Object.assign(hunter, { isPause: false });
  hunter.hatredSystem.target = player;
  for (const machine of machines) machine.state = MachineState.triggered;
  await ticks.stepMs(1000);
  expect(cameraScript.ledTo).toBeDefined();
  end();
});

test("a second vein leads to a friend who lies there, until somebody helps", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  const [, friend] = match.hiderEntities;
  await ticks.stepMs(10_000);
  match.stopUpdates();
  const lit = async (): Promise<number> => {
    await ticks.stepMs(2000);
    return veinsOf(match).filter(({ points }) => points.at(-1)!.distanceTo(friend.transform.position) < 1).length;
  };
  expect(await lit()).toBe(0);
  friend.stateSystem.isFall = true;
  expect(await lit()).toBe(1);
  friend.stateSystem.isBeTreat = true;
  expect(await lit()).toBe(0);
  end();
});

test("light in the floor leads through doors, not into the walls beside them", async () => {
  readFilesFromDisk();
  const { match: { machines, hidePoints }, end } = await startMatch();
  await ticks.stepMs(1000);
  const places = [...machines.slice(0, 4), ...hidePoints].map(({ checkPos }) => checkPos);
  const { AllWall, Obstacle } = CollisionGroups;
  let inWalls = 0;
  for (const place of places.slice(1)) {
    for (const aside of [1.2, -1.2]) {
      const line = besideWay(wayOnFloor(places[0], place), aside).map((point) => point.setY(point.y + 0.25));
      // It ends where somebody may sit in a wardrobe.
      inWalls += line.slice(5, -5).filter((point, i) => RayCastQueue.instance.rayCastFromTo(line[i + 4], point, AllWall, Obstacle).succeeded).length;
    }
  }
  expect(inWalls).toBeLessThan(3);
  end();
});

test("light that lies on stairs leads straight on along them", async () => {
  readFilesFromDisk();
  const { end } = await startMatch();
  const way = wayOnFloor(new Vector3(-36, 6.33, 16), new Vector3(-36, 0, 31));
  const stairs = way.filter(({ y }) => y > 1.5 && y < 5.5);
  expect(stairs.length).toBeGreaterThan(10);
  expect(stairs.slice(4).every((point, i) => isStraightWay(stairs[i], point))).toBe(true);
  expect(isStraightWay(way[0], stairs[4]), "round the banister").toBe(false);
  end();
});
