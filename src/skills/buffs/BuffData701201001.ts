import { BuffDataBase } from "./BuffDataBase.ts";

/** Takes off its carrier, as it begins, what catchers have put on it: curses and captures. */
export class BuffData701201001 extends BuffDataBase {
  /** Values of `buffStateType`. */
  protected readonly lifts: readonly number[] = [1, 2];

  override enter(): void {
    super.enter();
    const { attrSystem } = this.targetEntity;
    const lifted = attrSystem.buffs.filter(({ cfg }) => this.lifts.includes(cfg.buffStateType));
    for (const { cfg } of lifted) attrSystem.removeBuffById(cfg.id);
  }
}
