import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { foesInView } from "../../world/camera/foesInView.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { Footprints } from "./Footprints.ts";

/** ms between two trails, and between two looks at where the player is. */
const TRAIL = 1000;
const LOOK = 200;

/** Lead the player from place to place: the same light in the floor as in the castle, along which the view turns, and footprints. */
export class Signposts {
  private readonly footprints: Footprints;
  private readonly vein: LeadingVein;
  private goal = new Vector3();

  constructor(private readonly match: Match) {
    this.footprints = new Footprints(match);
    this.vein = new LeadingVein(match);
  }

  leadTo(goal: Vector3): void {
    this.showTrail(goal);
    this.lead();
    matchTimer.loop(LOOK, this, this.lead);
  }

  /** Without the light. */
  showTrail(goal: Vector3): void {
    this.goal = goal.clone();
    matchTimer.loop(TRAIL, this, this.layTrail);
  }

  stop(): void {
    matchTimer.clearAll(this);
    this.vein.goDark();
    this.match.mapMgr.cameraScript.leadAlong();
    this.footprints.recover();
  }

  private lead(): void {
    const { mapMgr, roleEntity } = this.match;
    const { isHide, isControlMachine } = roleEntity.stateSystem;
    this.vein.leadTo([this.goal]);
    const isFree = !isHide && !isControlMachine && !foesInView(this.match).length;
    mapMgr.cameraScript.leadAlong(isFree ? this.vein : undefined);
  }

  private layTrail(): void {
    this.footprints.lay(this.match.roleEntity.transform.position, this.goal);
  }
}
