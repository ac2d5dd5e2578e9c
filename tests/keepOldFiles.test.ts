import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { afterAll, expect, it } from "vitest";
import { keepOldFiles } from "../scripts/keepOldFiles.ts";

const DAY = 24 * 3600_000;
const folder = mkdtempSync(join(tmpdir(), "builds-"));
afterAll(() => rmSync(folder, { recursive: true }));

it("keeps the scripts and scenes of earlier builds for a week", async () => {
  const build = async (day: number, ...names: string[]) => {
    const next = join(folder, String(day));
    for (const name of names) {
      mkdirSync(dirname(join(next, name)), { recursive: true });
      writeFileSync(join(next, name), String(day));
    }
    const last = readdirSync(folder)
      .map(Number)
      .filter((other) => other < day)
      .toSorted((a, b) => b - a)[0];
    await keepOldFiles(join(folder, String(last)), next, day * DAY);
    return ["scene", "assets"].flatMap((name) => readdirSync(join(next, name)).toSorted());
  };
  await build(1, "scene/hall.ls", "assets/game-a.js");
  expect(await build(3, "scene/tower.ls", "assets/game-b.js")).toEqual([
    "hall.ls",
    "tower.ls",
    "game-a.js",
    "game-b.js",
  ]);
  expect(await build(9, "scene/tower.ls", "assets/game-c.js")).toEqual([
    "hall.ls",
    "tower.ls",
    "game-a.js",
    "game-b.js",
    "game-c.js",
  ]);
  expect(await build(11, "scene/tower.ls", "assets/game-c.js")).toEqual(["tower.ls", "game-b.js", "game-c.js"]);
});
