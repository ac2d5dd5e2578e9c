import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { effectOf } from "../../core/effectOf.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { BuffRow } from "../../core/tables/buff.ts";
import type { BulletRow } from "../../core/tables/bullet.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { DosedBuff } from "./DosedBuff.ts";
import { ownSkillRow } from "./ownSkillRow.ts";

/** An aura that moves with its carrier and heals the hiders around that are up. */
export class HealAuraBuff extends DosedBuff {
  private aura!: BulletRow;

  override enter(): void {
    super.enter();
    this.aura = ConfigMgr.instance.getBulletCfg(ownSkillRow(this.cfg.id).bulletID)!;
    const { id, bulletSpecialEffectScale: scale } = this.aura;
    const light = this.attachUntilEnd(...effectOf.bullet(id));
    if (light) light.transform.localScale = { x: scale, y: scale, z: scale };
  }

  protected override get interval(): number {
    return this.dose.buffIntervalTime;
  }

  protected override work(): void {
    const { effectValue1 } = ConfigMgr.instance.getEffectCfgById(this.dose.createEffectID)!;
    for (const hider of this.gameMgr.playerCampEntities)
      if (this.reaches(hider)) this.heal(hider, effectValue1 as number);
  }

  private get dose(): BuffRow {
    return ConfigMgr.instance.getBuffCfgById(this.aura.createBuffID)!;
  }

  private reaches({ sp, stateSystem, attrSystem }: GameEntity): boolean {
    if (!sp || !stateSystem.isUp || attrSystem.healthPoint <= 0) return false;
    const { bulletFanRadius, bulletFanUpper } = this.aura;
    return isInReach(sp.transform.position, this.targetEntity.transform.position, bulletFanRadius, bulletFanUpper);
  }

  private heal(hider: GameEntity, value: number): void {
    hider.attrSystem.countHp(value);
    this.tell(8, hider._index, value, hider.roleData.getName());
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
  }
}
