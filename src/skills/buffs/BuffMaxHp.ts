import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { DosedBuff } from "./DosedBuff.ts";

/** Effects of a row that change the speed, by a share, and those that wear down, by a share of the full health. */
const SPEED = new Set([20101, 20601]);
const WEAR = new Set([20602, 20503]);

/** Slows its carrier and wears it down little by little, but never to the ground. */
export class BuffMaxHp extends DosedBuff {
  override enter(): void {
    super.enter();
    this.showSpecialEffect();
    for (const { id, effectValue1 } of this.effects) if (SPEED.has(id)) this.changeSpeed(effectValue1 as number);
  }

  protected override work(): void {
    for (const { id, effectValue1 } of this.effects) if (WEAR.has(id)) this.wear(effectValue1 as number);
  }

  private wear(share: number): void {
    const { attrSystem, roleData } = this.targetEntity;
    if (attrSystem.healthPoint <= 0) return;
    const amount = Math.trunc(share * roleData.MaxHP);
    if (attrSystem.isDeadForValue(amount)) attrSystem.setHp(1);
    else attrSystem.countHp(amount, 2);
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, this.targetEntity);
  }
}
