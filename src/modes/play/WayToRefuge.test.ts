/*
 * Drives `WayToRefuge` in a started match whose own updates are stopped, with the player and the
 * hunter placed by hand. After each `leadAwayFrom` the tests read `vein.goal` to see which place
 * the light has chosen.
 */
import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { WayToRefuge } from "./WayToRefuge.ts";

test("light for who is hunted leads right to a place to hide, and elsewhere only once he has run past", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  match.stopUpdates();
  const { transform } = match.roleEntity;
  const way = new WayToRefuge(match);
  const heels = transform.position.clone();
  // 1200 ms is longer than the 1000 ms of `LOOK`, within which a goal is kept without being judged
  // again.
  const look = async () => {
    // It may turn again by then.
    await ticks.stepMs(1200);
    way.leadAwayFrom([heels]);
    return way.vein.goal;
  };
  const goal = (await look())!;
  const passed: Vector3[] = [];
  for (const left of [9, 5, 1]) {
    while (way.vein.metres > left) {
      // `heels` takes the player's place before he moves on, so the hunter follows one step behind
      // him.
      heels.copy(transform.position);
      transform.position = way.vein.next!;
      way.leadAwayFrom([heels]);
    }
    expect(await look()).toBe(goal);
    passed.push(transform.position.clone());
  }
  // The last stop, with at most 1 m left, marked the goal as reached. Back here he is past it,
  // provided this stop is more than 3.5 m away.
  transform.position = passed[0];
  expect(await look()).not.toBe(goal);
  end();
});

test("it leads to a place to hide in the same room, but not to one that the hunter reaches first", async () => {
  const { match, end } = await startMatch();
  match.stopUpdates();
  const [{ checkPos, camera }] = match.hidePoints;
  const before = (metres: number) => checkPos.clone().addScaledVector(camera.transform.forward, metres);
  match.roleEntity.transform.position = before(5);
  const goalWith = (hunter: Vector3): Vector3 | undefined => {
    // A fresh instance has no earlier goal that it could hold on to.
    const way = new WayToRefuge(match);
    way.leadAwayFrom([hunter]);
    return way.vein.goal;
  };
  // He has 5 m to go and the hunter is 4 m behind him, so the hunter's way must exceed 5 + 0.5 * 4
  // = 7 m; it is 9 m.
  expect(goalWith(before(9))).toBe(checkPos);
  expect(goalWith(before(0))).not.toBe(checkPos);
  end();
});
