import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { hudParts } from "../../world/scenes/hudParts.ts";
import { PlayerButtons } from "../play/PlayerButtons.ts";

const CANNOT = "当前无法使用技能";
const CANNOT_SNEAK = "当前不可操作";

/** Buttons for the hider's skills, and for sneaking. */
export class SkillButtons extends PlayerButtons {
  bind(): void {
    const tables = ConfigMgr.instance;
    const hud = this.match.gameViewMgr;
    const { skillID, SpecialSkill } = this.player.roleData.roleSkin;
    const [[skill], [own]] = [skillID, SpecialSkill];
    hud.setSkillIcon(tables.getSkillIconById(skill));
    hud.setSkillBtnClick(() => this.onSkillBtn(), tables.getSkillById(skill)?.cdTime);
    hud.setroleSelfSkillIcon(tables.getSkillIconById(own));
    hud.setroleSelfSkillBtnClick(() => this.roleSelfSkill(own), tables.getSkillById(own)?.cdTime ?? 0);
    hud.setSneakBtnClick(() => this.click_SneakBtn());
  }

  private onSkillBtn(): boolean {
    if (this.refuses(CANNOT)) return false;
    return this.orders.useSkill(() => this.player.skillSystem.getGiftSkill());
  }

  private roleSelfSkill(id: number): boolean {
    if (this.refuses(CANNOT)) return false;
    const record = this.player.skillSystem.getSelfSkillByKey(id);
    if (!record || this.orders.get("roleSelfSkill")) return false;
    this.orders.give("roleSelfSkill", record);
    return true;
  }

  private click_SneakBtn(): void {
    if (this.refuses(CANNOT_SNEAK)) return;
    const { keyBoardInput } = this.match;
    keyBoardInput.click_SneakBtn = !keyBoardInput.click_SneakBtn;
    hudParts.showLimbs(this.match);
  }
}
