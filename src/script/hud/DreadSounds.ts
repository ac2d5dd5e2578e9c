import { Music } from "../../core/Music.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { SoundChannel } from "../../engine/device/SoundChannel.ts";

/** Heartbeat of a player, calm or after a hunter has noticed him. */
const HEARTBEATS = { calm: "heartbeat", racing: "heartRaces" };
/** Fades of the chase music, in ms. */
const MUSIC_FADE_IN = 1500;
const MUSIC_FADE_OUT = 500;

/** The player's heartbeat and the chase music. */
export class DreadSounds {
  private heart: SoundChannel | undefined;
  private beating = "";
  private isSilent = false;

  /** Sets the volume of heartbeat and music, from 0 to 1. Called in each tick. */
  play(heart: number, isRacing: boolean, music: number): void {
    if (this.isSilent) return;
    this.beat(heart ? HEARTBEATS[isRacing ? "racing" : "calm"] : "", heart);
    SoundMgr.instance.coverBGM(Music.Chase, music, music ? MUSIC_FADE_IN : MUSIC_FADE_OUT);
  }

  /** Stops both until the next match. */
  silence(): void {
    this.play(0, false, 0);
    this.isSilent = true;
  }

  /** Allows both again. Called before each match. */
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
