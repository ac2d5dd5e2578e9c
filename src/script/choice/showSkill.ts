import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Picture } from "../../engine/stage/Picture.ts";

/** Shows icon, name, cool-down and description of a skill. */
export function showSkill(id: number, icon: Picture, name: Label, rest: Label, description: Label): void {
  const skill = ConfigMgr.instance.getSkillById(id);
  if (!skill) return;
  icon.skin = ConfigMgr.instance.getSkillIconById(id);
  name.text = skill.skillShowName;
  rest.text = `${skill.cdTime / 1000}秒`;
  description.text = skill.skillPresentation;
}
