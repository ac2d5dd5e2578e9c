import { SkillBtnUI } from "../../ui/item/SkillBtnUI.ts";
import { coolDownButton } from "../hud/buttons/coolDownButton.ts";
import { shakeHead } from "../hud/buttons/shakeHead.ts";

/** Button of the skill that belongs to the skin. */
export class SkillBtn extends coolDownButton(SkillBtnUI, { pie: { x: 43, y: 43, radius: 50 } }) {
  stopSkill = false;

  /** Disables the button, or enables it again. */
  OnStopSkill(stop: boolean): void {
    this.stopSkill = this.noSkillicon.visible = stop;
  }

  override resetBtnState(): void {
    super.resetBtnState();
    this.OnStopSkill(false);
  }

  override onClick(): void {
    if (this.stopSkill) shakeHead(this.btn);
    else super.onClick();
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/SkillBtn": SkillBtn;
  }
}
