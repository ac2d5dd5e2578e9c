import { expect, test } from "vitest";
import { skillHabits } from "../../ai/ownSkills/skillHabits.ts";
import type { Tables } from "./tableSchemas.ts";
import { tablesOnDisk } from "./tablesOnDisk.ts";

type Key = keyof Tables;
type Link = [from: Key, field: string, ...to: Key[]];

/** Fields with ids or lists of ids, and the tables that must contain them. "" and 0 mean none. */
const links: Link[] = [
  ["role", "skinID", "skinRole"],
  ["role", "puppetID", "monster"],
  ["monster", "skinID", "skinMonster"],
  ["skinRole", "roleID", "role"],
  ["skinRole", "SpecialSkill", "skill"],
  ["skinRole", "skillID", "skill"],
  ["skinMonster", "monsterID", "monster"],
  ["skinMonster", "normalAttack", "skill"],
  ["skinMonster", "transversionSkill", "skill"],
  ["skinMonster", "tractionSkill", "skill"],
  ["skinMonster", "skillID", "skill"],
  ["skinMonster", "summonSkill", "skill"],
  ["skinMonster", "monsterSummon", "monster"],
  ["skinMonster", "monsterSummonSkin", "skinMonster"],
  ["skill", "effectID", "effect"],
  ["skill", "buffID", "buff"],
  ["skill", "selfBuffID", "buff"],
  ["skill", "bulletID", "bullet"],
  ["bullet", "createEffectID", "effect"],
  ["bullet", "createBuffID", "buff"],
  ["buff", "createEffectID", "effect"],
  ["buff", "buffType", "effectControl"],
  ["effectControl", "id", "effectControl"],
  ["effectControl", "highPriority", "effectControl"],
  ["effectControl", "lowPriority", "effectControl"],
  ["effectControl", "replace", "effectControl"],
  ["effectControl", "superposition", "effectControl"],
  ["prop", "id", "goods"],
  ["prop", "skillID", "skill"],
  ["aiManagement", "skinRoleID", "skinRole"],
  ["aiManagement", "skinBossID", "skinMonster"],
  ["goods", "repeatGainDecomposeToId", "goods"],
  ["goods", "recycleGain", "goods"],
  ["goods", "probationCardId", "probation"],
  ["probation", "id", "goods"],
  ["probation", "value", "skinRole", "skinMonster"],
  ["skinChips", "id", "goods"],
  ["skinChips", "roleID", "skinRole", "skinMonster"],
  ["signIn", "vip_goodsID", "goods"],
  ["dailyTaskReward", "goodsID", "goods"],
  ["bountyTask", "rewardId", "goods"],
  ["playerLevel", "awardGoodId", "goods"],
  ["playerLevel", "awardGoodId2", "goods"],
  ["accountGrade", "extraRewardId", "goods"],
  ["business_global", "value", "goods"],
  ["welfareProp", "jackpotId", "packagePools"],
  ["divination", "normalJackpot", "divinationPool"],
  ["divinationRoleDebris", "goodId", "skinChips"],
  ["role", "gaspInHidingVoice", "soundGeneral"],
  ["role", "fallSound", "soundGeneral"],
  ["skinRole", "hitSound", "soundGeneral"],
  ["skinMonster", "hitSound", "soundGeneral"],
  ["skinMonster", "appearanceSound", "soundGeneral"],
  ["skinMonster", "nearNoWallSteps", "soundGeneral"],
  ["skinMonster", "nearWallSteps", "soundGeneral"],
  ["skinMonster", "farSteps", "soundGeneral"],
  ["skill", "attackSound", "soundGeneral"],
  ["skill", "hitSound", "soundGeneral"],
  ["skill", "latterSound", "soundGeneral"],
  ["skill", "effectSoundOfProp_start", "soundGeneral"],
  ["skill", "effectSoundOfProp_End", "soundGeneral"],
  ["buff", "buffStartSound", "soundGeneral"],
  ["buff", "buffEndSound", "soundGeneral"],
  ["prop", "peripheralSound", "soundGeneral"],
];

/** Ids of a value; for lists of [id, number] pairs the first entries. */
function idsIn(value: unknown): (number | string)[] {
  const ids = [value].flat().map((entry) => (Array.isArray(entry) ? entry[0] : entry));
  return ids.filter((id) => id !== undefined && id !== "" && id !== 0);
}

test.each(links)("%s.%s refers to rows of %s", (from, field, ...to) => {
  const dangling = Object.entries(tablesOnDisk[from]).flatMap(([key, row]) =>
    idsIn((row as Record<string, unknown>)[field])
      .filter((id) => !to.some((table) => id in tablesOnDisk[table]))
      .map((id) => `${key} → ${id}`),
  );
  expect(dangling).toEqual([]);
});

test("prizes and prices refer to goods", () => {
  const { packagePools, divinationPool, welfareProp, goods } = tablesOnDisk;
  const prizes = [packagePools, divinationPool].flatMap((pools) => Object.values(pools).flat());
  const signFragment = 105;
  const ids = [...prizes.map((prize) => prize.goodsID), ...Object.values(welfareProp).map((draw) => draw.expend[0])];
  expect(ids.filter((id) => id !== signFragment && !(id in goods))).toEqual([]);
});

test("settings refer to existing rows", () => {
  const { global, goods, skinRole, ai_decrypt, dynamicDifficulty, scenesInfo } = tablesOnDisk;
  const levels = [
    ...global.aiDecryptIDList_hideMode.value,
    ...global.aiDecryptIDList_huntMode.value,
    ...Object.values(dynamicDifficulty).flatMap((rows) => rows.flatMap((row) => row.aiIDSet)),
  ];
  expect(levels.filter((level) => !(level in ai_decrypt))).toEqual([]);
  expect(global.noviceGuidanceComplete.value.filter(([id]) => !(id in goods))).toEqual([]);
  expect(global.noviceGuide_roleExperience.value.filter((id) => !(id in skinRole))).toEqual([]);
  expect(scenesInfo["0_HidePoint"]).toHaveProperty(global.novice_hidePointName.value);
  const rooms = [...global.roomIDList_firstFloor.value, ...global.roomIDList_secondFloor.value];
  expect(rooms.filter((room) => !(room in scenesInfo["5_StatuePoint"]))).toEqual([]);
});

test("characters in `skillHabits` exist in the table", () => {
  const names = new Set(Object.values(tablesOnDisk.role).map(({ name }) => name));
  expect(
    Object.values(skillHabits).flatMap((characters) => [...characters].filter((name) => !names.has(name))),
  ).toEqual([]);
});
