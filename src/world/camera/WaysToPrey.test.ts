import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { setHidden } from "../../ai/hiding/setHidden.ts";
import { WaysToPrey } from "./WaysToPrey.ts";

test("a hunter is led to whom it sees, through the door by which that one has just gone, round furniture, and to nobody else", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch({ pattern: PatternType.CatcherIII });
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  match.stopUpdates();
  const [prey, ...others] = match.playerCampEntities;
  setHidden(prey, false);
  for (const other of others) other.transform.position = new Vector3(0, 0, -60);
  match.roleEntity.transform.position = new Vector3(-12.5, 0, 4);
  const ways = new WaysToPrey(match);
  const leadsTo = (x: number, z: number, y = 0, own?: Vector3) => {
    prey.transform.position = new Vector3(x, y, z);
    return ways.look(own).map(({ next }) => [next.x, next.z]);
  };
  expect(leadsTo(-6.5, 13)).toEqual([]);
  expect(leadsTo(-12, 7)).toEqual([[-12, 7]]);
  const [door] = leadsTo(-6.5, 13);
  // It stands there, in the wall between the two rooms.
  expect(Math.hypot(door[0] + 9, door[1] - 6)).toBeLessThan(1.6);
  // Somebody nearer leads no hunter away who runs to that door, but one who runs elsewhere.
  setHidden(others[0], false);
  others[0].transform.position = new Vector3(-12, 0, 7);
  const { transform } = match.roleEntity;
  const runsTo = (x: number, z: number) => faceAlong(transform, new Vector3(x, 0, z).sub(transform.position));
  runsTo(door[0], door[1]);
  expect(leadsTo(-6.5, 13)).toEqual([door, [-12, 7]]);
  runsTo(-12.5, 7);
  expect(leadsTo(-6.5, 13)).toEqual([[-12, 7]]);
  // Whom it hunts stays its prey behind the door.
  expect(leadsTo(-6.5, 13, 0, prey.transform.position)).toEqual([door, [-12, 7]]);
  others[0].transform.position = new Vector3(0, 0, -60);
  // Over a row of books it sees its prey, and runs round that.
  match.roleEntity.transform.position = new Vector3(-14.6, 0, 8);
  const [corner] = leadsTo(-17.2, 8);
  expect(Math.abs(corner[1] - 8)).toBeGreaterThan(1);
  // A skill has carried it off to the upper floor: the way there is long.
  expect(leadsTo(-12, 7, 6.33)).toEqual([]);
  end();
});
