import { BuffDataBase } from "./BuffDataBase.ts";

/** A shield that takes hits in place of the carrier, who loses the buff with it. */
export class BuffData700301001 extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.targetEntity.attrSystem.setShieldvalue(this.effects[0].effectValue1 as number);
  }
}
