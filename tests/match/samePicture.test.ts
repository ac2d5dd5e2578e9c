import { expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";

test("two matches of one seed show equal pictures", async () => {
  readFilesFromDisk();
  const places: number[][] = [];
  for (let i = 0; i < 2; i++) {
    const { match, end } = await startMatch({ pattern: PatternType.CatcherIII });
    while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
    await ticks.stepMs(300);
    places.push(match.mapMgr.camera.transform.position.toArray());
    end();
  }
  expect(places[1]).toEqual(places[0]);
});
