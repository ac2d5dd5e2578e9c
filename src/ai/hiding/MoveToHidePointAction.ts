import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { bolt } from "../../systems/bolt.ts";
import { clearance } from "../../systems/memory/clearance.ts";
import { nearHunters } from "../../systems/memory/nearHunters.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { leaveHidePoint } from "./leaveHidePoint.ts";

/** Ticks between two looks at its hunter, and for which it runs past that one. */
const LOOK = 10;
const DASH = 90;
/** Metres from which it sees that it is cornered. */
const SIGHT = 12;
/** Metres from which who is cornered slips past its hunter, and by what share it is faster then. */
const AT_LAST = 4;
const HASTE = 0.5;

/**
 * Runs to the hide point that it has chosen. Where no way leads there it counts as arrived; where every way leads into its
 * hunter's arms it cowers until that one is near, and slips past.
 */
export class MoveToHidePointAction extends WalkAction {
  /** Its hunter moves, too. */
  protected override readonly renewal = 30;
  private readonly target = this.slot("TargetHidePoint");
  private readonly isThere = this.slot("ArriveAtTargetHidePoint");
  private readonly last = this.slot("ExTargetHidePoint");

  private nextLook = 0;
  /** Before whom it cowers. */
  private corneredBy: Vector3 | undefined;

  override enter(): void {
    this.isThere.value = false;
    if (!this.entity.stateSystem.isHide) return;
    leaveHidePoint(this.entity, this.last.value);
    this.last.value = undefined;
  }

  override execute(): BTStatus {
    if (matchTimer.frame >= this.nextLook) this.lookAhead();
    return this.corneredBy ? this.cower(this.corneredBy) : this.walk();
  }

  private lookAhead(): void {
    const { entity, pathMsg } = this;
    const way = pathMsg?.success ? [entity.transform.position, ...pathMsg.pathPoints.slice(1)] : [];
    const { position } = entity.transform;
    const isInTheWay = (place: Vector3) => place.distanceTo(position) < SIGHT && clearance(place, way) < 0;
    const hunter = way.length > 1 ? nearHunters(entity).find(isInTheWay) : undefined;
    const isMet = hunter !== undefined && hunter.distanceTo(position) < AT_LAST;
    if (isMet && this.corneredBy) bolt(entity, HASTE);
    this.corneredBy = isMet ? undefined : hunter;
    this.nextLook = matchTimer.frame + (isMet ? DASH : LOOK);
  }

  private cower(hunter: Vector3): BTStatus {
    const { transform, stateSystem } = this.entity;
    // Its way is looked for on: the hunter may leave it one.
    this.renewPath();
    stateSystem.isMove = false;
    this.entity.playAni(AnimationTable.role.squat);
    faceAlong(transform, hunter.clone().sub(transform.position).setY(0));
    return BTStatus.Running;
  }

  protected override goal(): Vector3 | undefined {
    const hidePoint = this.target.value;
    return hidePoint && new Vector3(...hidePoint.enterPointCfg.position);
  }

  protected override style(): WalkStyle {
    const hidePoint = this.target.value;
    return { facing: hidePoint?.sp.transform.position.sub(hidePoint.camera.transform.forward) };
  }

  protected override arrive(): BTStatus {
    const hidePoint = this.target.value;
    if (hidePoint) faceAlong(this.entity.transform, hidePoint.camera.transform.forward.negate());
    this.entity.playAni(AnimationTable.role.stand);
    this.isThere.value = true;
    return BTStatus.Running;
  }

  protected override lost(): BTStatus {
    return this.arrive();
  }
}
