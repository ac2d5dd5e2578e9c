import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { foesInView } from "../../world/camera/foesInView.ts";
import { yawOf } from "../../world/camera/yawOf.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { veinColours } from "../../world/veins/veinColours.ts";
import { sideOfLight } from "../play/sideOfLight.ts";
import { Footprints } from "./Footprints.ts";

/** ms between two trails, and between two looks at where the player is. */
const TRAIL = 1000;
const LOOK = 200;
/** Metres up to which their end is seen from here. */
const AT_HAND = 6;
/** ms for which the light may be out of the picture until one reads where it is, and for which one does. */
const SEARCHES = 1500;
const SHOWN = 400;

/** Lead the player from place to place: the same light in the floor as in the castle, along which the view turns, and footprints that glow like it. */
export class Signposts {
  private readonly footprints: Footprints;
  private readonly vein: LeadingVein;
  private goal = new Vector3();
  /** When the player last saw the light, or needed none. */
  private seenAt = -Infinity;

  constructor(private readonly match: Match) {
    this.footprints = new Footprints(match);
    this.vein = new LeadingVein(match);
  }

  /** `colour`: of the light, if it isn't violet. */
  leadTo(goal: Vector3, colour?: string): void {
    this.vein.colour = colour;
    this.seenAt = matchTimer.now;
    this.showTrail(goal);
    this.lead();
    matchTimer.loop(LOOK, this, this.lead);
  }

  /** Without the light. */
  showTrail(goal: Vector3): void {
    this.goal = goal.clone();
    matchTimer.loop(TRAIL, this, this.layTrail);
  }

  /** The view looks at once between where they lead first and their end, if that is at hand: only after a cut, or in the dark. */
  faceWay(): void {
    const { mapMgr: { cameraScript }, roleEntity } = this.match;
    const wayTo = (place: Vector3) => place.clone().sub(roleEntity.transform.position).setY(0);
    const { shown } = this.vein;
    if (!shown) return;
    const [first, last] = [wayTo(shown), wayTo(this.goal)];
    const middle = last.length() < AT_HAND ? first.normalize().add(last.normalize()) : first;
    cameraScript.setCameraRotaion(true, -yawOf(middle));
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
    mapMgr.cameraScript.leadAlong(isFree ? { next: this.vein.shown, beyond: this.vein.beyond, line: this.vein.line, goal: this.goal, grownAt: this.vein.grownAt } : undefined);
    const side = isFree && !roleEntity.isPause ? sideOfLight(this.match, this.vein) : undefined;
    if (!side) this.seenAt = matchTimer.now;
    else if (matchTimer.now - this.seenAt > SEARCHES) this.match.gameViewMgr.setTipsLimitTime(true, `光在你${side}，转过去`, SHOWN);
  }

  private layTrail(): void {
    this.footprints.lay(this.match.roleEntity.transform.position, this.goal, this.vein.colour ?? veinColours.machine);
  }
}
