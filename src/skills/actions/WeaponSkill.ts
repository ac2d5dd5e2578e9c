import { debugLog } from "../../core/debugLog.ts";
import { effectOf } from "../../core/effectOf.ts";
import type { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { cry } from "../../systems/cry.ts";
import { type PropManner, PropSkillAction } from "./PropSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

const FLOOR_EFFECT_TIME = 3000; // ms

/** Use of a weapon: hits all hunters in its range, through walls. */
export class WeaponSkill extends PropSkillAction {
  protected override readonly manner: PropManner = { cancel: "early", effectAt: "feet" };

  protected override affect(use: SkillUse): void {
    const { position } = this.entity.transform;
    for (const hunter of this.match.gameMgr.monsterCampEntities) {
      if (!hunter.sp || !hunter.inScene || !this.reaches(use, position, hunter.sp.transform.position)) continue;
      debugLog("打中目标", hunter.roleData.getName());
      this.entity.gameInfo.contain++;
      cry(hunter);
      hunter.skillSystem.beAttack(use.record.clone());
    }
  }

  protected reaches({ row }: SkillUse, from: Vector3, to: Vector3): boolean {
    return VectorMath.inRange(from, to, row.tiggerDistance) && Math.abs(to.y - from.y) < (row.hitHeight ?? Infinity);
  }

  protected override async showUse(use: SkillUse): Promise<void> {
    await super.showUse(use);
    const { id, effectDelayTime, performEffectDelayTime } = use.row;
    await use.at(effectDelayTime + performEffectDelayTime);
    const { position } = this.entity.transform;
    void this.match.mapMgr.showEffectForTimeByName(
      ...effectOf.skillPerform(id),
      position,
      FLOOR_EFFECT_TIME,
      this.effectRotation(),
    );
  }

  protected effectRotation(): Quaternion {
    return this.entity.transform.rotation;
  }
}
