import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { difficultyOf } from "../difficultyOf.ts";
import { eyesOf, hasFreeView } from "../hasFreeView.ts";
import type { HatredSystem } from "../HatredSystem.ts";
import { HatredSource } from "./HatredSource.ts";

/** Largest difference in height at which the player's catcher sees a hider, in metres. */
const MAX_SCREEN_HEIGHT = 1.5;
/** Distance from the player's catcher back to the point from which its view is measured, in metres. */
const VIEW_DISTANCE = 3.2;
/**
 * Range of a blow: distances and height in metres, angle to either side in degrees. The guided match has a larger one.
 */
const STRIKE_RANGE = { reach: 0.9, guidedReach: 1.5, angle: 12, height: 1 };
/** Time for which a hider flees after the player has seen it, in ms. */
const FLIGHT_TIME = 5000;

/** Hatred of hiders that are seen. Walls are checked when the pair has its turn in the `VisionSystem`. */
export class VisionHatred extends HatredSource {
  /** The catcher is blind. */
  readonly isflaw: boolean;
  /** Saw the last updated target. The player's catcher sees what is on the screen. */
  isperceive = false;
  /** Viewing distance in metres. */
  private readonly distance: number;
  /** Viewing angle to either side, in degrees. */
  private readonly angle: number;
  /** Whether there was no wall before the target at the last check. */
  private readonly isFree: boolean[] = [];
  /** Whether the target was on the player's screen at the last check. */
  private readonly onScreen: boolean[] = [];

  constructor(sys: HatredSystem) {
    super(sys, 101);
    const { entity } = sys;
    const { visualDistance, visualAngle } = entity.roleData.cfg;
    this.isflaw = visualDistance <= 1;
    const difficulty = this.isflaw ? undefined : difficultyOf(entity);
    this.distance = visualDistance * (1 + (difficulty?.hatredDistanceChange_visual ?? 0));
    this.angle = (visualAngle / 2) * (1 + (difficulty?.hatredAngleChange_visual ?? 0));
    entity.setEyePixelLineSp(this.distance, this.angle);
  }

  updateItem(i: number): void {
    const { entity, targets } = this.sys;
    const isAhead = this.isAhead(i);
    if (isAhead || entity.isMainRole) entity.visionSystem.addOrders(entity, targets[i], this.onCheckTargetByRayCast);
    else this.isFree[i] = false;
    const isBlind = entity.attrSystem.hasBuff(BuffId.Blinded);
    const isSeen = !isBlind && isAhead && this.isFree[i] && !targets[i].stateSystem.is30104;
    if (isBlind) this.clearAllValues(i);
    else if (isSeen) this.rise(i, this.nearness(i));
    else this.fade(i);
    this.isperceive = entity.isMainRole ? this.onScreen[i] : isSeen;
  }

  override clearAllValues(i: number): void {
    super.clearAllValues(i);
    this.isFree[i] = this.onScreen[i] = false;
  }

  hasFreeView(i: number): boolean {
    return this.isFree[i] ?? false;
  }

  /** Whether the target is within range of a blow. */
  canStrike(i: number): boolean {
    const { disToTargets, heightDiffAbs, entity } = this.sys;
    const isGuided = entity.match.gameMgr.isPattern(PatternType.Guide);
    const isNear =
      disToTargets[i] <= (isGuided ? STRIKE_RANGE.guidedReach : STRIKE_RANGE.reach) &&
      heightDiffAbs[i] < STRIKE_RANGE.height;
    return isNear && (isGuided || this.sys.angleTo(i) <= STRIKE_RANGE.angle);
  }

  private isAhead(i: number): boolean {
    const { disToTargets, heightDiffAbs } = this.sys;
    return disToTargets[i] <= this.distance && isSameFloor(heightDiffAbs[i], 0) && this.sys.angleTo(i) <= this.angle;
  }

  /** Checks the walls, when the pair has its turn. */
  private readonly onCheckTargetByRayCast = (target: GameEntity): void => {
    const { entity, targets } = this.sys;
    const i = targets.indexOf(target);
    if (i < 0 || !entity.sp || !target.sp) return;
    this.isFree[i] = hasFreeView(eyesOf(entity), target);
    if (entity.isMainRole) this.lookAtScreen(i);
  };

  /** A hider that the player sees flees for a while. */
  private lookAtScreen(i: number): void {
    const target = this.sys.targets[i];
    const { entity } = this.sys;
    const back = entity.match.mapMgr.cameraScript.lookWay.negate();
    const eye = entity.transform.position.addScaledVector(back, VIEW_DISTANCE);
    const isClose = this.sys.disToTargets[i] <= this.distance && this.sys.heightDiffAbs[i] < MAX_SCREEN_HEIGHT;
    this.onScreen[i] =
      isClose && this.isFree[i] && VectorMath.getFacingAngle(back, eye, target.transform.position) <= this.angle;
    if (!target.changeEscape) return;
    target.willEscape = this.onScreen[i];
    if (target.willEscape) target.setEscape(FLIGHT_TIME);
  }
}
