import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Makes all hiders who are up run faster, once the clip is over. */
export class ReleaseSkill701401 extends OwnSkillAction {
  protected override readonly calm = 5000;

  protected override takeEffect(): void {}

  protected override finish(use: SkillUse): void {
    const up = this.match.gameMgr.playerCampEntities.filter(({ stateSystem }) => stateSystem.isUp);
    this.giveOnce(use.record.buffs, up);
    super.finish(use);
  }
}
