/*
 * Checks points, grades and badges against the real tables, so a changed table can break these
 * numbers as well as changed code. `score` builds a result from a few deeds and leaves all others
 * at rest.
 */
import { beforeAll, expect, test } from "vitest";
import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { loader } from "../../engine/device/loader.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { getGradeByScoreNType } from "./getGradeByScoreNType.ts";
import type { BossResult, MatchResult, PlayerResult } from "./MatchResult.ts";
import { scoreMatch } from "./scoreMatch.ts";

/**
 * Somebody who did nothing but is alive: that alone gives 200 points.
 */
const idle = {
  isDead: false,
  isUp: true,
  rescueNum: 0,
  pinMonsterTime: 0,
  collapseNum: 0,
  Strike: 0,
  crystalNum: 0,
  contain: 0,
};
const dead = { ...idle, isDead: true };
const quiet = { monsterCampTotalDamage: 0, soulSuck: 0, knockout: 0, breakNum: 0 };

/**
 * `first` changes the first hider only; `others` are the remaining three. The casts allow results
 * that have just the fields which scoring reads.
 */
function score(
  machines: number,
  first: Partial<PlayerResult>,
  others = [idle, idle, idle],
  boss: Partial<BossResult> = {},
) {
  const playerArray = [{ ...idle, ...first }, ...others];
  return scoreMatch({ playerArray, bossInfo: { ...quiet, ...boss } } as unknown as MatchResult, machines);
}

// `init` comes after loading, as the tables must be there by then.
beforeAll(async () => {
  readFilesFromDisk();
  await loader.load(Object.values(CfgPath).map((url) => ({ url, type: "json" })));
  ConfigMgr.instance.init();
});

// The busy one: 200 for two machines, 150 for water, 30 for the rescue, 45 for 45 s, 25 for the
// fall and 200 for being alive make 650. The huge numbers of the last row run into the limits of
// the table.
test.each([
  ["does nothing", 0, {}, 200, "C"],
  ["is dead", 0, { isDead: true }, 0, "D"],
  ["is busy", 2, { rescueNum: 1, pinMonsterTime: 45_000, collapseNum: 1, Strike: 150 }, 650, "A"],
  ["reaches every limit", 4, { rescueNum: 99, pinMonsterTime: 1e9, collapseNum: 99, Strike: 1e9 }, 1700, "SS"],
])("a hider who %s", (_, machines, deeds, points, grade) => {
  const [hider] = score(machines, deeds).hiders;
  expect([hider.score, getGradeByScoreNType(hider.score, false)?.gradeIcon]).toEqual([points, grade]);
});

// Each row is compared with an idle hider, so the 200 points for being alive cancel out, and his
// death shows as -200.
test.each([
  ["a lit machine", 1, {}, 100],
  ["100 points of water", 0, { Strike: 100 }, 100],
  ["a rescue", 0, { rescueNum: 1 }, 30],
  ["10 s with a catcher behind it", 0, { pinMonsterTime: 10_000 }, 10],
  ["a fall", 0, { collapseNum: 1 }, 25],
  ["its death", 0, { isDead: true }, -200],
])("%s changes a hider's points", (_, machines, deeds, points) => {
  const [busy] = score(machines, deeds).hiders;
  const [idle] = score(0, {}).hiders;
  expect(busy.score - idle.score).toBe(points);
});

// The first hider counts among those left: in the second row he and one idle hider make two.
test.each([
  ["nobody left, no machine lit", 0, [dead, dead, dead], { isDead: true }, 0, 1400],
  ["two left, one machine lit", 1, [idle, dead, dead], {}, 1000, 1150],
  ["all left, all machines lit", 4, [idle, idle, idle], {}, 9999, 600],
])("a catcher: %s", (_, machines, others, first, monsterCampTotalDamage, points) => {
  expect(score(machines, first, others, { monsterCampTotalDamage }).catcher.score).toBe(points);
});

// Deeds with a count of 0 give no badge, so the rescue badge is missing. The catcher has badge 9
// without any deed, because it is earned by few machines being lit, and here none is.
test("badges tell what somebody did, and how much of it", () => {
  const { hiders, catcher } = score(0, { crystalNum: 3, contain: 2 }, [dead, idle, idle], { knockout: 2 });
  expect(hiders[0].badges).toEqual([
    { id: 5, count: 1 },
    { id: 6, count: 3 },
    { id: 8, count: 2 },
  ]);
  expect([hiders[1].badges, hiders[2].badges]).toEqual([[], [{ id: 5, count: 1 }]]);
  expect(catcher.badges).toEqual([
    { id: 9, count: 1 },
    { id: 11, count: 2 },
  ]);
});
