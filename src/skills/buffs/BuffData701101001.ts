import { BuffDataBase } from "./BuffDataBase.ts";

/** Luck: its carrier dodges hits, more often after each one that landed. */
export class BuffData701101001 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { attrSystem } = this.targetEntity;
    const [{ effectValue1, effectValue2 }] = this.effects;
    attrSystem.setDodgeData(effectValue1 as number[], effectValue2 as number[]);
    this.undo(() => attrSystem.clearDodgeData());
  }
}
