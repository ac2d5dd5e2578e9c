import { SoundMgr } from "../../core/SoundMgr.ts";
import type { SoundChannel } from "../../engine/device/SoundChannel.ts";
import { timer } from "../../engine/time/timer.ts";

const SOUND = "musicChase";
/** ms: until it is at its loudest, until it is gone, and for how long it goes on when nobody hunts any more. */
const RISE = 1500;
const FALL = 1500;
const LINGER = 1000;

/** Comes over the castle's quiet music while somebody is after the player. */
export class ChaseMusic {
  private channel: SoundChannel | undefined;
  private volume = 0;
  private lastHunted = -Infinity;

  /** Called in each tick. */
  play(isHunted: boolean): void {
    if (isHunted) this.lastHunted = timer.now;
    const before = this.volume;
    const step = timer.delta / (timer.now - this.lastHunted < LINGER ? RISE : -FALL);
    this.volume = Math.min(1, Math.max(0, before + step));
    if (this.volume && !before) this.channel = SoundMgr.instance.playSoundByName(SOUND, 0, 0, this.volume);
    if (!this.volume && before) this.stop();
    if (this.channel) this.channel.volume = this.volume;
  }

  stop(): void {
    if (this.channel) SoundMgr.instance.stopSoundByName(SOUND);
    this.channel = undefined;
    this.volume = 0;
    this.lastHunted = -Infinity;
  }
}
