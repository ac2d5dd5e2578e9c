import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Glide } from "./Glide.ts";

const RADIANS = Math.PI / 180;
/** Metres further back for each that somebody stands behind the player: it stands aside then. */
const BEHIND = 1.4;
/** Metres that the camera steps back at most, and from which somebody has none of its attention, for each within which that one has all. */
const MOST = 0.6;
const FAR = 1.4;
/** Degrees beside the middle at which somebody is seen well. */
const SEEN = 20;
/** Metres from the camera, ahead, from which it turns towards somebody. */
const AHEAD = [0.2, 1] as const;
/** How quickly it does both, as a share of a tick. */
const HASTE = 0.09;

interface Scene {
  /** Of the player. */
  feet: Vector3;
  /** Where the view looks, in degrees. */
  yaw: number;
  /** Where the camera is now, its usual metres from the player, and those from which it sees somebody whole, above the buttons. */
  eye: Vector3;
  length: number;
  whole: number;
  /** Metres that it steps back anyway. */
  least: number;
  /** Metres within which somebody has all its attention, and degrees by which the picture turns at most. */
  reach: number;
  turns: number;
}

/** From 0 to 1 while a value goes from one limit to the other. */
function rise(value: number, from: number, to: number): number {
  const share = Math.min(1, Math.max(0, (value - from) / (to - from)));
  return share * share * (3 - 2 * share);
}

/**
 * Keeps who is close to the player in the picture, too, wherever that one stands: the camera steps back, and the picture turns a little.
 * Where the player looks, and what the stick means, stays.
 */
export class RoomForTwo {
  private readonly back = new Glide(0, HASTE);
  private readonly turn = new Glide(0, HASTE);

  /** Metres further back. */
  get metres(): number {
    return this.back.value;
  }

  /** Degrees to the left. */
  get degrees(): number {
    return this.turn.value;
  }

  /** Called in each tick. */
  step({ feet, yaw, eye, length, whole, least, reach, turns }: Scene, other: Vector3 | undefined): void {
    if (!other) {
      this.back.to(least);
      this.turn.to(0);
      return;
    }
    const [sin, cos] = [Math.sin(yaw * RADIANS), Math.cos(yaw * RADIANS)];
    const across = ({ x, z }: Vector3): number => (other.x - x) * cos - (other.z - z) * sin;
    const behind = ({ x, z }: Vector3): number => (other.x - x) * sin + (other.z - z) * cos;
    const attention = 1 - rise(other.distanceTo(feet), reach, reach * FAR);
    const back = behind(feet);
    const need = (back > 0 ? back * BEHIND : back) + Math.max(whole, Math.abs(across(feet))) - length;
    this.back.to(Math.max(least, attention * Math.min(MOST * reach, need)));
    const ahead = -behind(eye);
    const beside = Math.atan2(-across(eye), ahead) / RADIANS;
    const off = Math.min(turns, Math.max(0, Math.abs(beside) - SEEN));
    this.turn.to(attention * rise(ahead, ...AHEAD) * Math.sign(beside) * off);
  }
}
