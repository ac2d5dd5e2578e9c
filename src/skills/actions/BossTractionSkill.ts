import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { ReportedAction } from "../../core/ReportedAction.ts";
import { giveBuffs } from "../../framework/records/giveBuffs.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Tows the first fallen hider in reach. */
export class BossTractionSkill extends CatcherSkillAction {
  protected override readonly kind = SkillKind.Traction;
  protected override readonly unstoppable = true;
  protected override readonly rest = 0;

  protected override begin(use: SkillUse): void {
    this.report(ReportedAction.pull);
    this.playAttackSound(use);
    this.entity.skillSystem.setSkillTime(use.row.cdTime, this.kind);
  }

  /** Ends an earlier tow. */
  protected override takeEffect(use: SkillUse): void {
    const { playerCampEntities } = this.match.gameMgr;
    const victim = playerCampEntities.find((hider) => hider.stateSystem.isFall && this.reaches(use, hider));
    if (victim) {
      const others = playerCampEntities.filter((hider) => hider !== victim);
      for (const { attrSystem } of others) for (const id of use.row.buffID) attrSystem.removeBuffById(id);
      giveBuffs(use.record.buffs, victim);
    }
    if (this.isMainRole())
      GlobalEvents.instance.event(EventName.UI_SHOW_TIPS, victim ? "牵引成功" : "附近没有倒地的躲藏者");
  }

  protected override recover(): number {
    return 0;
  }
}
