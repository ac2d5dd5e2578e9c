import type { SkillRow } from "../../core/tables/skill.ts";
import { ReleaseSkill30301 } from "./ReleaseSkill30301.ts";

/** The water horn works as soon as it sounds. */
export class PropSkillHeightCheck extends ReleaseSkill30301 {
  protected override timeOfEffect({ effectDelayTime }: SkillRow): number {
    return effectDelayTime;
  }
}
