import { BuffId } from "../../framework/records/BuffId.ts";
import { cry } from "../../systems/cry.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** ms between the two cuts, and until the victim's cry */
const BETWEEN = 300;

/** Cuts twice at everybody ahead, through shields and past walls. */
export class ReleaseSkill201 extends CatcherSkillAction {
  protected override swing(use: SkillUse): void {
    super.swing(use);
    this.showReleaseEffect(use);
  }

  protected override async takeEffect(use: SkillUse): Promise<void> {
    this.cut(use);
    await use.at(this.timeOfEffect(use.row) + BETWEEN);
    this.cut(use);
  }

  protected override endOfClip(use: SkillUse): number {
    return super.endOfClip(use) + BETWEEN;
  }

  private cut(use: SkillUse): void {
    const hit = this.hidersInReach(use);
    if (hit.length) this.feelHit();
    for (const hider of hit) {
      cry(hider, BETWEEN);
      playFrom(hider, use.row.hitSound);
      hider.skillSystem.beAttack(use.record.clone());
      hider.attrSystem.removeBuffById(BuffId.Shielded);
    }
  }
}
