import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { difficultyOf } from "../difficultyOf.ts";
import { eyesOf, hasFreeView } from "../hasFreeView.ts";
import type { HatredSystem } from "../HatredSystem.ts";
import { HatredSource } from "./HatredSource.ts";

/** Metres up or down beyond which nobody is seen on the player's screen. */
const HEIGHT_ON_SCREEN = 1.5;
/** Metres from the player's catcher back to where its screen is seen from, wherever the camera finds room. */
const BEHIND = 3.2;
/** Metres, and degrees to either side, for a blow; the guided match is more generous. */
const STRIKE = { reach: 0.9, guidedReach: 1.5, angle: 12, height: 1 };
/** ms for which a hider remembers that it was seen. */
const ALARM = 5000;

/** By eye: who stands in the catcher's field of view, with no wall between. Walls are looked for when the pair has its turn. */
export class VisionHatred extends HatredSource {
  /** Born blind. */
  readonly isflaw: boolean;
  /** Saw the target that was updated last. The player's catcher sees what the player's screen shows. */
  isperceive = false;
  /** Metres, and degrees to either side. */
  private readonly distance: number;
  private readonly angle: number;
  /** At the pair's last turn no wall stood between the catcher's eyes and the target. */
  private readonly isFree: boolean[] = [];
  /** And the player looked there. */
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

  /** Near enough to be struck, and ahead. */
  canStrike(i: number): boolean {
    const { disToTargets, heightDiffAbs, entity } = this.sys;
    const isGuided = entity.match.gameMgr.isPattern(PatternType.Guide);
    const isNear =
      disToTargets[i] <= (isGuided ? STRIKE.guidedReach : STRIKE.reach) && heightDiffAbs[i] < STRIKE.height;
    return isNear && (isGuided || this.sys.angleTo(i) <= STRIKE.angle);
  }

  private isAhead(i: number): boolean {
    const { disToTargets, heightDiffAbs } = this.sys;
    return disToTargets[i] <= this.distance && isSameFloor(heightDiffAbs[i], 0) && this.sys.angleTo(i) <= this.angle;
  }

  /** The pair's turn. */
  private readonly onCheckTargetByRayCast = (target: GameEntity): void => {
    const { entity, targets } = this.sys;
    const i = targets.indexOf(target);
    if (i < 0 || !entity.sp || !target.sp) return;
    this.isFree[i] = hasFreeView(eyesOf(entity), target);
    if (entity.isMainRole) this.lookAtScreen(i);
  };

  /** A hider whom the player sees knows it for a while. */
  private lookAtScreen(i: number): void {
    const target = this.sys.targets[i];
    const { entity } = this.sys;
    const back = entity.match.mapMgr.cameraScript.lookWay.negate();
    const eye = entity.transform.position.addScaledVector(back, BEHIND);
    const isClose = this.sys.disToTargets[i] <= this.distance && this.sys.heightDiffAbs[i] < HEIGHT_ON_SCREEN;
    this.onScreen[i] =
      isClose && this.isFree[i] && VectorMath.getFacingAngle(back, eye, target.transform.position) <= this.angle;
    if (!target.changeEscape) return;
    target.willEscape = this.onScreen[i];
    if (target.willEscape) target.setEscape(ALARM);
  }
}
