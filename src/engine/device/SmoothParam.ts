/** Smallest change that is applied. */
const MIN_CHANGE = 0.005;
const DEFAULT_TIME = 0.05; // s

/** An audio parameter that moves smoothly to its target, without clicks. */
export class SmoothParam {
  private target: number;

  constructor(
    private readonly context: BaseAudioContext,
    private readonly param: AudioParam,
  ) {
    this.target = param.value;
  }

  turn(value: number, seconds = DEFAULT_TIME): void {
    if (Math.abs(value - this.target) < MIN_CHANGE) return;
    this.target = value;
    this.param.setTargetAtTime(value, this.context.currentTime, seconds / 5);
  }
}
