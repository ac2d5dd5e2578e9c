import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { difficultyOf } from "../difficultyOf.ts";
import type { HatredSystem } from "../HatredSystem.ts";
import { HatredSource } from "./HatredSource.ts";

/** Hatred of hiders that are heard. Only running and pushed ones make noise. */
export class DistanceHatred extends HatredSource {
  /** The catcher is deaf. */
  readonly isflaw: boolean;
  /** Heard the last updated target. */
  isperceive = false;
  /** The last updated target was within earshot. */
  isNear = false;
  /** Hearing distance in metres. */
  private readonly radius: number;

  constructor(sys: HatredSystem) {
    super(sys, 102);
    const { entity } = sys;
    const { hearDistance } = entity.roleData.cfg;
    this.isflaw = hearDistance <= 1;
    this.radius = hearDistance * (1 + (difficultyOf(entity)?.hatredDistanceChange_hear ?? 0));
    entity.drawCircleAssist(this.radius);
  }

  updateItem(i: number): void {
    const { attrSystem, stateSystem } = this.sys.entity;
    const singer = stateSystem.isbeBuff700601002Index;
    const hearsNothing = attrSystem.hasBuff(BuffId.Deafened) || (singer >= 0 && singer !== i);
    const { attrSystem: attributes, stateSystem: state } = this.sys.targets[i];
    const hearsAnyway = !hearsNothing && (singer === i || attributes.hasBuff(BuffId.Revealed));
    this.isNear = hearsAnyway || (!hearsNothing && this.isWithinEarshot(i));
    this.isperceive = hearsAnyway || (this.isNear && (state.isMove || state.beAttackMove));
    if (hearsNothing) this.clearAllValues(i);
    else if (hearsAnyway) this.setMaxValue(i);
    else if (this.isperceive) this.rise(i, this.nearness(i));
    else this.fade(i);
  }

  private isWithinEarshot(i: number): boolean {
    const { disToTargets, heightDiffAbs, targets } = this.sys;
    if (disToTargets[i] > this.radius || !isSameFloor(heightDiffAbs[i], 0)) return false;
    const { stateSystem, attrSystem } = targets[i];
    const { is30105, isMove, isBeHit } = stateSystem;
    return !is30105 && (isMove || isBeHit || !attrSystem.hasBuff(BuffId.Concealed));
  }
}
