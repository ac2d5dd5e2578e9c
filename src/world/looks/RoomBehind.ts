import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const { AllWall, CameraStop, CameraWall1, Obstacle } = CollisionGroups;

/** Metres above the feet. */
const HIPS = 0.9;
const KNEES = 0.45;
const SIDES = [new Vector3(1, 0, 0), new Vector3(-1, 0, 0), new Vector3(0, 0, 1), new Vector3(0, 0, -1)];
/** Metres to both sides for which a wall goes on, and for which a post does. */
const WALL = 0.5;
const POST = 0.2;
/** Metres that somebody keeps from what stands on the other side. */
const ELBOW = 0.4;
/** Most metres a second by which it gives way to a wall that it doesn't walk towards, and ms in which most of the way back is gone. */
const CALM = 3;
const BACK = 700;

/** Ticks after which who walks along a wall is to have given way: behind a door it begins at once. */
const SOON = 14;
/** Metres between two calls that nobody walks. */
const JUMP = 1;

/** Metres that it has to keep from one side, and those that a wall along the way asks for. */
interface Need {
  need: number;
  beside: number;
}

const NONE: Need = { need: 0, beside: 0 };

const from = new Vector3();
const to = new Vector3();
const soon = new Vector3();

/** Metres that are free on the way from a place, up to `length`. */
function free(place: Vector3, way: Vector3, length: number, things: number): number {
  to.copy(way).multiplyScalar(length).add(place);
  const { succeeded, point } = RayCastQueue.instance.rayCastFromTo(place, to, AllWall, things);
  return succeeded ? point.distanceTo(place) : length;
}

/** Metres by which somebody stands too near to something so broad on one side. */
function lack(place: Vector3, way: Vector3, room: number, breadth: number): number {
  let least = room;
  for (const beside of [0, -breadth, breadth]) {
    if (least <= 0) return 0;
    from.set(place.x + way.z * beside, place.y + HIPS, place.z + way.x * beside);
    least = Math.min(least, room - free(from, way, room, CameraStop));
  }
  return least;
}

/**
 * Draws the player's character further off walls than others, so that there is room behind its back for the camera. Who walks up to a
 * wall seems to stop there; who passes one gives way a little.
 */
export class RoomBehind {
  /** Metres away from what stands on each side. */
  private readonly kept = SIDES.map(() => 0);
  private readonly needs = SIDES.map(() => NONE);
  private stood = false;
  private room = 0;
  private readonly last = new Vector3(Infinity);
  private readonly way = new Vector3();

  /** Where it is drawn, seen from its place. `room`: metres from a wall; 0 leads back. `passed`: ms since the last call. */
  step(place: Vector3, room: number, passed: number): Vector3 {
    const stands = place.equals(this.last);
    this.way.copy(place).sub(this.last);
    if (this.way.length() > JUMP) this.way.set(0, 0, 0);
    this.last.copy(place);
    // Who stood here in the last tick has looked already.
    if (!stands || !this.stood || room !== this.room) this.lookRound(place, room);
    this.stood = stands;
    this.room = room;
    const back = 1 - Math.exp(-passed / BACK);
    SIDES.forEach((side, i) => {
      const kept = this.kept[i];
      const { need, beside } = this.needs[i];
      const step = Math.max(0, this.way.dot(side)) + (beside > kept ? (CALM * passed) / 1000 : 0);
      // Who runs across to the other wall isn't drawn in that one.
      this.kept[i] = need > kept ? Math.min(need, kept + step) : this.within(place, side, kept + (need - kept) * back);
    });
    this.way.set(0, 0, 0);
    SIDES.forEach((side, i) => this.way.addScaledVector(side, -this.kept[i]));
    return this.way;
  }

  private lookRound(place: Vector3, room: number): void {
    from.set(place.x, place.y + HIPS, place.z);
    const isOpen = !room || RayCastQueue.instance.isClear(from, Math.max(room, this.way.length() * SOON), AllWall, CameraStop);
    SIDES.forEach((side, i) => (this.needs[i] = isOpen ? NONE : this.look(place, side, room)));
  }

  private look(place: Vector3, side: Vector3, room: number): Need {
    const ahead = lack(place, side, room, POST);
    // Level: who runs downstairs would have the steps behind.
    soon.copy(this.way).setY(0).addScaledVector(side, -this.way.dot(side)).multiplyScalar(SOON).add(place);
    const beside = Math.max(ahead && lack(place, side, room, WALL), lack(soon, side, room, WALL));
    return { need: this.within(place, side, Math.max(beside, ahead)), beside };
  }

  /** Somebody may pass between a wall and a table. */
  private within(place: Vector3, side: Vector3, need: number): number {
    if (need <= 0) return 0;
    from.set(place.x, place.y + KNEES, place.z);
    const room = free(from, side.clone().negate(), need + ELBOW, CameraWall1 | CameraStop | Obstacle) - ELBOW;
    return Math.min(need, Math.max(0, room));
  }
}
