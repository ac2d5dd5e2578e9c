import type * as v from "valibot";
import type { CfgPath } from "../CfgPath.ts";
import { accountGrade } from "./accountGrade.ts";
import { accountScore } from "./accountScore.ts";
import { actionHide } from "./actionHide.ts";
import { ai_decrypt } from "./ai_decrypt.ts";
import { aiManagement } from "./aiManagement.ts";
import { annunCiation } from "./annunCiation.ts";
import { badge } from "./badge.ts";
import { bountyTask } from "./bountyTask.ts";
import { bountyTaskReceivePhase } from "./bountyTaskReceivePhase.ts";
import { buff } from "./buff.ts";
import { bullet } from "./bullet.ts";
import { business_global } from "./business_global.ts";
import { dailyTask } from "./dailyTask.ts";
import { dailyTaskReward } from "./dailyTaskReward.ts";
import { deedDecision } from "./deedDecision.ts";
import { divination } from "./divination.ts";
import { divinationPool } from "./divinationPool.ts";
import { divinationPoolControl } from "./divinationPoolControl.ts";
import { divinationRoleDebris } from "./divinationRoleDebris.ts";
import { dynamicDifficulty } from "./dynamicDifficulty.ts";
import { effect } from "./effect.ts";
import { effectControl } from "./effectControl.ts";
import { emptyTable } from "./emptyTable.ts";
import { enmityTrigger } from "./enmityTrigger.ts";
import { global } from "./global.ts";
import { goods } from "./goods.ts";
import { hidePunishment } from "./hidePunishment.ts";
import { level } from "./level.ts";
import { loadingTips } from "./loadingTips.ts";
import { mastery } from "./mastery.ts";
import { mode } from "./mode.ts";
import { monster } from "./monster.ts";
import { nickname } from "./nickname.ts";
import { organ } from "./organ.ts";
import { packagePools } from "./packagePools.ts";
import { playerLevel } from "./playerLevel.ts";
import { probation } from "./probation.ts";
import { prop } from "./prop.ts";
import { role } from "./role.ts";
import { scene } from "./scene.ts";
import { scenesInfo } from "./scenesInfo.ts";
import { signIn } from "./signIn.ts";
import { skill } from "./skill.ts";
import { skinChips } from "./skinChips.ts";
import { skinMonster } from "./skinMonster.ts";
import { skinRole } from "./skinRole.ts";
import { soundGeneral } from "./soundGeneral.ts";
import { taldraPopupWindow } from "./taldraPopupWindow.ts";
import { welfareProp } from "./welfareProp.ts";

/** Schemas of the data tables. */
export const tableSchemas = {
  ai_decrypt,
  organ,
  monster,
  role,
  vipCfg: emptyTable,
  global,
  enmityTrigger,
  scene,
  skinMonster,
  skinRole,
  buff,
  bullet,
  effect,
  mode,
  skill,
  prop,
  aiManagement,
  scenesInfo,
  boxInfo_100: emptyTable,
  boxInfo_103: emptyTable,
  boxInfo_104: emptyTable,
  boxInfo_105: emptyTable,
  signIn,
  actionHide,
  goods,
  roleMonologue: emptyTable,
  dailyTask,
  dailyTaskReward,
  turntableDraw: emptyTable,
  effectControl,
  nickname,
  hidePunishment,
  soundGeneral,
  devilCompass: emptyTable,
  devilCompassPool: emptyTable,
  accountScore,
  accountGrade,
  eggTwistingMachine: emptyTable,
  numMatchIcon: emptyTable,
  mastery,
  mall: emptyTable,
  playerLevel,
  level,
  welfare: emptyTable,
  welfareProp,
  packagePools,
  bountyTask,
  skinChips,
  raveParty: emptyTable,
  ravePartyForExchange: emptyTable,
  divination,
  divinationPool,
  divinationPoolControl,
  divinationRoleDebris,
  bountyTaskReceivePhase,
  taldraPopupWindow,
  brastowShare: business_global,
  probation,
  dynamicDifficulty,
  deedDecision,
  boxPool: emptyTable,
  blindBox: emptyTable,
  blindBoxControl: emptyTable,
  exchangeMAF: emptyTable,
  lantemMAF: emptyTable,
  taskMAF: emptyTable,
  weightPool: emptyTable,
  loadingTips,
  annunCiation,
  badge,
  business_global,
} satisfies Record<keyof typeof CfgPath, v.GenericSchema>;

/** Types of the data tables. */
export type Tables = { [Key in keyof typeof tableSchemas]: v.InferOutput<(typeof tableSchemas)[Key]> };
