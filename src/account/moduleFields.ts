import type { SaveField } from "./startValues.ts";

/** Modules of the save on the server. All other fields are in `roleInfo`. */
export const moduleFields = {
  currencyInfo: ["_gold", "_diamond"],
  skinInfo: [
    "_rolePuzzlePieces",
    "_roleSkins",
    "_monsterSkins",
    "_tryRoleSkins",
    "_tryMonsterSkins",
    "_curSkin",
    "_curMonsterSkin",
    "_curTryRoleSkin",
    "_curTryMonsterSkin",
    "_freeToPlayRoleLimitTimes",
  ],
  activityInfo: [
    "_sign",
    "_canSign",
    "_moneyTaskRw",
    "_LevelTaskRw",
    "_LevelTaskVideoRw",
    "_dailyTaskRw",
    "_dailyTaksExpRw",
    "_collectMoney",
  ],
  taskInfo: [
    "_dailyLogin",
    "_dailyWinTimes",
    "_dailyRescueTimes",
    "_dailyConvertPuppetTimes",
    "_dailyLitStatueTimes",
    "_dailyStruggleOut",
    "_dailyKnockDown",
    "_dailyHideMode",
    "_dailyHuntMode",
    "_dailyPerfectEndOfHideMode",
    "_dailySummon",
    "_dailyTaskExp",
    "_dailyHideTimes",
  ],
  fesActInfo: ["_PartyTaskRw", "_firstZhanbu", "_firstEmo", "_hasOneskin", "_hasTwoskin", "_firstDraw"],
  itemInfo: ["_props"],
} satisfies Record<string, SaveField[]>;

/** Fields that are never sent, since they belong to a device. */
export const deviceFields: readonly string[] = ["_loginToken", "_LastloginTokenDate", "_userId"];
