const names = [
  /** The tree starts afresh when it is activated next. */
  "Reset",

  // Who there is
  "SelfEntity",
  "AllEntities",
  "MainRoleEntity",
  "AIRoleEntities",
  "PlayerCampEntities",
  "MonsterCampEntities",
  "BossEntities",
  "CallRobotCampEntities",
  "CallEntity",

  // What there is
  "PropEntities",
  "Machines",
  "HidePoints",
  "PatrolPathCfg",
  "MonsterStandBy",
  "MapMgr",
  "MainCamera",
  "GameViewMgr",
  "GameManager",
  "KeyBoradInput",

  // What the character knows
  "HidePointMemoryState",
  "MachineMemoryState",
  "RoleMemoryState",

  // Its systems
  "AttrSystem",
  "HatredSystem",
  "PropSystem",
  "SkillSystem",
  "StateSystem",

  // Where it wants to go, and whether it is there
  "TargetHidePoint",
  "ArriveAtTargetHidePoint",
  "ExTargetHidePoint",
  "TargetMahine",
  "ArriveAtTargetMachine",
  "ArriveAtTargetPortal",
  "ArriveAtTrueDoor",

  // Whom it deals with
  "AbsortTarget",
  "AbsorbOrder",
  "TreatTarget",
  "BeControlByTarget",
  "substituteTarget",
  "lockAttkTarget",
  "ScareTarget",
  "fallTarget",
  "pretracTarget",
  "tracTarget",
  "transTarget",
  "RobotFollowBoss",

  // What it is about to use
  "IsPickAni",
  "PickProp",
  "SelSkill",
  "PreReleaseSkill",
  "transSkill",
  "tractionSkill",
  "roleSelfSkill",
  "callRoBot",
  "canCall",
  "DangerousStateVisible",
] as const;

export type BTDataKey = (typeof names)[number];

/** Names of the blackboard's slots. What they hold stands in `SlotValues`. */
export const BTDataKey = Object.fromEntries(names.map((name) => [name, name])) as { readonly [K in BTDataKey]: K };
