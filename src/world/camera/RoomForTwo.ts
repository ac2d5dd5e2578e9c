import { within } from "../../engine/base/within.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Glide } from "./Glide.ts";
import { leastTurn } from "./leastTurn.ts";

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
/** Metres further back from who lies there, at least, and from who flees, at least and at most. */
const LIES = 1.4;
const FLEES = [2.4, 3.2] as const;
/** Metres before the camera at which the hunter behind who flees is seen well. */
const BEFORE = 2;
/** Metres behind who flees from which on a hunter wants that; and those at which it begins to show that one, and at which it gives up: nobody wants to be small for somebody who isn't seen. */
const BACK = [-0.5, 1] as const;
const HEELS = { begins: 4.2, ends: 5.2 } as const;
/** Metres further back while that one is further off. */
const WIDE = 1;
/** Degrees beside the middle up to which that one is seen, and the player then; by which the picture looks to the left and right of the way ahead at most, which has to stay in it, and on phones beside the buttons; and beside which it would be no use. */
const GLANCE = { hunter: 38, own: 22, left: 22, right: 32, lost: 55 } as const;
/** How quickly it steps back, as a share of a tick, and turns. Whoever runs leaves that slowly: a hunter comes and goes. */
const HASTE = { flees: 0.07, lies: 0.09, runs: 0.03 } as const;
const TURNING = 0.09;

interface Scene {
  /** Of the player. */
  feet: Vector3;
  /** Where the view looks, in degrees. */
  yaw: number;
  /** And where the picture does, but for the turn to who stands about. */
  shown: number;
  /** Where the camera is now, and its usual metres from the player. */
  eye: Vector3;
  length: number;
  /** Whether the player lets the picture turn to that side: degrees to the left. */
  mayTurn(degrees: number): boolean;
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

/** The same, so that the hunter behind who flees runs before the camera. */
function needInFlight({ feet, yaw, length }: Scene, hunter: Vector3): number {
  const [, behind] = seenFrom(feet, yaw, hunter);
  const [least, most] = FLEES;
  return within(behind + BEFORE - length, least, most) * rise(behind, ...BACK);
}

/** Degrees to the left by which the picture has to turn. */
function turnTo(scene: Scene, other: Vector3): number {
  const [across, behind] = seenFrom(scene.eye, scene.yaw, other);
  const beside = Math.atan2(-across, -behind) / RADIANS;
  const off = Math.min(TURNS, Math.max(0, Math.abs(beside) - SEEN));
  return attentionTo(scene, other) * rise(-behind, ...AHEAD) * Math.sign(beside) * off;
}

/** The same in flight, so that the hunter is in the picture, too; none where it can't be. */
function turnInFlight({ feet, yaw, shown, eye }: Scene, hunter: Vector3): number {
  const [own, other] = [feet, hunter].map((place) => {
    const [across, behind] = seenFrom(eye, shown, place);
    return Math.atan2(-across, -behind) / RADIANS;
  });
  const { left, right, lost } = GLANCE;
  const wish = within(leastTurn([other], -GLANCE.hunter, GLANCE.hunter), own - GLANCE.own, own + GLANCE.own);
  const turn = within(wish, Math.min(0, yaw - shown - right), Math.max(0, yaw - shown + left));
  return Math.abs(other - turn) < lost ? turn : 0;
}

/** Shows who stands about a player who lies there, or runs behind it: the camera steps back, and the picture turns a little. Where the player looks stays. */
export class RoomForTwo {
  private readonly back = new Glide(0, HASTE.runs);
  private readonly turn = new Glide(0, TURNING);
  /** The hunter behind who flees. */
  private showsHunter = false;

  /** Metres further back. */
  get metres(): number {
    return this.back.value;
  }

  /** Degrees to the left. */
  get degrees(): number {
    return this.turn.value;
  }

  /** Called in each tick. It turns towards the first of the others where the player `lies`. */
  step(scene: Scene, player: keyof typeof HASTE, others: readonly Vector3[]): void {
    const lies = player === "lies";
    this.showsHunter = player === "flees" && others[0].distanceTo(scene.feet) < HEELS[this.showsHunter ? "ends" : "begins"];
    const [need, turn] = this.showsHunter ? [needInFlight(scene, others[0]), turnInFlight(scene, others[0])] : [player === "flees" ? WIDE : 0, 0];
    this.back.to(lies ? Math.max(LIES, ...others.map((other) => needFor(scene, other))) : need, HASTE[player]);
    if (lies) this.turn.to(others.length ? turnTo(scene, others[0]) : 0);
    else if (scene.mayTurn(turn - this.degrees)) this.turn.to(turn);
  }
}
