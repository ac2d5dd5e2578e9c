import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Glide } from "./Glide.ts";

const RADIANS = Math.PI / 180;
/** Metres further back for each that somebody stands behind the player: it stands aside then. */
const BEHIND = 1.4;
/** Metres from the camera for each that somebody stands beside the player. */
const ASIDE = 0.7;
/** Metres that the camera steps back at most; within which somebody has all its attention, and from which on none. */
const MOST = 3.3;
const REACH = [5.5, 7.7] as const;
/** Share of the usual distance from which it sees somebody whole, above the buttons. */
const WHOLE = 0.75;
/** Degrees beside the middle at which somebody is seen well, and by which the picture turns at most. */
const SEEN = 20;
const TURNS = 30;
/** Metres from the camera, ahead, from which it turns towards somebody. */
const AHEAD = [0.2, 1] as const;
/** How quickly it does both, as a share of a tick. */
const HASTE = 0.09;

interface Scene {
  /** Of the player. */
  feet: Vector3;
  /** Where the view looks, in degrees. */
  yaw: number;
  /** Where the camera is now, and its usual metres from the player. */
  eye: Vector3;
  length: number;
}

/** From 0 to 1 while a value goes from one limit to the other. */
function rise(value: number, from: number, to: number): number {
  const share = Math.min(1, Math.max(0, (value - from) / (to - from)));
  return share * share * (3 - 2 * share);
}

/** Metres by which somebody is to the right of a place, and behind it, for who looks that way. */
function seenFrom({ x, z }: Vector3, yaw: number, other: Vector3): readonly [across: number, behind: number] {
  const [sin, cos] = [Math.sin(yaw * RADIANS), Math.cos(yaw * RADIANS)];
  return [(other.x - x) * cos - (other.z - z) * sin, (other.x - x) * sin + (other.z - z) * cos];
}

const attentionTo = ({ feet }: Scene, other: Vector3): number => 1 - rise(other.distanceTo(feet), ...REACH);

/** Metres that the camera has to step back for somebody. */
function needFor(scene: Scene, other: Vector3): number {
  const { feet, yaw, length } = scene;
  const [across, back] = seenFrom(feet, yaw, other);
  const need = (back > 0 ? back * BEHIND : back) + Math.max(length * WHOLE, ASIDE * Math.abs(across)) - length;
  return attentionTo(scene, other) * Math.min(MOST, need);
}

/** Degrees to the left by which the picture has to turn. */
function turnTo(scene: Scene, other: Vector3): number {
  const [across, behind] = seenFrom(scene.eye, scene.yaw, other);
  const beside = Math.atan2(-across, -behind) / RADIANS;
  const off = Math.min(TURNS, Math.max(0, Math.abs(beside) - SEEN));
  return attentionTo(scene, other) * rise(-behind, ...AHEAD) * Math.sign(beside) * off;
}

/** Shows who stands about a player who lies there: the camera steps back, and the picture turns a little. Where the player looks stays. */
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

  /** Called in each tick. It steps back for all of the others, or `least` metres, and turns towards the first. */
  step(scene: Scene, least: number, others: readonly Vector3[]): void {
    this.back.to(Math.max(least, ...others.map((other) => needFor(scene, other))));
    this.turn.to(others.length ? turnTo(scene, others[0]) : 0);
  }
}
