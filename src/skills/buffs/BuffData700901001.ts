import { BuffDataBase } from "./BuffDataBase.ts";

/** Its carrier does better at the machines. */
export class BuffData700901001 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { attrSystem } = this.targetEntity;
    attrSystem.setAddValue(this.effects[0].effectValue1 as number[]);
    this.undo(() => attrSystem.clearAddValue());
  }
}
