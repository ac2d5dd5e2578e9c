import { reportError } from "../base/reportError.ts";
import type { Scene3D } from "../space/Scene3D.ts";
import { runningTimer } from "../time/runningTimer.ts";
import { ticks } from "../time/ticks.ts";
import { timer } from "../time/timer.ts";
import type { Ears } from "./directionOf.ts";
import { Knob } from "./Knob.ts";
import { loader } from "./loader.ts";
import { openSoundOutput, type SoundOutput } from "./openSoundOutput.ts";
import { type SoundPlace, SoundWay } from "./SoundWay.ts";

/** What is set here is heard within `LOOK` ticks. */
export interface SoundChannel {
  readonly url: string;
  /** 0 to 1 */
  volume: number;
  /** dB that it loses on its way. */
  loss?: number;
  /** It is followed. To be set right after `playSound`; without a place a sound comes from everywhere, and through no door. */
  place?: SoundPlace;
  stop(): void;
}

/** Seconds over which a stopped sound fades, so that it doesn't click, and over which music comes and goes. */
const FADE = 0.03;
const MUSIC_FADE = 1;
/** Ticks between two looks at what has changed: where everybody is, and how loud. */
const LOOK = 3;
/** Seconds that even the shortest sound may be late. */
const PATIENCE = 1;
/** What has a place gets 6 dB more: 3 that its `SoundWay` takes from the middle, and 3 for all that is lost to distances. */
const MORE = 2;
/** Hz up to which a shut door lets sounds through, and seconds until it is shut. */
const DOOR = 900;
const DOOR_FADE = 0.3;
/** What has a place is up to so much slower or faster, by turns: the same recording twice running never sounds the same. */
const VARIETY = 0.04;
const TURN = 0.618;
const HAS_SOUND = typeof AudioContext !== "undefined";

let output: SoundOutput | undefined;
let door: Knob | undefined;
let music: Channel | undefined;
let ears: Ears | undefined;
let turns = 0;
let looks = 0;
const playing = new Set<Channel>();
const decoded = new WeakMap<ArrayBuffer, Promise<AudioBuffer>>();
/** Where music was left, in seconds. */
const bookmarks = new Map<string, number>();

function openOutput(): SoundOutput | undefined {
  if (!HAS_SOUND || output) return output;
  output = openSoundOutput();
  door = new Knob(output.context, output.places.frequency);
  ticks.add("animate", playing, follow);
  return output;
}

function follow(): void {
  if (looks++ % LOOK) return;
  const camera = sounds.scene?.activeCamera?.transform;
  ears = camera && { position: camera.position, right: camera.right, forward: camera.forward };
  door!.turn(sounds.isBehindDoor ? DOOR : output!.context.sampleRate / 2, DOOR_FADE);
  for (const channel of playing) channel.follow();
}

async function bufferOf(url: string, { context }: SoundOutput): Promise<AudioBuffer | undefined> {
  if (!(await loader.load([{ url, type: "sound" }]))) return undefined;
  const bytes = loader.get<ArrayBuffer>(url)!;
  let buffer = decoded.get(bytes);
  if (!buffer) {
    buffer = context.decodeAudioData(bytes.slice(0));
    decoded.set(bytes, buffer);
  }
  return buffer;
}

class Channel implements SoundChannel {
  volume = 1;
  loss = 0;
  place: SoundPlace | undefined;
  private source: AudioBufferSourceNode | undefined;
  private level: Knob | undefined;
  private way: SoundWay | undefined;
  /** Seconds of the output's clock at which it began, or would have, had it not gone on in its middle. */
  private begun = 0;
  private stopped = false;

  constructor(
    readonly url: string,
    readonly loops: number,
    private readonly isMusic = false,
  ) {
    playing.add(this);
    this.start().catch((error: unknown) => {
      this.stop();
      reportError("sounds", error);
    });
  }

  stop(): void {
    this.stopped = true;
    playing.delete(this);
    if (!this.source) return;
    const now = this.source.context.currentTime;
    if (this.isMusic) bookmarks.set(this.url, (now - this.begun) % this.source.buffer!.duration);
    const fade = this.isMusic ? MUSIC_FADE : FADE;
    this.level!.turn(0, fade);
    this.source.stop(now + fade);
  }

  /** Heeds what has changed since the last look. */
  follow(): void {
    this.level?.turn(this.loudness);
    this.way?.follow(ears);
  }

  /** What has no end rests while the game does. */
  private get loudness(): number {
    if (this.loops === 0 && !this.isMusic && timer.paused) return 0;
    return this.volume * 10 ** (-this.loss / 20) * (this.place ? MORE : 1);
  }

  private async start(): Promise<void> {
    const output = openOutput();
    if (!output) return this.loops ? void playing.delete(this) : undefined;
    const begun = runningTimer.now;
    const buffer = await bufferOf(this.url, output);
    if (!buffer || this.stopped) return void playing.delete(this);
    // What would be over by now misleads; and sounds from before the first touch would all come at once.
    const isOver = (runningTimer.now - begun) / 1000 > Math.max(PATIENCE, buffer.duration);
    if (this.loops !== 0 && (isOver || output.context.state !== "running")) return void playing.delete(this);
    this.play(buffer, output);
  }

  private play(buffer: AudioBuffer, { context, music, effects, places }: SoundOutput): void {
    const { isMusic, loops, place } = this;
    const from = (isMusic && bookmarks.get(this.url)) || 0;
    this.begun = context.currentTime - from;
    const playbackRate = place && loops ? 1 + VARIETY * (((turns += TURN) % 1) * 2 - 1) : 1;
    this.source = new AudioBufferSourceNode(context, { buffer, loop: loops !== 1, playbackRate });
    const level = new GainNode(context, { gain: isMusic ? 0 : this.loudness });
    this.level = new Knob(context, level.gain);
    if (isMusic) this.level.turn(1, MUSIC_FADE);
    this.source.connect(level);
    if (place) this.way = new SoundWay(place, ears, level, places);
    else level.connect(isMusic ? music : effects);
    this.source.onended = () => playing.delete(this);
    this.source.start(0, from);
    if (loops > 1) this.source.stop(context.currentTime + buffer.duration * loops);
  }
}

/** Plays files by address. Where no sound can be heard, everything answers as usual. */
export const sounds = {
  /** What has a place is heard from where this scene's camera is. */
  scene: undefined as Scene3D | undefined,
  /** A shut door dulls all that has a place. */
  isBehindDoor: false,

  /** Called some seconds before a long piece begins: it starts at once then, and readying it holds up nothing that moves. */
  ready(url: string): void {
    const output = openOutput();
    // Whoever plays a broken one hears of it.
    if (output && url) bufferOf(url, output).catch(() => {});
  },

  /** One piece at a time, where it was left; 0 loops: without end. It begins when the browser allows it. */
  playMusic(url: string, loops = 0): void {
    this.stopMusic();
    if (url) music = new Channel(url, loops, true);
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
