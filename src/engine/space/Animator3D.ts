import { Component3D } from "./Component3D.ts";

/** Plays the clips of a model. Sends the events that are marked in them, such as "step", and "complete". */
export class Animator3D extends Component3D {
  /** 1 is the clip's own pace, 0 holds it. */
  speed = 1;

  get clipNames(): string[] {
    return [];
  }

  /** ms; 0 for an unknown clip. */
  length(clip: string): number {
    return clip ? 0 : 0;
  }

  /** Starts at a share of the clip, 0 to 1. An unknown clip changes nothing. */
  play(clip: string, start = 0): void {
    void [clip, start];
  }

  /** As `play`; the old clip fades out over a share of the new one's length. */
  crossFade(clip: string, share = 0.1, start = 0): void {
    void [clip, share, start];
  }
}
