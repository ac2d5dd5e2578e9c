import { SoundMgr } from "../../core/SoundMgr.ts";
import { BuffSelfSpeed } from "./BuffSelfSpeed.ts";

const DASH = "dashLoop";

/** Running for one's life: the player hears the wind. */
export class BuffData90101 extends BuffSelfSpeed {
  override enter(): void {
    super.enter();
    this.showSpecialEffect();
    if (!this.targetEntity.isMainRole) return;
    SoundMgr.instance.playSoundByName(DASH, 0, 0);
    this.undo(() => SoundMgr.instance.stopSoundByName(DASH));
  }
}
