import { timer } from "../../engine/time/timer.ts";
import { SaoGuangBtnUI } from "../../ui/ani/SaoGuangBtnUI.ts";

/** Light that sweeps over a pressed button. */
export class SaoGuangBtn extends SaoGuangBtnUI {
  /** `onDone` is called a second later. */
  play(onDone?: () => void): void {
    this.ani1.play(0, false);
    if (onDone) timer.once(1000, this, onDone);
  }
}
