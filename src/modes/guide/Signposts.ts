import { Vector3 } from "../../engine/space/Vector3.ts";
import { Veins3D } from "../../engine/space/Veins3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { Match } from "../../world/Match.ts";
import { growVeins } from "../../world/veins/growVeins.ts";
import { wayOnFloor } from "../../world/veins/wayOnFloor.ts";
import { Footprints } from "./Footprints.ts";

/** ms between two trails, and after which the vein begins anew where the player stands. */
const TRAIL = 1000;
const GROWTH = 300;

/** Lead the player from place to place: a vein that glows in the floor, and footprints beside it. */
export class Signposts {
  private readonly footprints: Footprints;
  private readonly vein = new Veins3D("signpost");
  private goal = new Vector3();

  constructor(private readonly match: Match) {
    this.footprints = new Footprints(match);
    match.mapMgr.scene3d.addChild(this.vein);
  }

  leadTo(goal: Vector3): void {
    this.showTrail(goal);
    this.growVein();
    matchTimer.loop(GROWTH, this, this.growVein);
  }

  /** Without the line. */
  showTrail(goal: Vector3): void {
    this.goal = goal.clone();
    matchTimer.loop(TRAIL, this, this.layTrail);
  }

  stop(): void {
    matchTimer.clearAll(this);
    this.vein.show([]);
    this.footprints.recover();
  }

  private get place(): Vector3 {
    return this.match.roleEntity.transform.position;
  }

  private layTrail(): void {
    this.footprints.lay(this.place, this.goal);
  }

  private growVein(): void {
    this.vein.show(growVeins([wayOnFloor(this.place, this.goal)]));
  }
}
