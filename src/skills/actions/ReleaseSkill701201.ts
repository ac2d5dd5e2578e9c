import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { giveBuffs } from "../../framework/records/giveBuffs.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Frees everybody around from what catchers did to them, the caster too. */
export class ReleaseSkill701201 extends OwnSkillAction {
  protected override takeEffect({ record, row }: SkillUse): void {
    const centre = this.entity.transform.position;
    for (const hider of this.match.gameMgr.playerCampEntities) {
      if (hider.stateSystem.isOut || !hider.sp) continue;
      if (VectorMath.inRange(centre, hider.sp.transform.position, row.tiggerDistance)) giveBuffs(record.buffs, hider);
    }
  }
}
