import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** A high note: its singer runs faster, and catchers hear nobody else. */
export class ReleaseSkill700601 extends OwnSkillAction {
  protected override takeEffect({ record }: SkillUse): void {
    const [haste, lure] = record.selfBuffCfgs;
    this.giveOnce([haste], [this.entity]);
    const present = this.match.gameMgr.monsterCampEntities.filter(({ inScene }) => inScene);
    this.entity.gameInfo.contain += this.giveOnce([lure], present);
  }
}
