import type { SaveField } from "./startValues.ts";

/** What goes to the server together. Every other field of the save travels as `roleInfo`. */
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

/** Belongs to one device: another one's login must not replace it. */
export const deviceFields: readonly string[] = ["_loginToken", "_LastloginTokenDate", "_userId"];
