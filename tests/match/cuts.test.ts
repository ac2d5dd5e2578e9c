import { beforeAll, expect, test } from "vitest";
import { standIns } from "../../dev/standIns/standIns.ts";
import { startMatch } from "../../dev/startMatch.ts";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";

/** Length of the openings and of the guided match's first scenes, in ticks. */
const OPENING_LENGTH = 35 * 60;
/** Length of the shortest shot, in ticks. */
const SHORTEST_SHOT = 30;
/** Movement of the camera in a tick that counts as a cut, in metres. */
const CUT_DISTANCE = 1.5;

beforeAll(readFilesFromDisk);

test.each(["hider", "catcher", "newcomer"] as const)("no shot is shorter than half a second: %s", async (name) => {
  const { pattern, create } = standIns[name];
  const started = await startMatch({ pattern, opening: true });
  const player = create(started);
  const { scene3d } = started.match.mapMgr;
  const cuts: number[] = [];
  let last: Vector3 | undefined;
  for (let tick = 0; tick < OPENING_LENGTH; tick++) {
    player.play();
    await ticks.step();
    const now = scene3d.activeCamera?.transform.position;
    if (now && (!last || now.distanceTo(last) > CUT_DISTANCE)) cuts.push(tick);
    last = now ?? last;
  }
  started.end();
  expect(cuts.length).toBeGreaterThan(3);
  expect(cuts.filter((tick, i) => i > 0 && tick - cuts[i - 1] < SHORTEST_SHOT)).toEqual([]);
});
