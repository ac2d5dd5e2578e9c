/*
 * Turns the record of a match into points and badges for each hider and for the catcher.
 * `scoreMatch` counts the hiders left and passes every participant on to be paired with rows of
 * two tables: `accountScoreCount` rates the pairs for points, `earnedBadges` those for badges.
 * Nothing is kept between calls.
 */
import { accountScoreCount } from "./accountScoreCount.ts";
import { BadgeId, type EarnedBadge, earnedBadges } from "./earnedBadges.ts";
import type { BossResult, MatchResult, PlayerResult } from "./MatchResult.ts";

export interface Score {
  score: number;
  badges: EarnedBadge[];
}

/** Items of the score table. */
const Hider = { machines: 101, strike: 102, rescues: 103, secondsChased: 104, falls: 105, alive: 106 } as const;
/**
 * Each id must have a row in the score table: `accountScoreCount` reads its fields without
 * checking that it exists.
 */
const Catcher = { machines: 201, damage: 202, hidersLeft: 203 } as const;

type Items = readonly (readonly [id: number, input: number])[];

/** Only the sum is made whole. */
const sumOf = (items: Items): number =>
  Math.floor(items.reduce((sum, [id, input]) => sum + accountScoreCount(id, input), 0));

/**
 * `machines` is the number for the whole match, so all hiders get the same points for it; the
 * badge for solving counts his own `crystalNum`. Seconds go in with their fraction: 10,500 ms
 * count as 10.5.
 */
function scoreHider(hider: PlayerResult, machines: number): Score {
  const alive = hider.isDead ? 0 : 1;
  return {
    score: sumOf([
      [Hider.machines, machines],
      [Hider.strike, hider.Strike],
      [Hider.rescues, hider.rescueNum],
      [Hider.secondsChased, hider.pinMonsterTime / 1000],
      [Hider.falls, hider.collapseNum],
      [Hider.alive, alive],
    ]),
    badges: earnedBadges([
      [BadgeId.survived, alive],
      [BadgeId.solved, hider.crystalNum],
      [BadgeId.rescued, hider.rescueNum],
      [BadgeId.held, hider.contain],
    ]),
  };
}

/**
 * `machines` is used twice: for points, and for the master badge, which is earned when the number
 * is at most the table's limit.
 */
function scoreCatcher(catcher: BossResult, machines: number, hidersLeft: number): Score {
  return {
    score: sumOf([
      [Catcher.machines, machines],
      [Catcher.damage, catcher.monsterCampTotalDamage],
      [Catcher.hidersLeft, hidersLeft],
    ]),
    badges: earnedBadges([
      [BadgeId.master, machines],
      [BadgeId.converted, catcher.soulSuck],
      [BadgeId.knockedDown, catcher.knockout],
      [BadgeId.disturbed, catcher.breakNum],
    ]),
  };
}

/** Points and badges of all who took part. `machines`: how many were lit in the match. */
export function scoreMatch(
  { playerArray, bossInfo }: MatchResult,
  machines: number,
): { hiders: Score[]; catcher: Score } {
  // Whoever escaped counts as left, too, since only the dead are taken out.
  const hidersLeft = playerArray.filter(({ isDead }) => !isDead).length;
  // The scores keep the order of `playerArray`, so the same index belongs to the same hider.
  return {
    hiders: playerArray.map((hider) => scoreHider(hider, machines)),
    catcher: scoreCatcher(bossInfo, machines, hidersLeft),
  };
}
