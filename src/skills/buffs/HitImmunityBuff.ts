import { EffectPath } from "../../core/EffectPath.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

const SHIELD = "ef_buff_inv2004";

/** The amulet: breaks at the next blow, in place of its carrier. */
export class HitImmunityBuff extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.attachUntilEnd(SHIELD, EffectPath[SHIELD]);
    this.soundAtEnd();
  }
}
