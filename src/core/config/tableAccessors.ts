import { field, list, row, text, whole } from "./readers.ts";

/** Accessors for tables, rows and fields. */
export const tableAccessors = {
  getAccountGradeCfg: whole("accountGrade"),
  getAccountScoreCfg: whole("accountScore"),
  getAiDecryptCfg: whole("ai_decrypt"),
  getbadageCfg: whole("badge"),
  getbountyTaskReceivePhaseCfg: whole("bountyTaskReceivePhase"),
  getDailyTaskRewardCfg: whole("dailyTaskReward"),
  getDeedDecisionCfg: whole("deedDecision"),
  getDivinationCfg: whole("divination"),
  getDivinationPoolControlCfg: whole("divinationPoolControl"),
  divinationRoleDebrisCfg: whole("divinationRoleDebris"),
  getDynamicDifficultyCfg: whole("dynamicDifficulty"),
  getEnmityTriggerCfg: whole("enmityTrigger"),
  getGlobalCfg: whole("global"),
  /** @agreed */
  getGoodsCfg: whole("goods"),
  getHidePunishmentCfg: whole("hidePunishment"),
  getLoadingTipsCfg: whole("loadingTips"),
  getMasteryCfg: whole("mastery"),
  getMonsterCfg: whole("monster"),
  getOrganCfg: whole("organ"),
  getPackagePoolsCfg: whole("packagePools"),
  getPlayerLevelCfg: whole("playerLevel"),
  getPropCfg: whole("prop"),
  getRoleCfg: whole("role"),
  getShareRewardCfg: whole("business_global"),
  getSkinChipsCfg: whole("skinChips"),
  getSkinMonsterCfg: whole("skinMonster"),
  /** @agreed */
  getSkinRoleCfg: whole("skinRole"),
  /** @agreed */
  getSoundGeneralCfg: whole("soundGeneral"),
  getWelfarePropcfg: whole("welfareProp"),

  getbountyTaskArr: list("bountyTask"),
  getDailysignArrCfg: list("signIn"),
  getDailyTaskArr: list("dailyTask"),
  getSkinMonsterArr: list("skinMonster"),

  /** @agreed */
  getAiManagementCfgById: row("aiManagement"),
  getBuffCfgById: row("buff"),
  getBulletCfg: row("bullet"),
  getDivinationPoolCfg: row("divinationPool"),
  getEffectCfgById: row("effect"),
  getGoodsCfgById: row("goods"),
  getModeCfgById: row("mode"),
  getMonsterCfgById: row("monster"),
  getPlayerLevelCfgById: row("playerLevel"),
  getPopupWindowCfgById: row("taldraPopupWindow"),
  getProbationCfgById: row("probation"),
  getPropCfgById: row("prop"),
  getRoleCfgById: row("role"),
  getSceneCfgById: row("scene"),
  getSkillById: row("skill"),
  getSkinChipsById: row("skinChips"),
  getSkinMonsterCfgById: row("skinMonster"),
  getSkinRoleCfgById: row("skinRole"),

  getannunCiation: field("annunCiation", "content"),
  getGoodNameById: text("goods", "goodsName"),
  getGoodsLogicNameById: text("goods", "goodsLogicName"),

  // Names of effect prefabs
  getSkillReleaseEffectNameById: text("skill", "releaseEffect"),
  getSkillperformEffectNameById: text("skill", "performEffect"),
  getSkillHitEffectNameById: text("skill", "hitEffect"),
  getBuffEffectName: text("buff", "specialEffects"),
  getbuffStartEffectNameById: text("buff", "buffStartEffect"),
  getBuffEndEffectName: text("buff", "buffEndEffect"),
  getBulletEffectNameById: text("bullet", "bulletSpecialEffects"),

  // Nodes of a scene, and its keys in the table of map points
  /** @agreed */
  getSceneNavMeshWall: field("scene", "navMeshWall"),
  /** @agreed */
  getSceneCameraWall: field("scene", "camerawall"),
  getSceneHidePointKey: field("scene", "hidePointKey"),
  getSceneMachinePointKey: field("scene", "machinePointKey"),
  getSceneAdditionalExplorePointKey: field("scene", "additionalExplorePointKey"),
  getSceneEscapeDoorKey: field("scene", "escapeDoor"),
  getSceneAiRolePlaceKey: field("scene", "aiRolePlace"),
  getScenePatrolPointBossKey: field("scene", "patrolPointBossKey"),
  getScenePatrolPointSmallKey: field("scene", "patrolPointSmallKey"),
};
