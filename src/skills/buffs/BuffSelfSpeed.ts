import { BuffDataBase } from "./BuffDataBase.ts";

/** Changes the carrier's speed by the share in the first or second value of its effects. */
export class BuffSelfSpeed extends BuffDataBase {
  override enter(): void {
    super.enter();
    for (const { effectValue1, effectValue2 } of this.effects)
      this.changeSpeed((effectValue1 || effectValue2) as number);
  }
}
