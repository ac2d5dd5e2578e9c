import { Music } from "../../core/Music.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { SoundChannel } from "../../engine/device/SoundChannel.ts";

const HEART = "heartbeat";
/** ms until the music of the chase is at its loudest, and until it is gone. */
const RISE = 1500;
const BREAK = 500;

/** The player's heart, and the music that comes over the castle's own while somebody hunts. */
export class DreadSounds {
  private heart: SoundChannel | undefined;
  private isSilent = false;

  /** How loud both are, 0 to 1. Called in each tick. */
  play(heart: number, music: number): void {
    if (this.isSilent) return;
    this.beat(heart);
    SoundMgr.instance.coverBGM(Music.Chase, music, music ? RISE : BREAK);
  }

  /** Until the next match. */
  silence(): void {
    this.play(0, 0);
    this.isSilent = true;
  }

  /** Called before each match. */
  reset(): void {
    this.isSilent = false;
  }

  private beat(volume: number): void {
    const isHeard = volume > 0 && SoundMgr.instance.isOpenVoice;
    if (!isHeard) this.heart?.stop();
    this.heart = isHeard ? (this.heart ?? SoundMgr.instance.playSoundByName(HEART, 0, 0, volume)) : undefined;
    if (this.heart) this.heart.volume = volume;
  }
}
