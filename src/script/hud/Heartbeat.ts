import { SoundMgr } from "../../core/SoundMgr.ts";

const SOUND = "heartbeat";

/** The player's heart, heard in danger. */
export class Heartbeat {
  private beats = false;
  private isSilent = false;

  beat(on: boolean): void {
    if (on === this.beats || (on && this.isSilent)) return;
    this.beats = on;
    if (on) SoundMgr.instance.playSoundByName(SOUND, 0, 0);
    else SoundMgr.instance.stopSoundByName(SOUND);
  }

  /** Until the next match. */
  silence(): void {
    this.beat(false);
    this.isSilent = true;
  }

  /** Called before each match. */
  reset(): void {
    this.isSilent = false;
  }
}
