import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import { SmokeCloud } from "../items/SmokeCloud.ts";
import { PropSkillAction } from "./PropSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** A flask that breaks into a cloud of smoke. */
export class PropSkillBulletEffect extends PropSkillAction {
  protected override timeOfEffect({ effectDelayTime }: SkillRow): number {
    return effectDelayTime;
  }

  protected override affect({ row }: SkillUse): void {
    const { entity, match } = this;
    const { position, rotation } = entity.transform;
    position.y += 0.3;
    const cloud = match.mapMgr.showEffectByKey("ef_inv3005", position, rotation);
    match.items.add(new SmokeCloud(entity, ConfigMgr.instance.getBulletCfg(row.bulletID)!, cloud));
  }

  /** Who runs on doesn't break off the gesture: it is short. */
  protected override canBreak(): boolean {
    return false;
  }
}
