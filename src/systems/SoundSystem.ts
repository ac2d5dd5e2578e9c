import { EventName } from "../core/EventName.ts";
import { type ChannelSound, openChannelSound } from "../core/openChannelSound.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { assign } from "../engine/base/assign.ts";
import { loader } from "../engine/device/loader.ts";
import type { SoundChannel } from "../engine/device/SoundChannel.ts";
import type { Node3D } from "../engine/space/Node3D.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { volumeAt } from "./volumeAt.ts";

/** Sounds that are played in turn. */
interface Repeated {
  names: readonly string[];
  /** Interval in ms. */
  interval: number;
  /** ms since the last sound. */
  passed: number;
  next: number;
  playing: Pick<SoundChannel, "volume" | "stop"> | undefined;
  /** Player of the messaging channel, if there is one. */
  channel: ChannelSound | undefined;
}

/** Repeated sounds of a character, which get quieter with the distance. It has its own loop. */
export class SoundSystem extends EntitySystem {
  private readonly sounds = new Map<string, Repeated>();
  private listener: Node3D | undefined;

  /** Sets the listener. */
  setTargets(listener: Node3D): void {
    this.listener = listener;
    this.entity.match.listen(EventName.MOVESOUND_END, this, this.stopAll);
  }

  /** Plays the first sound at once, and repeats them after `delay`. Times in ms. */
  addSound(name: string, soundNames: readonly string[], replayInterval = 4000, onChannel = false, delay = 1000): void {
    this.clearByName(name);
    const channel = onChannel ? openChannelSound() : undefined;
    const sound: Repeated = {
      names: soundNames,
      interval: replayInterval,
      passed: 0,
      next: 0,
      playing: undefined,
      channel,
    };
    this.sounds.set(name, sound);
    this.play(sound);
    matchTimer.once(delay, this, this.start);
  }

  clearByName(name: string): void {
    this.sounds.get(name)?.playing?.stop();
    this.sounds.delete(name);
  }

  stopAll(): void {
    matchTimer.clearAll(this);
    for (const name of this.sounds.keys()) this.clearByName(name);
  }

  private get volume(): number {
    const { sp } = this.entity;
    if (!sp || !this.listener) return 1;
    return volumeAt(sp.transform.position.distanceTo(this.listener.transform.position));
  }

  private start(): void {
    matchTimer.frameLoop(1, this, this.repeat);
  }

  private repeat(): void {
    const { volume } = this;
    for (const sound of this.sounds.values()) {
      sound.passed += matchTimer.delta;
      if (sound.passed >= sound.interval) this.play(sound);
      if (sound.playing) sound.playing.volume = volume;
    }
  }

  private playOnChannel(channel: ChannelSound, name: string): ChannelSound | undefined {
    const address = SoundMgr.instance.getFullUrlByName(name);
    if (!address || !SoundMgr.instance.isOpenVoice) {
      channel.stop();
      return undefined;
    }
    assign(channel, { src: loader.formatUrl(address), autoplay: true, volume: this.volume });
    channel.play();
    return channel;
  }

  private play(sound: Repeated): void {
    sound.passed = 0;
    const name = sound.names[sound.next++ % sound.names.length];
    sound.playing = sound.channel ? this.playOnChannel(sound.channel, name) : this.playHere(name);
  }

  private playHere(name: string): SoundChannel | undefined {
    return SoundMgr.instance.playSoundByName(name, 0, 1, this.volume, {
      place: this.entity.sp?.transform,
      isVaried: true,
    });
  }
}
