import type { HatredSource } from "../../systems/hatred/HatredSource.ts";
import { NumbingBuff } from "./NumbingBuff.ts";

/** Blinded. */
export class FireLanternBuff extends NumbingBuff {
  protected override get sense(): HatredSource {
    return this.targetEntity.hatredSystem.visionHatreds;
  }

  protected override showMark(show: boolean): void {
    this.gameViewMgr.showBlind(show);
  }
}
