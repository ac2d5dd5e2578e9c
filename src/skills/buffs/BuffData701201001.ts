import { BuffDataBase } from "./BuffDataBase.ts";

/** Takes off its carrier, as it begins, what catchers have put on it: curses and captures. */
export class BuffData701201001 extends BuffDataBase {
  /** Values of `buffStateType`. */
  protected readonly lifts: readonly number[] = [1, 2];

  override enter(): void {
    super.enter();
    const { attrSystem, roleData, _index } = this.targetEntity;
    const carried = () => attrSystem.buffs.map(({ cfg }) => cfg.id);
    this.tell(12, _index, roleData.getName(), carried());
    const lifted = attrSystem.buffs.filter(({ cfg }) => this.lifts.includes(cfg.buffStateType));
    for (const { cfg } of lifted) attrSystem.removeBuffById(cfg.id);
    this.tell(99, _index, roleData.getName(), carried());
  }
}
