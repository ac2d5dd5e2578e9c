import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import type { Match } from "../../src/world/Match.ts";
import type { PlayedHud } from "./PlayedHud.ts";

/** Metres from which a corner of the path counts as reached. */
const CORNER_TOLERANCE = 0.4;
/** Metres from which the goal counts as reached. */
const GOAL_TOLERANCE = 0.1;
/** ms after which the path is searched anew, since a blow may have moved the character. */
const PATH_LIFETIME = 1000;

/** Moves the stick so that the player's character follows a path. */
export class Walker {
  /** Remaining corners of the path. */
  private way: Vector3[] = [];
  private goal: Vector3 | undefined;
  private nextSearch = 0;

  constructor(
    private readonly match: Match,
    private readonly hud: PlayedHud,
  ) {}

  /** Called in each tick. */
  walkTo(goal: Vector3): void {
    if (!this.goal?.equals(goal) || matchTimer.now >= this.nextSearch) this.findWay(goal);
    const place = this.match.roleEntity.transform.position;
    const isReached = ({ x, z }: Vector3) =>
      Math.hypot(x - place.x, z - place.z) < (this.way.length > 1 ? CORNER_TOLERANCE : GOAL_TOLERANCE);
    while (this.way.length && isReached(this.way[0])) this.way.shift();
    const [next] = this.way;
    if (!next) return this.stop();
    const way = next.clone().sub(place);
    this.push((Math.atan2(way.x, way.z) * 180) / Math.PI, 1);
  }

  stop(): void {
    this.push(0, 0);
  }

  private findWay(goal: Vector3): void {
    this.goal = goal.clone();
    this.nextSearch = matchTimer.now + PATH_LIFETIME;
    const path = NavMgr.instance.findPath(this.match.roleEntity.transform.position, goal);
    this.way = path.pathPoints.slice(1).map(({ x, y, z }) => new Vector3(x, y, z));
    path.recover();
  }

  /** `heading`: degrees on the map. The stick's angle is relative to the camera. */
  private push(heading: number, strength: number): void {
    this.hud.press("addRockerControl", heading - this.match.keyBoardInput.cameraRtY, strength);
  }
}
