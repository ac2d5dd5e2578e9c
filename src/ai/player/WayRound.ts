import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { cornersBehind } from "./cornersBehind.ts";

/** ms for which somebody has to run on the spot, and the share of each step that is left of it at most: who only touches a table wants to stand there. */
const PATIENCE = 100;
const CAUGHT = 0.3;
/** How far it leads at most. */
const ROUND = { ahead: [1.5, 2, 2.5, 3, 3.5, 4.5], beside: 0.1, most: 2.4 };
/** The same for who runs along a wall and is caught by what stands out of it, and the degrees to either side at which the way goes on. */
const ALONG = { ahead: [2, 2.5, 3, 4], beside: 0.1, most: 1.5 };
const ASIDE = [15, -15, 30, -30, 45, -45];
/** Metres to the first corner of that way at most: who runs against a wall further off from its end wants to stand there. */
const CATCHES = 1.2;
/** Cosine of the angle between the stick and where light leads within which somebody in a corner follows that. */
const LIGHT = -0.7;
/** Metres at which a corner counts as reached; and above the floor, where walls are looked for. */
const NEAR = 0.02;
const EYES = 1.4;
/** Metres that have to be free where the stick points until it leads no longer. */
const FREE = 0.8;
/** Metres that count as none. */
const NONE = 0.02;
/** Metres by which it has to be further on than where it was held: behind it in a niche the way is free, too. */
const PAST = 0.1;
/** Cosine of the angle from which on the stick points elsewhere. */
const SAME = 0.98;

const { AllWall, CameraStop } = CollisionGroups;
const UP = fixedVector(0, 1, 0);

const eyesAbove = ({ x, y, z }: Vector3): Vector3 => new Vector3(x, y + EYES, z);

const isWallBetween = (place: Vector3, floor: Vector3): boolean => RayCastQueue.instance.rayCastFromTo(eyesAbove(place), eyesAbove(floor), AllWall, CameraStop).succeeded;

/** Takes the player's character round furniture, against which it would run on the spot. */
export class WayRound {
  private corners: Vector3[] = [];
  private readonly heading = new Vector3();
  /** Where it was in the last tick and in the one before, and when it got on last. */
  private readonly last = new Vector3(Infinity);
  private readonly before = new Vector3(Infinity);
  private freeAt = 0;
  /** Where it was held. */
  private readonly heldAt = new Vector3();

  /** Called in each tick. Answers the step that leads round something, if anything holds the character. `isGoal`: whether that may be what it runs to, at this place. `light`: where light in the floor leads. */
  lead(place: Vector3, step: Vector3, isGoal: () => boolean, light?: Vector3): Vector3 | undefined {
    const heading = step.clone().normalize();
    if (heading.dot(this.heading) < SAME) this.begin(place, heading, isGoal, light);
    else if (this.corners.length && this.isPast(place)) this.corners = [];
    while (this.corners.length && Math.hypot(this.corners[0].x - place.x, this.corners[0].z - place.z) < NEAR) this.corners.shift();
    // At the foot of a pillar one may go to and fro between two ways round it.
    if (Math.min(place.distanceTo(this.last), place.distanceTo(this.before)) > step.length() * CAUGHT) this.freeAt = matchTimer.now;
    this.before.copy(this.last);
    this.last.copy(place);
    if (matchTimer.now - this.freeAt >= PATIENCE) {
      this.freeAt = matchTimer.now;
      this.corners = this.findWay(place, isGoal, light);
    }
    return this.corners[0]?.clone().sub(place).setY(0).clampLength(0, step.length());
  }

  /** The thumb always wins. */
  private begin(place: Vector3, heading: Vector3, isGoal: () => boolean, light?: Vector3): void {
    this.heading.copy(heading);
    this.freeAt = matchTimer.now;
    if (this.corners.length) this.corners = this.isFree(place) ? [] : this.findWay(place, isGoal, light);
  }

  /** Whether it is further on than where it was held, and can run where the stick points. */
  private isPast(place: Vector3): boolean {
    return place.clone().sub(this.heldAt).dot(this.heading) > PAST && this.isFree(place);
  }

  private isFree(place: Vector3): boolean {
    const goal = place.clone().addScaledVector(this.heading, FREE);
    const end = NavMgr.instance.step(place, goal);
    return end !== undefined && Math.hypot(end.x - goal.x, end.z - goal.z) < NONE;
  }

  private findWay(place: Vector3, isGoal: () => boolean, light?: Vector3): Vector3[] {
    this.heldAt.copy(place);
    const way = cornersBehind(place, this.heading, ROUND, (floor) => !isWallBetween(place, floor));
    if (way.length || isGoal()) return way;
    const aside = this.findWayAside(place);
    return aside.length ? aside : this.findWayToLight(place, light);
  }

  /** As far as its first corner. */
  private findWayToLight(place: Vector3, light?: Vector3): Vector3[] {
    const way = light?.clone().sub(place).setY(0).normalize();
    return way && way.dot(this.heading) > LIGHT ? NavMgr.instance.cornersTo(place, light!).filter((corner) => corner.distanceTo(place) > NEAR).slice(0, 1) : [];
  }

  private findWayAside(place: Vector3): Vector3[] {
    for (const degrees of ASIDE) {
      const way = cornersBehind(place, this.heading.clone().applyAxisAngle(UP, (degrees * Math.PI) / 180), ALONG);
      if (way.length && way[0].distanceTo(place) < CATCHES) return way;
    }
    return [];
  }
}
