import { BuffId } from "../../framework/records/BuffId.ts";
import { cry } from "../../systems/cry.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { preyAtHand } from "../preyAtHand.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** ms between the two cuts, and until the victim's cry */
const BETWEEN = 300;
/** Metres from which the player cuts at somebody beyond a corner. */
const BEYOND = 3.5;

/** Cuts twice at everybody ahead, through shields and past walls. */
export class ReleaseSkill201 extends CatcherSkillAction {
  protected override readonly aim = 5;
  protected override readonly pounces = true;

  /** Who bursts out of a wardrobe has its edge between himself and the blade. */
  protected override choosePrey(): void {
    super.choosePrey();
    if (this.isMainRole()) this.prey ??= preyAtHand(this.entity, BEYOND, true);
  }

  protected override swing(use: SkillUse): void {
    super.swing(use);
    this.showReleaseEffect(use);
  }

  protected override async takeEffect(use: SkillUse): Promise<void> {
    // Whom the player drives out of a hide point he doesn't cut as well.
    if (this.isMainRole() && !this.prey && this.strikeWood()) return;
    this.cut(use);
    await use.at(this.timeOfEffect(use.row) + BETWEEN);
    this.cut(use);
  }

  protected override endOfClip(use: SkillUse): number {
    return super.endOfClip(use) + BETWEEN;
  }

  private cut(use: SkillUse): void {
    this.struck.clear();
    this.sweep(use);
    this.sweepOn();
  }

  protected override sweep(use: SkillUse): void {
    const hit = this.hidersInReach(use);
    if (hit.length) this.feelHit();
    for (const hider of hit) {
      this.struck.add(hider);
      cry(hider, BETWEEN);
      playFrom(hider, use.row.hitSound);
      hider.skillSystem.beAttack(use.record.clone());
      hider.attrSystem.removeBuffById(BuffId.Shielded);
    }
  }
}
