/*
 * Turns a list of skill ids into a selector guarded by `holds(slot)`, with one action per usable
 * id in the order given.
 */
import { SelfSkillUsableCondition } from "../../ai/conditions/SelfSkillUsableCondition.ts";
import { SkillIdCondition } from "../../ai/conditions/SkillIdCondition.ts";
import { skillClasses } from "../../framework/records/skillClasses.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { firstOf } from "./firstOf.ts";
import { holds } from "./holds.ts";

/** Uses the skill in a slot. Skills without a class are left out. */
export function useChosenSkill(
  slot: "SelSkill" | "roleSelfSkill",
  ids: readonly (number | undefined)[],
): BTPrioritySelector {
  const Condition = slot === "SelSkill" ? SkillIdCondition : SelfSkillUsableCondition;
  // Compares with undefined, so an id of 0 would stay.
  const known = ids.filter((id) => id !== undefined);
  const uses = known.flatMap((id) => {
    const Use = skillClasses.action(id);
    // Each action gets its own condition, bound to the same id.
    return Use ? [new Use(new Condition(id))] : [];
  });
  return firstOf(holds(slot), uses);
}
