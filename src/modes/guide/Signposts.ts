import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { Match } from "../../world/Match.ts";
import { CastleVeins } from "../../world/veins/CastleVeins.ts";
import { Footprints } from "./Footprints.ts";

/** Interval between two trails, in ms. */
const TRAIL_INTERVAL = 1000;

/** Leads the player to a place, by a glowing vein in the floor and by footprints. */
export class Signposts {
  private readonly footprints: Footprints;
  private veins: CastleVeins | undefined;
  private goal = new Vector3();

  constructor(private readonly match: Match) {
    this.footprints = new Footprints(match);
  }

  leadTo(goal: Vector3): void {
    this.showTrail(goal);
    this.veins ??= new CastleVeins(this.match);
    this.veins.leadTo([goal]);
  }

  /** Only shows the footprints. */
  showTrail(goal: Vector3): void {
    this.goal = goal.clone();
    matchTimer.loop(TRAIL_INTERVAL, this, this.layTrail);
  }

  stop(): void {
    matchTimer.clearAll(this);
    this.veins?.leadTo([]);
    this.footprints.recover();
  }

  private layTrail(): void {
    this.footprints.lay(this.match.roleEntity.transform.position, this.goal);
  }
}
