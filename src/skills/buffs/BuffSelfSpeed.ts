import { BuffDataBase } from "./BuffDataBase.ts";

/** Makes its carrier faster or slower. Rows keep the share in one value or the other. */
export class BuffSelfSpeed extends BuffDataBase {
  override enter(): void {
    super.enter();
    for (const { effectValue1, effectValue2 } of this.effects) this.changeSpeed((effectValue1 || effectValue2) as number);
  }
}
