import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { DosedBuff } from "./DosedBuff.ts";

/** Ids of effects that change the speed by a share. */
const SPEED_EFFECTS = new Set([20101, 20601]);
/** Ids of effects that take a share of the full health. */
const HARM_EFFECTS = new Set([20602, 20503]);

/** Slows the carrier and harms it little by little. It keeps at least 1 health point. */
export class BuffMaxHp extends DosedBuff {
  override enter(): void {
    super.enter();
    this.showSpecialEffect();
    for (const { id, effectValue1 } of this.effects) {
      if (SPEED_EFFECTS.has(id)) this.changeSpeed(effectValue1 as number);
    }
  }

  protected override work(): void {
    for (const { id, effectValue1 } of this.effects) if (HARM_EFFECTS.has(id)) this.harm(effectValue1 as number);
  }

  private harm(share: number): void {
    const { attrSystem, roleData } = this.targetEntity;
    if (attrSystem.healthPoint <= 0) return;
    const amount = Math.trunc(share * roleData.MaxHP);
    if (attrSystem.isDeadForValue(amount)) attrSystem.setHp(1);
    else attrSystem.countHp(amount, 2);
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, this.targetEntity);
  }
}
