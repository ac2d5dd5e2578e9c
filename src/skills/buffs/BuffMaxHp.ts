import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** Effects of a row that change the speed, by a share, and those that wear down, by a share of the full health. */
const SPEED = new Set([20101, 20601]);
const WEAR = new Set([20602, 20503]);

/** Slows its carrier and wears it down little by little, but never to the ground. */
export class BuffMaxHp extends BuffDataBase {
  private doses = 0;

  override enter(): void {
    super.enter();
    this.doses = 0;
    this.showSpecialEffect();
    for (const { id, effectValue1 } of this.effects) if (SPEED.has(id)) this.changeSpeed(effectValue1 as number);
  }

  override update(): void {
    super.update();
    const { buffIntervalTime } = this.cfg;
    if (!buffIntervalTime || this.passed < (this.doses + 1) * buffIntervalTime) return;
    this.doses++;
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
