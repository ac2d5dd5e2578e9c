import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { findWays } from "../../../tests/ai/findWays.ts";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import type { Buff } from "../../framework/records/Buff.ts";
import { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { FallDownCondition } from "../conditions/FallDownCondition.ts";
import { DownedCrawlAction } from "./DownedCrawlAction.ts";
import { RoleCrawlAction } from "./RoleCrawlAction.ts";

let fallen: GameEntity;
let mate: GameEntity;
let curMap: { doorOpen: boolean };

function live(action: DownedCrawlAction | RoleCrawlAction): void {
  const root = new BTPrioritySelector();
  root.addChild(action);
  think(fallen, root);
  matchTimer.frameLoop(1, fallen, () => fallen.mind.update());
}

beforeAll(openRoom);
beforeEach(() => {
  curMap = { doorOpen: false };
  const playerCampEntities: GameEntity[] = [];
  [fallen, mate] = addHiders(2, matchOf({ playerCampEntities }, { curMap }));
  playerCampEntities.push(fallen, mate);
  fallen.transform.position = new Vector3(5, 0, 5);
  fallen.attrSystem.setHp(0);
  return findWays(() => [fallen, mate]);
});

test("a fallen hider crawls to a friend, or else always to the same machine, or out of an open gate", async () => {
  const places = [new Vector3(5, 0, -9), new Vector3(5, 0, 15)];
  let choices = 0;
  fallen.memorySystem.chooseMachine = () => ({ checkPos: places[choices++ % 2] }) as unknown as MachineObject;
  mate.transform.position = new Vector3(15, 0, 5);
  live(new DownedCrawlAction(new FallDownCondition()));
  await ticks.stepMs(4000);
  expect(fallen.transform.position.x).toBeGreaterThan(6);
  mate.stateSystem.isFall = true;
  const { z } = fallen.transform.position;
  await ticks.stepMs(6000);
  expect(fallen.transform.position.z).toBeLessThan(z - 2);

  fallen.transform.position = new Vector3(2, 0, 0);
  curMap.doorOpen = true;
  await ticks.stepMs(4000);
  expect(fallen.mind.database.getDataByName("ArriveAtTrueDoor")).toBe(true);
  fallen.attrSystem.setHp(30);
  await ticks.step();
  expect(fallen.stateSystem.isFall).toBe(false);
});

test("a fallen hider that a friend has seen crawls on without turning around", async () => {
  fallen.memorySystem.chooseMachine = () => ({ checkPos: new Vector3(5, 0, -9) }) as unknown as MachineObject;
  mate.transform.position = new Vector3(5, 0, 8.3);
  live(new DownedCrawlAction(new FallDownCondition()));
  await ticks.stepMs(2000);
  expect(fallen.transform.position.z).toBeGreaterThan(5);
  await ticks.stepMs(8000);
  expect(fallen.transform.position.z).toBeLessThan(3);
});

test("a hider with a doll gets up there, but not after a fall by a skill", async () => {
  const doll = new Node3D("doll");
  doll.transform.position = new Vector3(-8, 0, 3);
  const buff = { cfg: { id: 30206, buffStateType: 0 }, doll } as unknown as Buff;
  const removed = vi.spyOn(fallen.attrSystem, "removeBuffById").mockImplementation(() => {});
  fallen.attrSystem.buffs = [buff];
  fallen.stateSystem.skillFall = true;
  const crawl = new RoleCrawlAction(new FallDownCondition());
  live(crawl);
  crawl.database.setData("KeyBoradInput", { rockerDeg: 90, rockerPer: 1, cameraRtY: 0, click_SneakBtn: false });
  await ticks.stepMs(1000);
  expect(fallen.transform.position.x).toBeGreaterThan(5.3);
  expect(fallen.transform.position.x).toBeLessThan(6);

  fallen.mind.reset();
  fallen.attrSystem.setHp(0);
  await ticks.stepMs(50);
  expect(fallen.transform.position.x).toBeLessThan(-7.8);
  expect(fallen.attrSystem.healthPoint).toBeGreaterThan(0);
  expect(removed).toHaveBeenCalledWith(30206);
});
