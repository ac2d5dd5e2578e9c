/*
 * Sends a hider along x = 0 to z = 12 and measures how near it comes to traps. The setup gives
 * each test a new match with an empty trap list; the tests change that list between calls of
 * walkFor, which runs the ticks.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { findWays } from "../../../tests/ai/findWays.ts";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Trap } from "../../framework/match/ItemService.ts";
import { WalkAction } from "./WalkAction.ts";

class Errand extends WalkAction {
  protected override goal(): Vector3 {
    return new Vector3(0, 0, 12);
  }
}

let traps: Trap[];
let hider: GameEntity;
let catcher: GameEntity;

const trapAt = (x: number, z: number): Trap => ({ place: new Vector3(x, 0, z), reach: 2 });

/** Smallest distance between the hider and a trap's edge in some seconds, in metres. */
async function walkFor(seconds: number): Promise<number> {
  let least = Infinity;
  for (let i = 0; i < seconds * 60; i++) {
    await ticks.step();
    // Below zero once the hider has been within the trap's reach.
    for (const { place, reach } of traps) least = Math.min(least, hider.transform.position.distanceTo(place) - reach);
  }
  return least;
}

beforeAll(openRoom);
beforeEach(() => {
  traps = [];
  const match = matchOf();
  // The match shares this array, so tests have to change it in place; a new array wouldn't reach
  // passTraps.
  Object.assign(match.items, { traps });
  [hider, catcher] = addHiders(2, match);
  match.gameMgr.monsterCampEntities.push(catcher);
  catcher.transform.position = new Vector3(15, 0, 0);
  think(hider, new Errand());
  matchTimer.frameLoop(1, hider, () => hider.mind.update());
  return findWays(() => [hider, catcher]);
});

test("a hider walks around the traps that it sees", async () => {
  await walkFor(0.5);
  traps.push(trapAt(0.2, 6));
  expect(await walkFor(6)).toBeGreaterThan(0);
  expect(hider.transform.position.z).toBeCloseTo(12, 0);
});

test.each([
  ["waits before a trap that lies where it has to go", false],
  ["doesn't look at the floor while a catcher hunts it", true],
])("a hider %s", async (_, isHunted) => {
  if (isHunted) catcher.hatredSystem.target = hider;
  // The goal is about 1.02 m from the trap's centre, inside its reach of 2 m, so leadRound returns
  // undefined and only a hunted hider goes on.
  const trap = trapAt(0.2, 11);
  traps.push(trap);
  const room = await walkFor(6);
  expect(room > 0).toBe(!isHunted);
  // Without traps the next check, at most 15 ticks later, lets a waiting hider go on.
  traps.pop();
  await walkFor(3);
  expect(hider.transform.position.z).toBeCloseTo(12, 0);
});
