import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { StalkSystem } from "./StalkSystem.ts";

const SECOND = 1000;

test("the catcher looks for a player whom it hasn't met for a while, unless it hunts somebody", async () => {
  const player = { transform: { position: new Vector3() }, stateSystem: { isUp: true } } as GameEntity;
  const hatredSystem: Partial<GameEntity["hatredSystem"]> = {};
  const catcher = { inScene: true, transform: { position: new Vector3(5, 0, 0) }, hatredSystem } as unknown as GameEntity;
  const calm = { isOn: false };
  const friend = { transform: { position: new Vector3(30, 0, 0) }, stateSystem: { isUp: true } } as GameEntity;
  const match = { roleEntity: player, hiderEntities: [friend], bossMonsterEntities: [catcher], monsterCampEntities: [catcher], calm, mapMgr: { curMap: { bossIsShow: true } } };
  Object.assign(player, { match: { gameMgr: match } });
  const system = new StalkSystem(match as unknown as Match);
  const seeks = (): boolean => {
    system.update();
    return hatredSystem.lostTrack !== undefined;
  };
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
  await ticks.stepMs(4 * SECOND);
  expect(seeks()).toBe(false);
  await ticks.stepMs(2 * SECOND);
  expect(seeks()).toBe(true);
  // Who begins to fill a crystal gets some of it done, though the catcher is on its way.
  player.stateSystem.isControlMachine = true;
  expect(seeks()).toBe(false);
  await ticks.stepMs(19 * SECOND);
  expect(seeks()).toBe(true);
  // After a blow it looks for a friend first.
  hatredSystem.lostTrack = undefined;
  player.stateSystem.isControlMachine = false;
  player.stateSystem.struckAt = matchTimer.now;
  catcher.transform.position = new Vector3(5, 0, 0);
  system.update();
  expect(hatredSystem.lostTrack).toEqual(friend.transform.position);
  hatredSystem.lostTrack = undefined;
  catcher.transform.position = new Vector3(40, 0, 0);
  await ticks.stepMs(23 * SECOND);
  system.update();
  expect(hatredSystem.lostTrack).toEqual(player.transform.position);
});
