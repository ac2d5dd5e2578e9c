import { reportError } from "../base/reportError.ts";
import { decodeSound } from "./decodeSound.ts";
import { Knob } from "./Knob.ts";
import type { SoundOutput } from "./openSoundOutput.ts";

/** A piece of music. It goes on where it was left, and never sounds twice at once. */
export class MusicPiece {
  private volume = 0;
  private source: AudioBufferSourceNode | undefined;
  private level: Knob | undefined;
  /** Seconds of the output's clock: when it began, or would have, had it not gone on in its middle; and when nobody hears it any more. */
  private begun = 0;
  private silentAt = 0;
  /** Seconds from its beginning at which it was left. */
  private bookmark = 0;

  /** `loops` 0: without end. */
  constructor(
    readonly url: string,
    private readonly output: SoundOutput,
    private readonly loops: number,
  ) {}

  /** `volume`: 0 to 1, reached after so many seconds. It begins as soon as it is there, and the browser allows it. */
  turn(volume: number, seconds: number): void {
    if (volume === this.volume) return;
    this.volume = volume;
    this.level?.turn(volume, seconds);
    this.silentAt = this.output.context.currentTime + seconds;
    if (volume && !this.source) this.play(seconds).catch((error: unknown) => reportError("sounds", error));
  }

  /** Called now and then: what nobody hears needs no work. */
  rest(): void {
    if (this.volume || !this.source || this.output.context.currentTime < this.silentAt) return;
    this.bookmark = (this.silentAt - this.begun) % this.source.buffer!.duration;
    this.source.stop();
    this.source = undefined;
  }

  /** It has been played to its end. */
  private end(source: AudioBufferSourceNode): void {
    if (this.source !== source) return;
    this.source = undefined;
    this.volume = this.bookmark = 0;
  }

  private async play(seconds: number): Promise<void> {
    const { context, music } = this.output;
    const buffer = await decodeSound(this.url, context);
    if (!buffer) this.volume = 0;
    if (!buffer || this.source || !this.volume) return;
    const source = new AudioBufferSourceNode(context, { buffer, loop: this.loops !== 1 });
    const level = new GainNode(context, { gain: 0 });
    source.connect(level).connect(music);
    this.level = new Knob(context, level.gain);
    this.level.turn(this.volume, seconds);
    this.begun = context.currentTime - this.bookmark;
    source.start(0, this.bookmark);
    if (this.loops) source.stop(this.begun + buffer.duration * this.loops);
    source.onended = () => this.end(source);
    this.source = source;
  }
}
