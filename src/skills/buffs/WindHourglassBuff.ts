import { BuffData30304 } from "./BuffData30304.ts";

/** Slowed. */
export class WindHourglassBuff extends BuffData30304 {
  override enter(): void {
    super.enter();
    for (const { effectValue1 } of this.effects) this.changeSpeed(effectValue1 as number);
  }
}
