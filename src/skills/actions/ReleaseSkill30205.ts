import { PropSkillAction, type PropManner } from "./PropSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** True sight comes at once: the player needn't wait for the end of the gesture, and can't break it off. */
export class ReleaseSkill30205 extends PropSkillAction {
  protected override readonly manner: PropManner = { breaks: "late", shines: "hand" };

  protected override endOfClip(use: SkillUse): number {
    return this.isMainRole() ? this.timeOfEffect(use.row) : super.endOfClip(use);
  }
}
