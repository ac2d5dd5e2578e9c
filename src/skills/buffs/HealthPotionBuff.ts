import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { DosedBuff } from "./DosedBuff.ts";

/** Health potion: heals at the end of each interval. Doesn't help a fallen hider. */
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

  private heal(value: number): void {
    const { attrSystem } = this.targetEntity;
    if (attrSystem.healthPoint <= 0) return;
    attrSystem.countHp(value);
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, this.targetEntity);
  }
}
