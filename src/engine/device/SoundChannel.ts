import { SmoothParam } from "./SmoothParam.ts";
import type { SoundSettings } from "./SoundSettings.ts";
import { SoundPanner } from "./SoundPanner.ts";
import { decodeSound } from "./decodeSound.ts";
import type { Ears } from "./directionOf.ts";
import type { SoundOutput } from "./openSoundOutput.ts";
import { runningTimer } from "../time/runningTimer.ts";
import { timer } from "../time/timer.ts";

/** Largest change of the playback rate. */
const SPEED_RANGE = 0.04;
/** Largest change of the volume, in dB. */
const GAIN_RANGE = 1.5;

let plays = 0;

/** Low-discrepancy sequence from -1 to 1: successive values are never close. */
const spread = (share: number) => ((plays * share) % 1) * 2 - 1;

/** Playback rate and gain that vary a little with each play. */
function randomVariation(): { speed: number; gain: number } {
  plays++;
  return { speed: 1 + SPEED_RANGE * spread(0.7549), gain: 10 ** ((GAIN_RANGE * spread(0.5698)) / 20) };
}

/** Fade of a stopped sound, in seconds. */
const FADE_TIME = 0.03;
/** Longest delay with which a sound shorter than this still starts, in seconds. */
const MAX_DELAY = 1;
/** Gain of sounds with a place: makes up for the 3 dB that panning takes, and 3 dB for the distance. */
const PLACE_GAIN = 2;
/** Time for which an important sound ducks others, in seconds. */
const DUCK_TIME = 1.1;
/** Gain of ducked sounds. */
const DUCK_GAIN = 0.4;
/** Time at the end of the ducking in which the others fade back in, in seconds. */
const DUCK_RELEASE = 0.3;
/** Share of its full volume from which an important sound ducks others. */
const MIN_DUCKING_SHARE = 0.25;

/** A playing sound effect. */
export class SoundChannel {
  /** 0 to 1; may change while it plays. */
  volume: number;
  private output: SoundOutput | undefined;
  private source: AudioBufferSourceNode | undefined;
  private level: SmoothParam | undefined;
  private panner: SoundPanner | undefined;
  private isStopped = false;
  private readonly variation: ReturnType<typeof randomVariation>;
  private ears: Ears | undefined;

  /** `onEnd` is called when it has ended, or can't be played. */
  constructor(
    readonly url: string,
    private readonly settings: SoundSettings,
    private readonly onEnd: () => void,
  ) {
    this.volume = settings.volume ?? 1;
    this.variation = settings.isVaried ? randomVariation() : { speed: 1, gain: 1 };
    this.variation.speed *= settings.speed ?? 1;
  }

  stop(): void {
    this.isStopped = true;
    this.onEnd();
    this.level?.turn(0, FADE_TIME);
    this.source?.stop(this.source.context.currentTime + FADE_TIME);
  }

  /** Starts the sound. Called once. */
  async start(output: SoundOutput, getEars: () => Ears | undefined): Promise<void> {
    const { loops = 1 } = this.settings;
    const asked = runningTimer.now;
    this.ears = getEars();
    // Sounds out of reach aren't loaded.
    if (loops && !this.share) return this.onEnd();
    const buffer = await decodeSound(this.url, output.context);
    if (!buffer || this.isStopped) return this.onEnd();
    // Skip sounds that loaded too late, and those from before the browser allowed sound.
    const isOver = (runningTimer.now - asked) / 1000 > Math.max(MAX_DELAY, buffer.duration);
    if (loops && (isOver || output.context.state !== "running")) return this.onEnd();
    this.ears = getEars();
    this.play(buffer, output);
  }

  /** Updates volume and panning for the position of the ears. */
  follow(ears: Ears | undefined): void {
    this.ears = ears;
    this.level?.turn(this.loudness);
    this.panner?.follow(ears);
  }

  /** Share of the volume that reaches the ears, from 0 to 1. */
  private get share(): number {
    const { place, reach } = this.settings;
    return reach?.(place && this.ears ? place.position.distanceTo(this.ears.position) : 0) ?? 1;
  }

  /** Current gain. Endless sounds are silent while the game is paused. */
  private get loudness(): number {
    if (this.settings.loops === 0 && timer.paused) return 0;
    return this.volume * this.share * this.variation.gain * (this.settings.place ? PLACE_GAIN : 1) * this.ducking;
  }

  /** Gain that results from more important sounds, from 0 to 1. */
  private get ducking(): number {
    const { isDucked, loops } = this.settings;
    if (!this.output || !(isDucked ?? loops === 0)) return 1;
    const left = this.output.duckedUntil - this.output.context.currentTime;
    return 1 - (1 - DUCK_GAIN) * Math.min(1, Math.max(0, left / DUCK_RELEASE));
  }

  private play(buffer: AudioBuffer, output: SoundOutput): void {
    const { context, effects, places } = (this.output = output);
    const { loops = 1, place, ducksOthers } = this.settings;
    if (ducksOthers && this.share >= MIN_DUCKING_SHARE) output.duckedUntil = context.currentTime + DUCK_TIME;
    const source = new AudioBufferSourceNode(context, {
      buffer,
      loop: loops !== 1,
      playbackRate: this.variation.speed,
    });
    const level = new GainNode(context, { gain: this.loudness });
    source.connect(level);
    if (place) this.panner = new SoundPanner(place, this.ears, level, places);
    else level.connect(effects);
    source.onended = () => this.onEnd();
    source.start();
    if (loops > 1) source.stop(context.currentTime + (buffer.duration / this.variation.speed) * loops);
    this.level = new SmoothParam(context, level.gain);
    this.source = source;
  }
}
