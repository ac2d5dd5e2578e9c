import { BuffDataBase } from "./BuffDataBase.ts";

/** The mirror, which only sounds when it breaks. */
export class BuffData30207 extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.soundAtEnd();
  }
}
