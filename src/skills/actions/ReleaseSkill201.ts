import { BuffId } from "../../framework/records/BuffId.ts";
import { cry } from "../../systems/cry.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Time between the two cuts, in ms. */
const CUT_INTERVAL = 300;
const CRY_DELAY = 300; // ms

/** Cuts all hiders ahead twice, through shields and walls. */
export class ReleaseSkill201 extends CatcherSkillAction {
  protected override swing(use: SkillUse): void {
    super.swing(use);
    this.showReleaseEffect(use);
  }

  protected override async takeEffect(use: SkillUse): Promise<void> {
    this.cut(use);
    await use.at(this.timeOfEffect(use.row) + CUT_INTERVAL);
    this.cut(use);
  }

  protected override endOfClip(use: SkillUse): number {
    return super.endOfClip(use) + CUT_INTERVAL;
  }

  private cut(use: SkillUse): void {
    const hit = this.hidersInReach(use);
    if (hit.length) this.feelHit();
    for (const hider of hit) {
      cry(hider, CRY_DELAY);
      playFrom(hider, use.row.hitSound);
      hider.skillSystem.beAttack(use.record.clone());
      hider.attrSystem.removeBuffById(BuffId.Shielded);
    }
  }
}
