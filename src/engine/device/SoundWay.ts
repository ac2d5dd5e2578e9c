import type { Vector3 } from "../space/Vector3.ts";
import { directionOf, type Ears } from "./directionOf.ts";
import { Knob } from "./Knob.ts";

/** A node's `transform`, or whatever else has a position. */
export interface SoundPlace {
  readonly position: Vector3;
}

/** How far to the side a sound gets: at 1 the other ear would hear nothing, which hurts in headphones. */
const WIDTH = 0.7;
/** dB that what is right behind lacks above so many Hz. */
const DULLNESS = 8;
const BRIGHT = 2000;

function settings(place: SoundPlace, ears: Ears | undefined): { pan: number; gain: number } {
  if (!ears) return { pan: 0, gain: 0 };
  const { side, behind } = directionOf(place.position, ears);
  return { pan: side * WIDTH, gain: -behind * DULLNESS };
}

/** From a place to the ears: a sound comes from its side, and is a little duller from behind. The middle is 3 dB fainter. */
export class SoundWay {
  private readonly side: Knob;
  private readonly treble: Knob;

  constructor(
    private readonly place: SoundPlace,
    ears: Ears | undefined,
    from: AudioNode,
    to: AudioNode,
  ) {
    const { context } = from;
    const { pan, gain } = settings(place, ears);
    const treble = new BiquadFilterNode(context, { type: "highshelf", frequency: BRIGHT, gain });
    const side = new StereoPannerNode(context, { pan, channelCount: 1, channelCountMode: "explicit" });
    from.connect(treble).connect(side).connect(to);
    this.side = new Knob(context, side.pan);
    this.treble = new Knob(context, treble.gain);
  }

  /** Both the place and the ears may have moved. */
  follow(ears: Ears | undefined): void {
    const { pan, gain } = settings(this.place, ears);
    this.side.turn(pan);
    this.treble.turn(gain);
  }
}
