import { type Room, echoes } from "./rooms.ts";
import { Sound } from "./Sound.ts";

/** Stereo sound. */
export class Stage {
  constructor(
    public left: Sound,
    public right: Sound,
  ) {}

  static empty(seconds: number): Stage {
    return new Stage(Sound.silence(seconds), Sound.silence(seconds));
  }

  get channels(): Sound[] {
    return [this.left, this.right];
  }

  /** Mixes in a sound at a time, between left (-1) and right (1). */
  place(sound: Sound, at = 0, side = 0, gain = 1): this {
    const angle = ((side + 1) * Math.PI) / 4;
    this.left.add(sound, at, gain * Math.cos(angle) * Math.SQRT2);
    this.right.add(sound, at, gain * Math.sin(angle) * Math.SQRT2);
    return this;
  }

  add(other: Stage, gain = 1): this {
    this.left.add(other.left, 0, gain);
    this.right.add(other.right, 0, gain);
    return this;
  }

  /** Adds the reverb of a room. */
  within(room: Room, amount: number): Stage {
    const [left, right] = echoes(this.left.gain(0.5).add(this.right, 0, 0.5), room);
    return new Stage(this.left.gain(1).add(left, 0, amount), this.right.gain(1).add(right, 0, amount));
  }

  loop(seconds: number): Stage {
    return new Stage(this.left.loop(seconds), this.right.loop(seconds));
  }
}
