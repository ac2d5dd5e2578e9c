import { BuffData701201001 } from "./BuffData701201001.ts";

/** Purification: lifts curses, but frees nobody from a tow. */
export class BuffData30102 extends BuffData701201001 {
  protected override readonly lifts = [1];

  override enter(): void {
    super.enter();
    this.showSpecialEffect();
    this.soundAtEnd();
  }
}
