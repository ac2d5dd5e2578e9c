import { BuffDataBase } from "./BuffDataBase.ts";

/** Is seen on its carrier. What else it means, others ask for. */
export class BuffFollowEffect extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.showSpecialEffect();
  }
}
