const TEXTS: Partial<Record<string, string>> = {
  StandStillAction: "站立",
  StayHiddenAction: "躲藏中",
  MoveToHidePointAction: "移动去躲藏点",
  CallEntityAction: "召唤",
  PatrolAction: "巡逻",
  BossMoveAction: "移动",
  MoveToMachineAction: "移动去水晶",
  MoveToRescueAction: "移动去救援",
};

/** What developers read about an action of this class. */
export function showCurAciton(name: string): string {
  return TEXTS[name] ?? name.replace(/^ReleaseSkill/, "技能");
}
