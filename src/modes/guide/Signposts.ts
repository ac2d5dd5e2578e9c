import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import type { Match } from "../../world/Match.ts";
import { Footprints } from "./Footprints.ts";

const LINE = { colour: "#ffe9a8", width: 2 };
/** Metres: whoever is so near needs no line. */
const THERE = 3;
/** ms between two trails */
const TRAIL = 1000;
/** Metres above the floor at which the line begins and ends. */
const CHEST = 1;

/** Lead the player from place to place: a line across the screen, and footprints on the floor. */
export class Signposts {
  private readonly footprints: Footprints;
  private goal = new Vector3();

  constructor(private readonly match: Match) {
    this.footprints = new Footprints(match);
  }

  leadTo(goal: Vector3): void {
    this.goal = goal.clone();
    matchTimer.frameLoop(1, this, this.drawLine);
    matchTimer.loop(TRAIL, this, this.layTrail);
  }

  stop(): void {
    matchTimer.clearAll(this);
    this.match.gameViewMgr.showGuideLine(false);
    this.footprints.recover();
  }

  private get place(): Vector3 {
    return this.match.roleEntity.transform.position;
  }

  private layTrail(): void {
    this.footprints.lay(this.place, this.goal);
  }

  private drawLine(): void {
    const hud = this.match.gameViewMgr;
    const [from, to] = [this.place, this.goal].map((point) => this.onScreen(point));
    // Once the goal is behind the camera, the last line still tells on which side.
    if (from && to) hud.drawGuideLine(from.x, from.y, to.x, to.y, LINE.colour, LINE.width);
    hud.showGuideLine(this.place.distanceTo(this.goal) > THERE);
  }

  /** Pixels of the stage; undefined behind the camera. */
  private onScreen({ x, y, z }: Vector3): { x: number; y: number } | undefined {
    const point = GeometryUtils.worldToScreen(new Vector3(x, y + CHEST, z), this.match.mapMgr.camera);
    return point.w > 0 ? point : undefined;
  }
}
