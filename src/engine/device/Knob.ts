/** Less than this nobody hears. */
const LEAST = 0.005;
/** Seconds that it takes, unless told otherwise. */
const USUAL = 0.05;

/** What can be changed of a sound while it is heard. It gets there without a click; turning it to where it is costs nothing. */
export class Knob {
  private target: number;

  constructor(
    private readonly context: BaseAudioContext,
    private readonly param: AudioParam,
  ) {
    this.target = param.value;
  }

  turn(value: number, seconds = USUAL): void {
    if (Math.abs(value - this.target) < LEAST) return;
    this.target = value;
    this.param.setTargetAtTime(value, this.context.currentTime, seconds / 5);
  }
}
