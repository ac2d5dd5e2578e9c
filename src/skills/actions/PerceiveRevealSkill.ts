import { BuffId } from "../../framework/records/BuffId.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Metres */
const LIFT = 1.2;

/** Feels every hider in the castle, hidden ones too. */
export class PerceiveRevealSkill extends CatcherSkillAction {
  protected override swing(use: SkillUse): void {
    super.swing(use);
    const { releaseNode, model } = this.entity;
    const { position } = (releaseNode ?? model).transform;
    position.y += LIFT;
    this.showReleaseEffect(use, { at: position });
  }

  protected override takeEffect({ record }: SkillUse): void {
    for (const { stateSystem, skillSystem } of this.match.gameMgr.playerCampEntities) {
      if (stateSystem.canAddBuff(BuffId.Revealed)) skillSystem.beAttack(record.clone());
    }
  }
}
