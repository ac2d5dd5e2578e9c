import type { Vector3 } from "../space/Vector3.ts";
import { directionOf, type Ears } from "./directionOf.ts";
import { SmoothParam } from "./SmoothParam.ts";

/** A position, such as a node's `transform`. */
export interface SoundPlace {
  readonly position: Vector3;
}

/** Strongest panning; 1 would silence the other ear. */
const MAX_PAN = 0.7;
/** Damping of the treble right behind the listener, in dB. */
const REAR_DAMPING = 8;
const TREBLE_FREQUENCY = 2000; // Hz

function panAndGain(place: SoundPlace, ears: Ears | undefined): { pan: number; gain: number } {
  if (!ears) return { pan: 0, gain: 0 };
  const { side, behind } = directionOf(place.position, ears);
  return { pan: side * MAX_PAN, gain: -behind * REAR_DAMPING };
}

/** Pans a sound to its direction and dulls it from behind. Centred sounds lose 3 dB. */
export class SoundPanner {
  private readonly side: SmoothParam;
  private readonly treble: SmoothParam;

  constructor(
    private readonly place: SoundPlace,
    ears: Ears | undefined,
    from: AudioNode,
    to: AudioNode,
  ) {
    const { context } = from;
    const { pan, gain } = panAndGain(place, ears);
    const treble = new BiquadFilterNode(context, { type: "highshelf", frequency: TREBLE_FREQUENCY, gain });
    const side = new StereoPannerNode(context, { pan, channelCount: 1, channelCountMode: "explicit" });
    from.connect(treble).connect(side).connect(to);
    this.side = new SmoothParam(context, side.pan);
    this.treble = new SmoothParam(context, treble.gain);
  }

  /** Updates the panning after the place or the ears have moved. */
  follow(ears: Ears | undefined): void {
    const { pan, gain } = panAndGain(this.place, ears);
    this.side.turn(pan);
    this.treble.turn(gain);
  }
}
