import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** A flash around who leaps with the dagger. It outlives the buff, which lasts for a tick. */
export class BuffMapEffect extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { instance: tables } = ConfigMgr;
    this.attach(tables.getBuffEffectName(this.cfg.id), tables.getBuffEffectUrl(this.cfg.id), 1, 400);
  }
}
