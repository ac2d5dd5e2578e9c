import { beforeAll, expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";

beforeAll(readFilesFromDisk);

test("a head that turns to a hunter can still be drawn when the hunter or the character is gone", async () => {
  const { match, end } = await startMatch({ seed: 1 });
  await ticks.stepMs(1000);
  const [hider, friend] = match.hiderEntities;
  const [hunter] = match.bossMonsterEntities;
  hunter.hatredSystem.target = hider;
  const heads = [hider, friend, hunter].map(({ animator }) => animator!);
  const draw = () => heads.forEach((head) => head.show());
  draw();
  hunter.destroy();
  expect(draw).not.toThrow();
  end();
  expect(draw).not.toThrow();
});
