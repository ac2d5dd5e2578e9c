import { SoundMgr } from "../../core/SoundMgr.ts";
import type { SoundChannel } from "../../engine/device/SoundChannel.ts";

const SOUND = "heartbeat";
/** How loud it is at least while the screen is red. */
const RED = 0.55;
/** The ear hears half the distance as half as loud only so. */
const CURVE = 1.6;

/** The player's heart: the nearer a hunter, the louder. */
export class Heartbeat {
  private channel: SoundChannel | undefined;
  private beats = false;
  private isSilent = false;
  private isRed = false;
  private dread = 0;

  beat(on: boolean): void {
    this.isRed = on;
    this.update();
  }

  /** `dread`: 0 to 1. */
  feel(dread: number): void {
    this.dread = dread;
    this.update();
  }

  /** Until the next match. */
  silence(): void {
    this.isSilent = true;
    this.update();
  }

  /** Called before each match. */
  reset(): void {
    this.isSilent = false;
    this.rest();
  }

  rest(): void {
    this.isRed = false;
    this.dread = 0;
    this.update();
  }

  private update(): void {
    const volume = this.isSilent ? 0 : Math.max(this.isRed ? RED : 0, this.dread ** CURVE);
    const beats = volume > 0.01;
    if (beats && !this.beats) this.channel = SoundMgr.instance.playSoundByName(SOUND, 0, 0, volume);
    else if (!beats && this.beats) SoundMgr.instance.stopSoundByName(SOUND);
    this.beats = beats;
    if (beats && this.channel) this.channel.volume = volume;
  }
}
