import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { ownSkillRow } from "./ownSkillRow.ts";

/** First aid: at once, everybody around who is up gets back a share of what they lack. */
export class BuffHeal extends BuffDataBase {
  override enter(): void {
    super.enter();
    const centre = this.targetEntity.transform.position;
    const { tiggerDistance } = ownSkillRow(this.cfg.id);
    const [{ effectValue1, effectValue2 }] = this.effects;
    for (const hider of this.gameMgr.playerCampEntities) {
      if (!hider.stateSystem.isUp || !hider.sp) continue;
      if (!VectorMath.inRange(centre, hider.sp.transform.position, tiggerDistance)) continue;
      const lack = (effectValue1 as number) - hider.attrSystem.healthPoint;
      const healing = Math.max(0, lack) * (effectValue2 as number);
      hider.attrSystem.countHp(healing);
      this.tell(7, hider._index, healing, hider.roleData.getName());
      GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
    }
  }
}
