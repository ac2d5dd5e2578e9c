import { debugLog } from "../../core/debugLog.ts";
import { effectOf } from "../../core/effectOf.ts";
import type { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { cry } from "../../systems/cry.ts";
import { type PropManner, PropSkillAction } from "./PropSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Metres up or down from which a weapon misses, and ms for which it is seen on the floor. */
const MOST_HEIGHT = 1.3;
const FLOOR_LIFE = 3000;

/** A weapon: reaches every catcher around, through walls too. */
export class ReleaseSkill30301 extends PropSkillAction {
  protected override readonly manner: PropManner = { breaks: "early", shines: "feet" };

  protected override affect(use: SkillUse): void {
    const { position } = this.entity.transform;
    for (const monster of this.match.gameMgr.monsterCampEntities) {
      if (!monster.sp || !monster.inScene || !this.reaches(use, position, monster.sp.transform.position)) continue;
      debugLog("打中目标", monster.roleData.getName());
      this.entity.gameInfo.contain++;
      cry(monster);
      monster.skillSystem.beAttack(use.record.clone());
    }
  }

  protected reaches({ row }: SkillUse, from: Vector3, to: Vector3): boolean {
    return VectorMath.inRange(from, to, row.tiggerDistance) && Math.abs(to.y - from.y) < MOST_HEIGHT;
  }

  protected override async shine(use: SkillUse): Promise<void> {
    await super.shine(use);
    await use.at(use.row.effectDelayTime + use.row.performEffectDelayTime);
    const { position } = this.entity.transform;
    void this.match.mapMgr.showEffectForTimeByName(...effectOf.skillPerform(use.row.id), position, FLOOR_LIFE, this.turnOfEffect());
  }

  protected turnOfEffect(): Quaternion {
    return this.entity.transform.rotation;
  }
}
