import { Vector3 } from "../../engine/space/Vector3.ts";
import type { Vector4 } from "../../engine/space/Vector4.ts";
import { stage } from "../../engine/stage/stage.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { besideScreen } from "../../framework/geometry/besideScreen.ts";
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
    this.showTrail(goal);
    matchTimer.frameLoop(1, this, this.drawLine);
  }

  /** Without the line. */
  showTrail(goal: Vector3): void {
    this.goal = goal.clone();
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

  /** Runs out of the screen on its side while the goal lies behind the camera. */
  private drawLine(): void {
    const { gameViewMgr: hud, mapMgr } = this.match;
    const from = this.onScreen(this.place);
    const goal = this.onScreen(this.goal);
    const to = goal.w > 0 ? goal : besideScreen(this.goal, this.place, mapMgr.camera, stage);
    if (from.w > 0) hud.drawGuideLine(from.x, from.y, to.x, to.y, LINE.colour, LINE.width);
    hud.showGuideLine(this.place.distanceTo(this.goal) > THERE);
  }

  /** Pixels of the stage, when `w` is positive; else the point lies behind the camera. */
  private onScreen({ x, y, z }: Vector3): Vector4 {
    return GeometryUtils.worldToScreen(new Vector3(x, y + CHEST, z), this.match.mapMgr.camera);
  }
}
