import { effectOf } from "../../core/effectOf.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** A flash around who leaps with the dagger. It outlives the buff, which lasts for a tick. */
export class BuffMapEffect extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.attach(...effectOf.buff(this.cfg.id), 1, 400);
  }
}
