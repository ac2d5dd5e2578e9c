import * as v from "valibot";
import { count, goodsCount, ids, ms, pair } from "./fields.ts";
import { keyValueTable } from "./keyValueTable.ts";

const rooms = v.pipe(ids, v.minLength(1));
const sixTexts = v.pipe(v.array(v.string()), v.length(6));
/** Levels of the computer hiders at machines; the player takes one, too. */
const machineLevels = v.pipe(v.array(v.picklist([1, 2, 3])), v.minLength(4));

/** Settings of the whole game. */
export const global = keyValueTable({
  /** Maps speeds in metres per tick to speeds of the clips. The limits of a range must differ. */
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

  /** Hearing distance of sounds in metres. */
  soundParam_range: v.number(),
  /** Minimum deflection of the stick outside its centre, from 0 to 1. */
  rockerMinStrength: v.number(),
  /** Angles to the right and left for looking out of a hide point, in degrees. */
  lookAroundRange: pair,
  /** View of the catcher from a hide point: distance in metres, full angle in degrees. */
  fieldOfVisionInSafeBoxForPlayer: pair,
  /** Time that computer hiders stay in a hide point, in seconds. */
  safeBoxStayTime_default: v.number(),
  /** Minimum and maximum number of potions for a computer hider. */
  aiDrinkMedichineLimit: pair,
  /** Maximum energy of a soul. A catcher's circle takes 5 per second; at 0 the hider becomes a puppet. */
  soulFeederParam_maxEnergy: v.number(),
  /** Distance and difference in height at which a catcher's tow breaks, in metres. */
  tractionBreakDistance: v.number(),
  tractionBreakHeight: v.number(),
  /** Recovery after a blow that hit nobody, in ms. */
  missRecoveryTime: ms,

  /** Distance at which a computer hider runs from any catcher that it sees, in metres. */
  hiderFleeDistance: v.number(),
  /** Distance at which it stops running, in metres. */
  hiderSafeDistance: v.number(),
  /** Distance at which the ways of a computer hider begin to avoid a hunter, in metres. */
  hiderHearingDistance: v.number(),
  /** Distance up to which they go on avoiding it, in metres. */
  hiderAvoidanceDistance: v.number(),
  /** Time for which a computer hider avoids its last hide point, in ms. */
  hidePointAvoidanceTime: ms,
  /** Time for which it avoids the place where it met a hunter, in ms. */
  dangerAvoidanceTime: ms,
  /** Time for which it avoids a machine that it gave up because of a hunter, in ms. */
  machineAvoidanceTime: ms,
  /** Largest share of the health at which a computer hider drinks a potion. */
  aiDrinkMedicineHealth: v.number(),
  /** Duration of a rescue in seconds. */
  rescueTime: v.number(),
  /** Time for which another hider has to be hated more before a catcher turns to it, in ms. */
  catcherTargetSwitchDelay: ms,
  /** Time for which a computer catcher looks around where it lost its prey, in ms. */
  catcherSearchTime: ms,
  /** Time at the start of a match in which hiders have no own skills, in ms. */
  hiderSkillBlockTime: ms,
  /** Number of hiders left at which machines get easier. */
  easyModeHiders: count,
  /** Misses in a row after which a machine pushes a hider away. */
  machineMaxMisses: count,

  /** Number of crystal machines in a match. */
  createOrganRoomNumList_total: count,
  /** Possible numbers of machines on the first floor. */
  createOrganRoomNumList_firstFloor: v.pipe(v.array(count), v.minLength(1)),
  roomIDList_firstFloor: rooms,
  roomIDList_secondFloor: rooms,
  aiDecryptIDList_hideMode: machineLevels,
  aiDecryptIDList_huntMode: machineLevels,

  /** Tutorial: its hide point, rewards, characters to choose from, and the catcher won. */
  novice_hidePointName: v.string(),
  noviceGuidanceComplete: v.array(goodsCount),
  noviceGuide_roleExperience: v.pipe(ids, v.length(4)),
  noviceGuide_rewardBoss: ids,

  basicExpPerGame: count,
  account_coinsBasic: count,
  account_coinsWin: count,

  /** Passes for a match as the catcher. Unused so far: passes for a video, and of a new player. */
  bossExpendTrafficPermit: count,
  bossADTrafficPermit: count,
  bossModelPassInitNum: count,

  /**
   * Divination: range of rounds without the demon at the start, rounds without it after each demon, number of rounds,
   * and interval of golden rounds.
   */
  prizeDrawOpeningSafeTimes: pair,
  prizeDrawWipeOutDevilSafeTimes: count,
  prizeDrawMaxTimes: count,
  prizeDrawRewardDrawTimes: count,

  /** Names and descriptions of the six abilities of hiders and catchers. */
  hiderDimensionsNoun: sixTexts,
  hiderDimensionsNounExplain: sixTexts,
  hunterDimensionsNoun: sixTexts,
  hunterDimensionsNounExplain: sixTexts,
});
