import { BuffDataBase } from "./BuffDataBase.ts";

/** Marked by the gaze of death: no shield helps, and the next blow may be the last. */
export class BuffData20801 extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.showSpecialEffect(-0.7);
  }
}
