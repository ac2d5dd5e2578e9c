import { BeHitAction30302 } from "./BeHitAction30302.ts";

/** ms: the clip, and a moment more */
const DAZE = 2100;

/** Blinded, it forgets which skill it was about to use. */
export class BeHitAction30301 extends BeHitAction30302 {
  private readonly chosen = this.slot("SelSkill");

  override enter(): void {
    super.enter();
    void this.wait(DAZE).then(() => (this.chosen.value = undefined));
  }
}
