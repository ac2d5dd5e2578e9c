/*
 * Covers both halves of rewarding a match: `matchRewards` makes the list of entries, and
 * `grantMatchRewards` shares it out between the backpack and the player. The first half needs no
 * tables, because the grade rows are written here; the second opens them from disk to learn a
 * newcomer's first character.
 */
import { expect, test, vi } from "vitest";
import { openTablesFromDisk } from "../../../dev/openTablesFromDisk.ts";
import { CurrencyId } from "../../account/CurrencyId.ts";
import { gatePass } from "../../account/gatePass.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { AccountGradeRow } from "../../core/tables/accountGrade.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { grantMatchRewards } from "./grantMatchRewards.ts";
import { MatchGain } from "./MatchGain.ts";
import { matchRewards } from "./matchRewards.ts";

/**
 * An `extraRewardId` of 0 means that there is no extra reward.
 */
const usual = { deturCoins: 880, extraRewardId: 0, extraRewardNum: 0 };
const best = { ...usual, extraRewardId: gatePass, extraRewardNum: 1 };
/**
 * The id of the fragments is the skin's id with 01 put after it: 100202 becomes 10020201.
 */
const onTrial = { NowTryID: 100202, NowTryOutRewardNum: 3 };

test.each([
  ["experience, gold and mastery", usual, {}, []],
  ["a gate pass for the best", best, {}, [{ id: gatePass, num: 1 }]],
  ["fragments of a skin on trial", usual, onTrial, [{ id: 10020201, num: 3 }]],
  ["none of one that is the player's by now", usual, { ...onTrial, hasSkin: () => true }, []],
  ["none where the table says none", usual, { ...onTrial, NowTryOutRewardNum: 0 }, []],
])("a match gives %s", (_, grade, player, more) => {
  // By default no skin is on trial, which -1 stands for. `player` is spread last so that a row can
  // replace these values.
  const whom = { NowTryID: -1, NowTryOutRewardNum: -1, hasSkin: () => false, ...player };
  const rewards = matchRewards(whom as unknown as PlayerService, grade as AccountGradeRow);
  expect(rewards).toEqual([
    { id: MatchGain.EXPERIENCE, num: 1 },
    { id: CurrencyId.gold, num: 880 },
    ...more,
    { id: MatchGain.MASTERY, num: 1 },
  ]);
});

test("experience and a newcomer's first character are no goods that lie in the backpack", async () => {
  await openTablesFromDisk();
  const [skin] = ConfigMgr.instance.getGlobalCfg().noviceGuide_roleExperience.value;
  // `addRoleSkin` is a mock that adds nothing, so an empty `roleSkins` at the end shows that the
  // newcomer's old list was cleared.
  const player = { isnoviciate: true, roleSkins: [100302], curSkin: 0, addGameExp: vi.fn(), addRoleSkin: vi.fn() };
  const grant = vi.fn();
  const goods = [
    { id: CurrencyId.gold, num: 880 },
    { id: gatePass, num: 1 },
  ];
  const others = [
    { id: MatchGain.EXPERIENCE, num: 1 },
    { id: skin, num: 1 },
    { id: MatchGain.MASTERY, num: 1 },
  ];
  // The goods come last here, yet `grant` must receive them alone, in one call and in their order.
  // This player has no `addRoleProficiency`, so the mastery entry passes only while `GameMgr`
  // holds no role.
  grantMatchRewards({ player: player as unknown as PlayerService, grant }, [...others, ...goods], 60);
  expect(grant.mock.calls).toEqual([[goods]]);
  expect([
    player.addGameExp.mock.calls.length,
    player.addRoleSkin.mock.calls,
    player.curSkin,
    player.roleSkins,
  ]).toEqual([1, [[skin]], skin, []]);
});
