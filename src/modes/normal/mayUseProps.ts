import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Whether a hider's hands are free for what it carries: nothing else can be used before it has worked. */
export function mayUseProps({ stateSystem, bttree }: GameEntity): boolean {
  const isHeld =
    !stateSystem.isUp ||
    stateSystem.isHide ||
    stateSystem.isControlMachine ||
    stateSystem.isBeControl ||
    stateSystem.canBreakSkillBehavior();
  const use = bttree?.database.getDataByName("SelSkill");
  return !isHeld && (!use || use.isEffect);
}
