import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { clearance } from "../../systems/memory/clearance.ts";
import { nearHunters } from "../../systems/memory/nearHunters.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { leaveHidePoint } from "./leaveHidePoint.ts";

/** Ticks between two looks at its hunter, and for which it runs past that one. */
const LOOK = 10;
const DASH = 240;
/** Metres from a hunter within which it keeps to its way: else it would turn to and fro before that one. */
const AT_HEELS = 4.5;
/** Metres from which it slips past who is in its way, and by what share it is faster then. */
const SIGHT = 7;
const HASTE = 0.6;

/** Runs to the hide point that it has chosen, and where every way leads past its hunter as fast as it can. Where no way leads there it counts as arrived. */
export class MoveToHidePointAction extends WalkAction {
  /** Its hunter moves, too. */
  protected override readonly renewal = 30;
  private readonly target = this.slot("TargetHidePoint");
  private readonly isThere = this.slot("ArriveAtTargetHidePoint");
  private readonly last = this.slot("ExTargetHidePoint");

  private nextLook = 0;

  override enter(): void {
    this.isThere.value = false;
    if (!this.entity.stateSystem.isHide) return;
    leaveHidePoint(this.entity, this.last.value);
    this.last.value = undefined;
  }

  override execute(): BTStatus {
    if (matchTimer.frame >= this.nextLook) this.lookAhead();
    return this.walk();
  }

  protected override checkPath(): void {
    const { position } = this.entity.transform;
    const isPressed = nearHunters(this.entity).some((hunter) => hunter.distanceTo(position) < AT_HEELS);
    if (!isPressed || !this.pathMsg?.success) super.checkPath();
  }

  private lookAhead(): void {
    const { entity, pathMsg } = this;
    const { position } = entity.transform;
    const way = pathMsg?.success ? [position, ...pathMsg.pathPoints.slice(1)] : [];
    const isInTheWay = (hunter: Vector3) => hunter.distanceTo(position) < SIGHT && clearance(hunter, way) < 0;
    const slipsPast = way.length > 1 && nearHunters(entity).some(isInTheWay);
    if (slipsPast) entity.memorySystem.burst(HASTE);
    this.nextLook = matchTimer.frame + (slipsPast ? DASH : LOOK);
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
