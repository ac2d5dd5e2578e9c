import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vein3D } from "../../engine/space/Vein3D.ts";
import { Ease } from "../../engine/time/Ease.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { yawOf } from "../../world/camera/yawOf.ts";
import type { Match } from "../../world/Match.ts";
import { wayOnFloor } from "../../world/veins/wayOnFloor.ts";
import { Footprints } from "./Footprints.ts";

/** ms between two trails, and after which the vein begins anew where the player stands. */
const TRAIL = 1000;
const GROWTH = 300;
/** Points of the way after which it is clear where it leads, and the cosine of the angle within which one sees it anyway. */
const BEGINNING = 10;
const IN_SIGHT = 0.8;
/** ms that a turn takes, and more for each of its degrees: one doesn't want to lose one's bearings. */
const TURN = 600;
const SLOWLY = 8;

/** Lead the player from place to place: a vein that glows in the floor, and footprints beside it. */
export class Signposts {
  private readonly footprints: Footprints;
  private readonly vein = new Vein3D("signpost");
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

  /** The view turns to where they lead: who stands on the way's beginning doesn't see it. */
  showWay(): void {
    const way = wayOnFloor(this.place, this.goal);
    const ahead = way[Math.min(BEGINNING, way.length - 1)]?.clone().sub(this.place).setY(0).normalize();
    const { cameraScript } = this.match.mapMgr;
    const { lookWay } = cameraScript;
    if (!ahead || ahead.dot(lookWay) > IN_SIGHT) return;
    const yaw = yawOf(lookWay);
    const angle = shortTurn(yawOf(ahead) - yaw);
    const turn = { share: 0 };
    const onStep = () => cameraScript.setCameraRotaion(false, -yaw - angle * turn.share);
    matchTweens.to(turn, { share: 1 }, TURN + Math.abs(angle) * SLOWLY, { ease: Ease.sineInOut, onStep });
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
    this.vein.show(wayOnFloor(this.place, this.goal));
  }
}
