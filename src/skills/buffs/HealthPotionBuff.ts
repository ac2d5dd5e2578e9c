import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** Heals a share of the full health at the end of each interval. */
export class HealthPotionBuff extends BuffDataBase {
  private doses = 0;

  override enter(): void {
    super.enter();
    this.doses = 0;
    this.showSpecialEffect();
    this.soundAtEnd();
  }

  override update(): void {
    super.update();
    if (this.passed < (this.doses + 1) * this.cfg.buffIntervalTime) return;
    this.doses++;
    for (const { effectValueType, effectValue1 } of this.effects) {
      const value = effectValue1 as number;
      this.heal(effectValueType === 2 ? value * this.targetEntity.roleData.MaxHP : value);
    }
  }

  /** Who is down needs more than a potion. */
  private heal(value: number): void {
    const { attrSystem } = this.targetEntity;
    if (attrSystem.healthPoint <= 0) return;
    attrSystem.countHp(value);
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, this.targetEntity);
  }
}
