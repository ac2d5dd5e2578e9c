import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { Match } from "../../world/Match.ts";
import { CastleVeins } from "../../world/veins/CastleVeins.ts";
import { Footprints } from "./Footprints.ts";

/** ms between two trails */
const TRAIL = 1000;

/** Lead the player from place to place: a line that glows in the floor like the castle's veins, and footprints. */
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

  /** Without the line. */
  showTrail(goal: Vector3): void {
    this.goal = goal.clone();
    matchTimer.loop(TRAIL, this, this.layTrail);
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
