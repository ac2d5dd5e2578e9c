import { expect, test, vi } from "vitest";
import { startWalkers } from "../../dev/exhibits/walkers.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { pool } from "../../src/engine/base/pool.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { matchTweens } from "../../src/engine/time/matchTweens.ts";
import { random } from "../../src/engine/time/random.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { CollisionGroups } from "../../src/framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../src/framework/rays/RayCastQueue.ts";

/** Height in metres from which a character is on the upper storey. */
const UPPER_STOREY = 6;

/** Counts the objects that are taken from the pools and not given back, by pool. */
function watchPools(): Map<string, number> {
  const out = new Map<string, number>();
  const count = (key: string, by: number) => out.set(key, (out.get(key) ?? 0) + by);
  const { take, give } = pool;
  vi.spyOn(pool, "take").mockImplementation((key, make) => {
    count(key, 1);
    return take(key, make);
  });
  vi.spyOn(pool, "give").mockImplementation((key, object) => {
    if (!pool.has(object)) count(key, -1);
    give(key, object);
  });
  return out;
}

test("a hundred characters walk the castle for a minute and leave nothing behind", async () => {
  readFilesFromDisk();
  random.seed(4);
  const before = [matchTimer.pending, matchTweens.count];
  const taken = watchPools();
  const { wanderers, stop } = await startWalkers(100);
  const places = () => wanderers.map(({ place }) => place);
  const throughWall = (from: Vector3, to: Vector3) => {
    const [a, b] = [from, to].map((feet) => feet.clone().setY(feet.y + 1));
    return RayCastQueue.instance.rayCastFromTo(a, b, CollisionGroups.AllWall, CollisionGroups.Wall1_3).succeeded;
  };

  const isOnFloor = (feet: Vector3) => {
    const [above, below] = [0.1, -0.1].map((lift) => feet.clone().setY(feet.y + lift));
    return RayCastQueue.instance.rayCastFromTo(above, below, CollisionGroups.NavMesh, CollisionGroups.NavMesh)
      .succeeded;
  };

  let last = places();
  let walls = 0;
  const upstairs = new Set<number>();
  const downstairs = new Set<number>();
  for (let i = 0; i < 360; i++) {
    await ticks.step(10);
    const now = places();
    walls += now.filter((place, k) => throughWall(last[k], place)).length;
    now.forEach(({ y }, k) => (y > UPPER_STOREY ? upstairs : downstairs).add(k));
    last = now;
  }
  const offFloor = last.filter((place) => !isOnFloor(place));
  expect(walls).toBe(0);
  expect(offFloor).toEqual([]);
  expect(Math.min(...wanderers.map(({ arrivals }) => arrivals))).toBeGreaterThan(0);
  expect([...upstairs].filter((k) => downstairs.has(k)).length).toBeGreaterThan(50);

  stop();
  expect([matchTimer.pending, matchTweens.count]).toEqual(before);
  expect(GlobalEvents.instance.hasListener(EventName.DEBUG_DRAW_LINE)).toBe(false);
  expect(taken.get("PathFollower")).toBe(0);
  expect([...taken].filter(([, count]) => count !== 0)).toEqual([]);
});
