import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import type { Match } from "../../world/Match.ts";
import { StalkSystem } from "./StalkSystem.ts";

const SECOND = 1000;

/** The player stands in the middle, a friend 30 m away. */
function stage() {
  const player = { isMainRole: true, transform: { position: new Vector3() }, stateSystem: { isUp: true } } as GameEntity;
  const friend = { transform: { position: new Vector3(30, 0, 0) }, stateSystem: { isUp: true } } as GameEntity;
  const hatredSystem: Partial<GameEntity["hatredSystem"]> = {};
  const catcher = { inScene: true, transform: { position: new Vector3(5, 0, 0) }, hatredSystem } as unknown as GameEntity;
  const calm = { isOn: false };
  const machines = Array.from({ length: 4 }, () => ({ ismachine: true, state: MachineState.StandBy as MachineState }));
  const match = { machines, roleEntity: player, hiderEntities: [player, friend], bossMonsterEntities: [catcher], monsterCampEntities: [catcher], calm, mapMgr: { curMap: { bossIsShow: true } } };
  Object.assign(player, { match: { gameMgr: match } });
  const system = new StalkSystem(match as unknown as Match);
  const goesTo = () => {
    system.update();
    return hatredSystem.lostTrack;
  };
  return { player, friend, catcher, hatredSystem, calm, machines, goesTo };
}

test("the catcher looks for a player whom it hasn't met for a while, unless it hunts somebody", async () => {
  const { player, catcher, hatredSystem, calm, goesTo } = stage();
  const seeks = () => goesTo() !== undefined;
  expect(seeks()).toBe(false);
  catcher.transform.position = new Vector3(40, 0, 0);
  expect(seeks()).toBe(false);
  await ticks.stepMs(60 * SECOND);
  hatredSystem.target = { isMainRole: false } as GameEntity;
  expect(seeks()).toBe(false);
  hatredSystem.target = undefined;
  calm.isOn = true;
  expect(seeks()).toBe(false);
  calm.isOn = false;
  expect(seeks()).toBe(true);
  // Who comes out of a hide point has some time.
  hatredSystem.lostTrack = undefined;
  player.stateSystem.isHide = true;
  expect(seeks()).toBe(false);
  player.stateSystem.isHide = false;
  await ticks.stepMs(2 * SECOND);
  expect(seeks()).toBe(false);
  await ticks.stepMs(SECOND);
  expect(seeks()).toBe(true);
});

test("the catcher looks for a friend first when it has struck the player, and lets him fill some of a crystal", async () => {
  const { player, friend, catcher, goesTo } = stage();
  catcher.transform.position = new Vector3(5, 0, 0);
  player.stateSystem.struckAt = matchTimer.now;
  expect(goesTo()).toEqual(friend.transform.position);
  catcher.transform.position = new Vector3(40, 0, 0);
  catcher.hatredSystem.lostTrack = undefined;
  await ticks.stepMs(23 * SECOND);
  expect(goesTo()).toEqual(player.transform.position);
  player.stateSystem.isControlMachine = true;
  expect(goesTo()).toEqual(friend.transform.position);
  catcher.hatredSystem.lostTrack = undefined;
  await ticks.stepMs(19 * SECOND);
  expect(goesTo()).toEqual(player.transform.position);
});

test("the more crystals are lit, the sooner the catcher comes back to whom it has struck", async () => {
  const { player, catcher, machines, goesTo } = stage();
  goesTo();
  player.stateSystem.struckAt = matchTimer.now;
  catcher.transform.position = new Vector3(40, 0, 0);
  for (const machine of machines.slice(1)) machine.state = MachineState.triggered;
  await ticks.stepMs(6 * SECOND);
  expect(goesTo()).toEqual(player.transform.position);
});
