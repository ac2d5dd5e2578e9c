import { giveBuffs } from "../../framework/records/giveBuffs.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Slows all catchers, once the clip is over. */
export class ReleaseSkill701301 extends OwnSkillAction {
  protected override takeEffect(): void {}

  protected override finish(use: SkillUse): void {
    const awake = this.match.gameMgr.monsterCampEntities.filter((monster) => !monster.isPause);
    this.entity.gameInfo.contain += this.giveOnce(use.record.buffs, awake);
    giveBuffs(use.record.selfBuffCfgs, this.entity);
    super.finish(use);
  }
}
