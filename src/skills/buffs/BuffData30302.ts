import type { HatredSource } from "../../systems/hatred/HatredSource.ts";
import { NumbingBuff } from "./NumbingBuff.ts";

/** Deafened. */
export class BuffData30302 extends NumbingBuff {
  protected override get sense(): HatredSource {
    return this.targetEntity.hatredSystem.audiHatreds;
  }

  protected override showMark(show: boolean): void {
    this.gameViewMgr.showPerceiveAudio(show);
  }
}
