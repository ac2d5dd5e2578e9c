import { reportError } from "../base/reportError.ts";
import { runningTimer } from "../time/runningTimer.ts";
import { device } from "./device.ts";
import { loader } from "./loader.ts";

export interface SoundChannel {
  readonly url: string;
  /** 0 to 1 */
  volume: number;
  stop(): void;
}

/** Seconds over which a stopped sound fades, so that it doesn't click. */
const FADE = 0.03;
/** Seconds that even the shortest sound may be late. */
const PATIENCE = 1;
const HAS_SOUND = typeof AudioContext !== "undefined";

let output: AudioContext | undefined;
let music: Channel | undefined;
const playing = new Set<Channel>();
const decoded = new WeakMap<ArrayBuffer, Promise<AudioBuffer>>();

function context(): AudioContext | undefined {
  if (!HAS_SOUND || output) return output;
  output = new AudioContext();
  const wake = () => void output?.resume();
  for (const name of ["pointerdown", "touchend", "keydown"]) addEventListener(name, wake);
  device.onHide(() => void output?.suspend());
  device.onShow(wake);
  return output;
}

async function bufferOf(url: string, sound: AudioContext): Promise<AudioBuffer | undefined> {
  if (!(await loader.load([{ url, type: "sound" }]))) return undefined;
  const bytes = loader.get<ArrayBuffer>(url)!;
  let buffer = decoded.get(bytes);
  if (!buffer) {
    buffer = sound.decodeAudioData(bytes.slice(0));
    decoded.set(bytes, buffer);
  }
  return buffer;
}

class Channel implements SoundChannel {
  private gain: GainNode | undefined;
  private source: AudioBufferSourceNode | undefined;
  private _volume = 1;
  private stopped = false;

  constructor(
    readonly url: string,
    readonly loops: number,
  ) {
    playing.add(this);
    this.start().catch((error: unknown) => {
      this.stop();
      reportError("sounds", error);
    });
  }

  get volume(): number {
    return this._volume;
  }

  set volume(value: number) {
    this._volume = value;
    if (this.gain) this.gain.gain.value = value;
  }

  stop(): void {
    this.stopped = true;
    playing.delete(this);
    if (!this.source || !this.gain) return;
    const now = this.gain.context.currentTime;
    this.gain.gain.setTargetAtTime(0, now, FADE / 3);
    this.source.stop(now + FADE);
  }

  private async start(): Promise<void> {
    const sound = context();
    if (!sound) return this.loops ? void playing.delete(this) : undefined;
    const begun = runningTimer.now;
    const buffer = await bufferOf(this.url, sound);
    if (!buffer || this.stopped) return void playing.delete(this);
    // What would be over by now misleads; and sounds from before the first touch would all come at once.
    const isOver = (runningTimer.now - begun) / 1000 > Math.max(PATIENCE, buffer.duration);
    if (this.loops !== 0 && (isOver || sound.state !== "running")) return void playing.delete(this);
    this.gain = new GainNode(sound, { gain: this._volume });
    this.gain.connect(sound.destination);
    this.source = new AudioBufferSourceNode(sound, { buffer, loop: this.loops !== 1 });
    this.source.connect(this.gain);
    this.source.onended = () => playing.delete(this);
    this.source.start();
    if (this.loops > 1) this.source.stop(sound.currentTime + buffer.duration * this.loops);
  }
}

/** Plays files by address. Where no sound can be heard, everything answers as usual. */
export const sounds = {
  /** Called some seconds before a long piece begins: it starts at once then, and readying it holds up nothing that moves. */
  ready(url: string): void {
    const sound = context();
    // Whoever plays a broken one hears of it.
    if (sound && url) bufferOf(url, sound).catch(() => {});
  },

  /** One piece at a time; 0 loops: without end. It begins when the browser allows it. */
  playMusic(url: string, loops = 0): void {
    this.stopMusic();
    if (url) music = new Channel(url, loops);
  },

  stopMusic(): void {
    music?.stop();
    music = undefined;
  },

  playSound(url: string, loops = 1): SoundChannel {
    return new Channel(url, loops);
  },

  stopSound(url: string): void {
    for (const channel of playing) if (channel.url === url && channel !== music) channel.stop();
  },

  stopAll(): void {
    for (const channel of playing) if (channel !== music) channel.stop();
  },

  /** Addresses that sound now, the music first. */
  get playing(): string[] {
    const effects = [...playing].filter((channel) => channel !== music).map((channel) => channel.url);
    return music ? [music.url, ...effects] : effects;
  },
};
