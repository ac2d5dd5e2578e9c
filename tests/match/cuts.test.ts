import { beforeAll, expect, test } from "vitest";
import { standIns } from "../../dev/standIns/standIns.ts";
import { startMatch } from "../../dev/startMatch.ts";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";

/** Length of the openings and of the guided match's first films, in ticks. */
const LENGTH = 35 * 60;
/** Least length of a shot, in ticks. */
const SHORTEST = 30;
/** Distance that no camera covers within a tick, in metres. */
const CUT = 1.5;

beforeAll(readFilesFromDisk);

test.each(["hider", "catcher", "newcomer"] as const)(
  "no other place flashes up between two scenes: %s",
  async (name) => {
    const { pattern, create } = standIns[name];
    const started = await startMatch({ pattern, opening: true });
    const player = create(started);
    const { scene3d } = started.match.mapMgr;
    const cuts: number[] = [];
    let last: Vector3 | undefined;
    for (let tick = 0; tick < LENGTH; tick++) {
      player.play();
      await ticks.step();
      const now = scene3d.activeCamera?.transform.position;
      if (now && (!last || now.distanceTo(last) > CUT)) cuts.push(tick);
      last = now ?? last;
    }
    started.end();
    expect(cuts.length).toBeGreaterThan(3);
    expect(cuts.filter((tick, i) => i > 0 && tick - cuts[i - 1] < SHORTEST)).toEqual([]);
  },
);
