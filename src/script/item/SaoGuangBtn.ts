import { timer } from "../../engine/time/timer.ts";
import { SaoGuangBtnUI } from "../../ui/ani/SaoGuangBtnUI.ts";

/** A light that sweeps over a button. */
export class SaoGuangBtn extends SaoGuangBtnUI {
  /** `onDone` follows a second later. */
  play(onDone?: () => void): void {
    this.ani1.play(0, false);
    if (onDone) timer.once(1000, this, onDone);
  }
}
