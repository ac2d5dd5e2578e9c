const names = [
  /** True: the tree is reset when it is activated next. */
  "Reset",

  // Characters of the match
  "SelfEntity",
  "AllEntities",
  "MainRoleEntity",
  "AIRoleEntities",
  "PlayerCampEntities",
  "MonsterCampEntities",
  "BossEntities",
  "CallRobotCampEntities",
  "CallEntity",

  // Things and services of the match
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

  // Memories of the character
  "HidePointMemoryState",
  "MachineMemoryState",
  "RoleMemoryState",

  // Systems of the character
  "AttrSystem",
  "HatredSystem",
  "PropSystem",
  "SkillSystem",
  "StateSystem",

  // Goals of its walks, and whether it has arrived
  "TargetHidePoint",
  "ArriveAtTargetHidePoint",
  "ExTargetHidePoint",
  "TargetMahine",
  "ArriveAtTargetMachine",
  "ArriveAtTargetPortal",
  "ArriveAtTrueDoor",

  // Other characters that it deals with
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

  // Things and skills that it is about to use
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

/** Names of the blackboard's slots. `SlotValues` has their types. */
export const BTDataKey = Object.fromEntries(names.map((name) => [name, name])) as { readonly [K in BTDataKey]: K };
