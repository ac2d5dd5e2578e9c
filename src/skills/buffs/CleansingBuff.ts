import { BuffDataBase } from "./BuffDataBase.ts";

/** Removes other buffs from its carrier when it begins. */
export abstract class CleansingBuff extends BuffDataBase {
  /** `buffStateType` of the buffs that it removes. */
  protected abstract readonly removes: readonly number[];

  override enter(): void {
    super.enter();
    const { attrSystem, roleData, _index } = this.targetEntity;
    const carried = () => attrSystem.buffs.map(({ cfg }) => cfg.id);
    this.tell(12, _index, roleData.getName(), carried());
    const removed = attrSystem.buffs.filter(({ cfg }) => this.removes.includes(cfg.buffStateType));
    for (const { cfg } of removed) attrSystem.removeBuffById(cfg.id);
    this.tell(99, _index, roleData.getName(), carried());
  }
}
