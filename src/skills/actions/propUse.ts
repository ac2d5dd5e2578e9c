import { type PropManner, PropSkillAction } from "./PropSkillAction.ts";

/** A prop for its user alone, used in a manner of its own. */
export function propUse(manner: PropManner): typeof PropSkillAction {
  return class extends PropSkillAction {
    protected override readonly manner = manner;
  };
}
