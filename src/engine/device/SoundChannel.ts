import { runningTimer } from "../time/runningTimer.ts";
import { timer } from "../time/timer.ts";
import { decodeSound } from "./decodeSound.ts";
import type { Ears } from "./directionOf.ts";
import { freshTake } from "./freshTake.ts";
import { Knob } from "./Knob.ts";
import type { SoundOutput } from "./openSoundOutput.ts";
import type { SoundManner } from "./SoundManner.ts";
import { SoundWay } from "./SoundWay.ts";

/** Seconds over which a stopped sound fades, so that it doesn't click. */
const FADE = 0.03;
/** Seconds that even the shortest sound may be late. */
const PATIENCE = 1;
/** What has a place gets 6 dB more: 3 that its `SoundWay` takes from the middle, and 3 for all that is lost to distances. */
const MORE = 2;
/** Seconds for which others yield to what tells something, and how loud they are then. Over the last of them they come back. */
const HUSH = 1.1;
const HUSHED = 0.4;
const RETURN = 0.3;
/** What is fainter than this share of its file tells nothing that steps would have to wait for. */
const TELLING = 0.25;

/** An effect that is being played. */
export class SoundChannel {
  /** 0 to 1; may be changed while it sounds. */
  volume: number;
  private output: SoundOutput | undefined;
  private source: AudioBufferSourceNode | undefined;
  private level: Knob | undefined;
  private way: SoundWay | undefined;
  private isStopped = false;
  private readonly take: ReturnType<typeof freshTake>;
  private ears: Ears | undefined;

  /** `onEnd` is called when it is over, or can't be played. */
  constructor(
    readonly url: string,
    private readonly manner: SoundManner,
    private readonly onEnd: () => void,
  ) {
    this.volume = manner.volume ?? 1;
    this.take = manner.isAlive ? freshTake() : { speed: 1, gain: 1 };
    this.take.speed *= manner.speed ?? 1;
  }

  stop(): void {
    this.isStopped = true;
    this.onEnd();
    this.level?.turn(0, FADE);
    this.source?.stop(this.source.context.currentTime + FADE);
  }

  /** Called once. `listen` tells where the player's ears are just then. */
  async start(output: SoundOutput, listen: () => Ears | undefined): Promise<void> {
    const { loops = 1 } = this.manner;
    const asked = runningTimer.now;
    this.ears = listen();
    // What is too far away needn't be fetched.
    if (loops && !this.share) return this.onEnd();
    const buffer = await decodeSound(this.url, output.context);
    if (!buffer || this.isStopped) return this.onEnd();
    // What would be over by now misleads; and sounds from before the first touch would all come at once.
    const isOver = (runningTimer.now - asked) / 1000 > Math.max(PATIENCE, buffer.duration);
    if (loops && (isOver || output.context.state !== "running")) return this.onEnd();
    this.ears = listen();
    this.play(buffer, output);
  }

  /** Heeds what has changed since the last look. */
  follow(ears: Ears | undefined): void {
    this.ears = ears;
    this.level?.turn(this.loudness);
    this.way?.follow(ears);
  }

  /** Of it that comes as far as the ears. */
  private get share(): number {
    const { place, reach } = this.manner;
    return reach?.(place && this.ears ? place.position.distanceTo(this.ears.position) : 0) ?? 1;
  }

  /** What has no end rests while the game does. */
  private get loudness(): number {
    if (this.manner.loops === 0 && timer.paused) return 0;
    return this.volume * this.share * this.take.gain * (this.manner.place ? MORE : 1) * this.hush;
  }

  /** How loud it is beside what tells something. */
  private get hush(): number {
    const { yields, loops } = this.manner;
    if (!this.output || !(yields ?? loops === 0)) return 1;
    const left = this.output.hushedUntil - this.output.context.currentTime;
    return 1 - (1 - HUSHED) * Math.min(1, Math.max(0, left / RETURN));
  }

  private play(buffer: AudioBuffer, output: SoundOutput): void {
    const { context, effects, places } = (this.output = output);
    const { loops = 1, place, isTelling } = this.manner;
    if (isTelling && this.share >= TELLING) output.hushedUntil = context.currentTime + HUSH;
    const source = new AudioBufferSourceNode(context, { buffer, loop: loops !== 1, playbackRate: this.take.speed });
    const level = new GainNode(context, { gain: this.loudness });
    source.connect(level);
    if (place) this.way = new SoundWay(place, this.ears, level, places);
    else level.connect(effects);
    source.onended = () => this.onEnd();
    source.start();
    if (loops > 1) source.stop(context.currentTime + (buffer.duration / this.take.speed) * loops);
    this.level = new Knob(context, level.gain);
    this.source = source;
  }
}
