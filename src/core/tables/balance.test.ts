import { expect, test } from "vitest";
import { tablesOnDisk } from "./tablesOnDisk.ts";

const { global, organ, buff, effect, effectControl, skill, aiManagement, skinRole, skinMonster, scenesInfo } =
  tablesOnDisk;
const { goods, skinChips, divinationRoleDebris } = tablesOnDisk;

test("ranges aren't empty, which would divide the speed of clips by zero", () => {
  const ranges = Object.values(global).filter((row) => /^(speed|action)RateRange_/.test(row.key));
  expect(ranges).toHaveLength(12);
  for (const { key, value } of ranges) expect(new Set([value].flat()).size, key).toBe(2);
});

test("computer players have enough characters to choose from", () => {
  const characters = new Set(aiManagement[1].skinRoleID.map((id) => skinRole[id].roleID));
  expect(characters.size).toBeGreaterThanOrEqual(5);
});

test("each hit reaction ends", () => {
  const endless = Object.values(skill).filter((row) => row.hitActionTime === 0);
  expect(endless.map((row) => row.id)).toEqual([]);
});

/** `buffType` of buffs that slow down their bearer. */
const SLOWING = 215;

test("slowed down twice, a catcher still walks forwards", () => {
  const slows = Object.values(buff).filter(({ buffType }) => buffType === SLOWING);
  expect(slows.length).toBeGreaterThan(1);
  for (const first of slows) {
    for (const second of slows) {
      expect(effectControl[second.buffType].replace, `${second.buffName} after ${first.buffName}`).toContain(
        first.buffType,
      );
    }
    const share = first.createEffectID.flatMap((id) => [effect[id].effectValue1, effect[id].effectValue2]).flat();
    expect(Math.min(...share)).toBeGreaterThan(-1);
  }
});

test("buff types that remove each other are listed on both sides", () => {
  const oneSided = Object.values(effectControl).flatMap(({ id: [type], lowPriority }) =>
    lowPriority
      .filter((other) => !effectControl[other].highPriority.includes(type))
      .map((other) => `${type} → ${other}`),
  );
  expect(oneSided).toEqual([]);
});

test("fragments of all craftable characters can be won", () => {
  const foretold = new Set(Object.values(divinationRoleDebris).map((sign) => sign.goodId));
  const unreachable = Object.values(skinChips).filter(({ id, roleID }) => {
    const skin = skinRole[roleID] ?? skinMonster[roleID];
    return goods[roleID].ifLimit === 0 && skin.adTryOutRewardNum === 0 && !foretold.has(id);
  });
  expect(unreachable).toEqual([]);
});

test("a machine needs several perfect presses, and a miss never resets it", () => {
  expect(Math.max(...organ.optimumAreaPaceValue.value)).toBeLessThan(1);
  expect(Math.min(...organ.defectiveAreaPaceValue.value)).toBeGreaterThan(-1);
});

test.each(["5_PatrolPointBoss_1", "5_PatrolPointBoss_2", "5_PatrolPointSmall_1"] as const)(
  "%s visits all its points in a loop",
  (key) => {
    const points = scenesInfo[key].PathPoint;
    const visited = new Set<number>();
    for (let at = 1; !visited.has(at); at = points[at].nextPoint[0] || 1) visited.add(at);
    expect(visited.size).toBe(points.length - 1);
  },
);
