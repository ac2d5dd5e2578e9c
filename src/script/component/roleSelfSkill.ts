import { roleSelfSkillUI } from "../../ui/item/roleSelfSkillUI.ts";
import { coolDownButton } from "../hud/buttons/coolDownButton.ts";

const look = { pie: { x: 89, y: 89, radius: 100 }, sound: "skillButtonHider" };

/** Button of the character's own skill. */
export class roleSelfSkill extends coolDownButton(roleSelfSkillUI, look) {
  override showBtn(show: boolean): void {
    this.visible = this.btn.visible = show;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/roleSelfSkill": roleSelfSkill;
  }
}
