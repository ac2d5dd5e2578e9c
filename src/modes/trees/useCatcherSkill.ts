/*
 * Gathers every skill id from a catcher's row into one list, normal attacks first, and leaves
 * undefined ids for `useChosenSkill` to drop.
 */
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { useChosenSkill } from "./useChosenSkill.ts";

/** Uses the chosen skill of a catcher. */
export function useCatcherSkill({
  normalAttack,
  transversionSkill,
  tractionSkill,
  skillID,
}: SkinMonsterRow): BTPrioritySelector {
  return useChosenSkill("SelSkill", [...normalAttack, transversionSkill, tractionSkill, ...skillID]);
}
