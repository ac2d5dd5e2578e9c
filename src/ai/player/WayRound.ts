import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

/** ms for which somebody has to run on the spot, and the share of its way that it gets on meanwhile: who only touches a table wants to stand there. */
const PATIENCE = 200;
const CAUGHT = 0.3;
/** Metres ahead at which free floor is looked for, and how much longer than the straight way the one round may be. */
const AHEAD = [1.5, 2, 2.5, 3, 3.5, 4.5];
const DETOUR = 2.4;
/** Metres between a place and the floor that count as none; at which a corner counts as reached; and above the floor, where walls are looked for. */
const TOUCH = 0.1;
const NEAR = 0.15;
const EYES = 1.4;
/** Cosine of the angle by which the stick may turn meanwhile. */
const SAME = 0.8;

const { AllWall, CameraStop } = CollisionGroups;

const eyesAbove = ({ x, y, z }: Vector3): Vector3 => new Vector3(x, y + EYES, z);

const isWallBetween = (place: Vector3, floor: Vector3): boolean => RayCastQueue.instance.rayCastFromTo(eyesAbove(place), eyesAbove(floor), AllWall, CameraStop).succeeded;

const lengthOf = (way: readonly Vector3[], from: Vector3): number => way.reduce((sum, corner, i) => sum + corner.distanceTo(way[i - 1] ?? from), 0);

/** The corners of the way to the floor behind whatever stands there, in the same room or through a door close by. */
function cornersRound(place: Vector3, heading: Vector3): Vector3[] {
  const nav = NavMgr.instance;
  for (const far of AHEAD) {
    const goal = place.clone().addScaledVector(heading, far);
    const floor = nav.step(goal, goal);
    if (!floor || Math.hypot(floor.x - goal.x, floor.z - goal.z) > TOUCH || isWallBetween(place, floor)) continue;
    const way = nav.cornersTo(place, floor);
    if (way.length > 1 && lengthOf(way, place) < far * DETOUR) return way;
  }
  return [];
}

/** Takes the player's character round furniture, against which it would run on the spot. */
export class WayRound {
  private corners: Vector3[] = [];
  private readonly heading = new Vector3();
  /** Where it was when it was looked at last, and metres that its steps were long since. */
  private readonly from = new Vector3(Infinity);
  private wanted = 0;
  private nextLook = 0;

  /** Called in each tick. Answers the step that leads round something, if anything holds the character. */
  lead(place: Vector3, step: Vector3): Vector3 | undefined {
    const heading = step.clone().normalize();
    if (heading.dot(this.heading) < SAME) this.begin(place, heading);
    this.wanted += step.length();
    while (this.corners.length && Math.hypot(this.corners[0].x - place.x, this.corners[0].z - place.z) < NEAR) this.corners.shift();
    if (matchTimer.now >= this.nextLook) this.look(place);
    return this.corners[0]?.clone().sub(place).setY(0).setLength(step.length());
  }

  private begin(place: Vector3, heading: Vector3): void {
    this.heading.copy(heading);
    this.corners = [];
    this.lookAgain(place);
  }

  private look(place: Vector3): void {
    if (place.distanceTo(this.from) < this.wanted * CAUGHT) this.corners = cornersRound(place, this.heading);
    this.lookAgain(place);
  }

  private lookAgain(place: Vector3): void {
    this.from.copy(place);
    this.wanted = 0;
    this.nextLook = matchTimer.now + PATIENCE;
  }
}
