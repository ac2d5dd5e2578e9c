import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { DosedBuff } from "./DosedBuff.ts";

/** Heals a share of the full health at the end of each interval. */
export class HealthPotionBuff extends DosedBuff {
  override enter(): void {
    super.enter();
    this.showSpecialEffect();
    this.soundAtEnd();
  }

  protected override work(): void {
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
