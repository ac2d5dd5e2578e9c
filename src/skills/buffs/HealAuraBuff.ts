import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { effectOf } from "../../core/effectOf.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { BulletRow } from "../../core/tables/bullet.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { ownSkillRow } from "./ownSkillRow.ts";

/** Metres up or down from which it doesn't reach. */
const MOST_HEIGHT = 1.3;

/** An aura that goes along with its carrier and heals everybody around who is up. */
export class HealAuraBuff extends BuffDataBase {
  private aura!: BulletRow;
  private doses = 0;

  override enter(): void {
    super.enter();
    this.doses = 0;
    this.aura = ConfigMgr.instance.getBulletCfg(ownSkillRow(this.cfg.id).bulletID)!;
    const { id, bulletSpecialEffectScale: scale } = this.aura;
    const light = this.attachUntilEnd(...effectOf.bullet(id));
    if (light) light.transform.localScale = { x: scale, y: scale, z: scale };
  }

  override update(): void {
    super.update();
    const { buffIntervalTime, createEffectID } = ConfigMgr.instance.getBuffCfgById(this.aura.createBuffID)!;
    if (this.passed < (this.doses + 1) * buffIntervalTime) return;
    this.doses++;
    const { effectValue1 } = ConfigMgr.instance.getEffectCfgById(createEffectID)!;
    for (const hider of this.gameMgr.playerCampEntities) if (this.reaches(hider)) this.heal(hider, effectValue1 as number);
  }

  private reaches({ sp, stateSystem, attrSystem }: GameEntity): boolean {
    const { isOut, isAbsorb, isFall } = stateSystem;
    if (!sp || isOut || isAbsorb || isFall || attrSystem.healthPoint <= 0) return false;
    return isInReach(sp.transform.position, this.targetEntity.transform.position, this.aura.bulletFanRadius, MOST_HEIGHT);
  }

  private heal(hider: GameEntity, value: number): void {
    hider.attrSystem.countHp(value);
    this.tell(8, hider._index, value, hider.roleData.getName());
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
  }
}
