import * as v from "valibot";
import { count, goodsCount, ids, pair } from "./fields.ts";
import { keyValueTable } from "./keyValueTable.ts";

const rooms = v.pipe(ids, v.minLength(1));
const sixTexts = v.pipe(v.array(v.string()), v.length(6));
/** Levels of the computer hiders at the machines; the player uses one up too. */
const machineLevels = v.pipe(v.array(v.picklist([1, 2, 3])), v.minLength(4));

/** Settings of the whole game. */
export const global = keyValueTable({
  /** From metres a tick to the speed of the clip. The ends of a range must differ. */
  speedRateRange_roleWalk: pair,
  actionRateRange_roleWalk: pair,
  speedRateRange_roleSneak: pair,
  actionRateRange_roleSneak: pair,
  speedRateRange_roleCrawl: pair,
  actionRateRange_roleCrawl: pair,
  speedRateRange_monsterWalk: pair,
  actionRateRange_monsterWalk: pair,
  speedRateRange_monsterRun: pair,
  actionRateRange_monsterRun: pair,
  speedRateRange_puppetWalk: pair,
  actionRateRange_puppetWalk: pair,

  /** Metres from which nothing is heard. */
  soundParam_range: v.number(),
  /** Least strength of the stick once it leaves its centre, 0 to 1. */
  rockerMinStrength: v.number(),
  /** How far to the right and left a hider can look out of a hide point, in degrees. */
  lookAroundRange: pair,
  /** What a player in a hide point sees of the catcher: metres, whole angle in degrees. */
  fieldOfVisionInSafeBoxForPlayer: pair,
  /** Seconds for which computer hiders stay in a hide point. */
  safeBoxStayTime_default: v.number(),
  /** Potions that a computer hider carries: fewest, most. */
  aiDrinkMedichineLimit: pair,
  /** A soul's strength. A catcher's circle takes 5 of it a second; 0 makes a puppet. */
  soulFeederParam_maxEnergy: v.number(),
  /** Metres at which the called helper's pull breaks. */
  tractionBreakDistance: v.number(),

  /** Crystal machines of a match, and how many of them may stand on the first floor. */
  createOrganRoomNumList_total: count,
  createOrganRoomNumList_firstFloor: v.pipe(v.array(count), v.minLength(1)),
  roomIDList_firstFloor: rooms,
  roomIDList_secondFloor: rooms,
  aiDecryptIDList_hideMode: machineLevels,
  aiDecryptIDList_huntMode: machineLevels,

  /** The tutorial: hide point to learn, gifts at its end, characters to choose from, catcher won. */
  novice_hidePointName: v.string(),
  noviceGuidanceComplete: v.array(goodsCount),
  noviceGuide_roleExperience: v.pipe(ids, v.length(4)),
  noviceGuide_rewardBoss: ids,

  basicExpPerGame: count,
  account_coinsBasic: count,
  account_coinsWin: count,

  /** Passes that a match as the catcher costs; nothing reads yet how many a video gives, and a new player has. */
  bossExpendTrafficPermit: count,
  bossADTrafficPermit: count,
  bossModelPassInitNum: count,

  /**
   * Divination: rounds without the demon at the start (drawn between the two) and after each demon, all rounds, and
   * every how many a golden one comes.
   */
  prizeDrawOpeningSafeTimes: pair,
  prizeDrawWipeOutDevilSafeTimes: count,
  prizeDrawMaxTimes: count,
  prizeDrawRewardDrawTimes: count,

  /** Names of the six grades of hiders and of catchers, and what they mean. */
  hiderDimensionsNoun: sixTexts,
  hiderDimensionsNounExplain: sixTexts,
  hunterDimensionsNoun: sixTexts,
  hunterDimensionsNounExplain: sixTexts,
});
