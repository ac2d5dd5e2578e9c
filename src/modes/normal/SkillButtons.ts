import { stopSneaking } from "../../ai/states/stopSneaking.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import { hudParts } from "../../world/scenes/hudParts.ts";
import { PlayerButtons } from "../play/PlayerButtons.ts";

/** ms */
const LOOK = 100;

const CANNOT = "当前无法使用技能";
const CANNOT_SNEAK = "当前不可操作";

/** The skill, the character's own skill, and sneaking. */
export class SkillButtons extends PlayerButtons {
  private isHunted = false;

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
    matchTimer.loop(LOOK, this, this.look);
  }

  /** Somebody begins to hunt who sneaks, or loses it again. */
  private look(): void {
    const isHunted = hunterOf(this.player) !== undefined;
    if (isHunted === this.isHunted) return;
    this.isHunted = isHunted;
    // At a crystal it gets all that back once it leaves.
    const canPress = this.match.keyBoardInput.click_SneakBtn && this.orders.isFree && !this.player.stateSystem.isControlMachine;
    if (canPress) hudParts.showLimbs(this.match);
  }

  private onSkillBtn(): boolean {
    if (this.refuses(CANNOT)) return false;
    stopSneaking(this.player.match);
    return this.orders.useSkill(() => this.player.skillSystem.getGiftSkill());
  }

  private roleSelfSkill(id: number): boolean {
    if (this.refuses(CANNOT)) return false;
    const record = this.player.skillSystem.getSelfSkillByKey(id);
    if (!record || this.orders.get("roleSelfSkill")) return false;
    stopSneaking(this.player.match);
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
