import { Music } from "../../core/Music.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { SoundChannel } from "../../engine/device/SoundChannel.ts";

/** Of the player who is alone, and of whom somebody has noticed. */
const HEARTS = { calm: "heartbeat", racing: "heartRaces" };
/** ms until the music of the chase is at its loudest, and until it is gone. */
const RISE = 1500;
const BREAK = 500;

/** The player's heart, and the music that comes over the castle's own while somebody hunts. */
export class DreadSounds {
  private heart: SoundChannel | undefined;
  private beating = "";
  private isSilent = false;

  /** How loud both are, 0 to 1. Called in each tick. */
  play(heart: number, isRacing: boolean, music: number): void {
    if (this.isSilent) return;
    this.beat(heart ? HEARTS[isRacing ? "racing" : "calm"] : "", heart);
    SoundMgr.instance.coverBGM(Music.Chase, music, music ? RISE : BREAK);
  }

  /** Until the next match. */
  silence(): void {
    this.play(0, false, 0);
    this.isSilent = true;
  }

  /** Called before each match. */
  reset(): void {
    this.isSilent = false;
  }

  private beat(name: string, volume: number): void {
    const wanted = SoundMgr.instance.isOpenVoice ? name : "";
    if (wanted !== this.beating) {
      this.heart?.stop();
      this.heart = SoundMgr.instance.playSoundByName(wanted, 0, 0, volume);
      this.beating = wanted;
    }
    if (this.heart) this.heart.volume = volume;
  }
}
