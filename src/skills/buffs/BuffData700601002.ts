import { BuffDataBase } from "./BuffDataBase.ts";

/** A catcher that hears nobody but the singer. */
export class BuffData700601002 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { stateSystem } = this.targetEntity;
    stateSystem.isbeBuff700601002Index = this.originEntity._index;
    this.undo(() => (stateSystem.isbeBuff700601002Index = -1));
  }
}
