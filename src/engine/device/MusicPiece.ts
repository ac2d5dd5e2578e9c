import { reportError } from "../base/reportError.ts";
import { decodeSound } from "./decodeSound.ts";
import { SmoothParam } from "./SmoothParam.ts";
import type { SoundOutput } from "./openSoundOutput.ts";

/** A piece of music that resumes where it stopped. */
export class MusicPiece {
  private volume = 0;
  private source: AudioBufferSourceNode | undefined;
  private level: SmoothParam | undefined;
  /** When its beginning was played, or would have been after a resume; in seconds of the audio clock. */
  private startTime = 0;
  /** End of the last fade, in seconds of the audio clock. */
  private fadeEnd = 0;
  /** Playback position at which it stopped, in seconds. */
  private position = 0;

  /** `loops`: number of plays; 0 for endless. */
  constructor(
    readonly url: string,
    private readonly output: SoundOutput,
    private readonly loops: number,
  ) {}

  /** Fades to a volume from 0 to 1. Starts the piece as soon as it is loaded and the browser allows sound. */
  turn(volume: number, seconds: number): void {
    if (volume === this.volume) return;
    this.volume = volume;
    this.level?.turn(volume, seconds);
    this.fadeEnd = this.output.context.currentTime + seconds;
    if (volume && !this.source) this.play(seconds).catch((error: unknown) => reportError("sounds", error));
  }

  /** Stops the piece when it has faded out. Called regularly. */
  rest(): void {
    if (this.volume || !this.source || this.output.context.currentTime < this.fadeEnd) return;
    this.position = (this.fadeEnd - this.startTime) % this.source.buffer!.duration;
    this.source.stop();
    this.source = undefined;
  }

  /** Called when the piece has ended by itself. */
  private end(source: AudioBufferSourceNode): void {
    if (this.source !== source) return;
    this.source = undefined;
    this.volume = this.position = 0;
  }

  private async play(seconds: number): Promise<void> {
    const { context, music } = this.output;
    const buffer = await decodeSound(this.url, context);
    if (!buffer) this.volume = 0;
    if (!buffer || this.source || !this.volume) return;
    const source = new AudioBufferSourceNode(context, { buffer, loop: this.loops !== 1 });
    const level = new GainNode(context, { gain: 0 });
    source.connect(level).connect(music);
    this.level = new SmoothParam(context, level.gain);
    this.level.turn(this.volume, seconds);
    this.startTime = context.currentTime - this.position;
    source.start(0, this.position);
    if (this.loops) source.stop(this.startTime + buffer.duration * this.loops);
    source.onended = () => this.end(source);
    this.source = source;
  }
}
