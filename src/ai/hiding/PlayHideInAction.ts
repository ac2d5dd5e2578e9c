import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { StagedAction } from "../StagedAction.ts";

/** Enters the hide point. After an interruption other hiders can use it. */
export class PlayHideInAction extends StagedAction {
  private readonly target = this.slot("TargetHidePoint");
  /** The hide point that it is entering. */
  private entered: HidePointObject | undefined;

  protected override async act(): Promise<void> {
    const { entity } = this;
    const hidePoint = (this.entered = this.target.value!);
    const { actionNameRole_in, actionTimeRole_in, speed } = hidePoint.cfg;
    this.match.gameMgr.hidePointMStates[hidePoint._index].addUsedBy(entity._index);
    entity.inScene = false;
    entity.transform.position = hidePoint.sp.transform.position;
    faceAlong(entity.transform, hidePoint.camera.transform.forward.negate());
    playFrom(hidePoint, "closeCupboardSound", { ducksOthers: true });
    entity.playAniByName(actionNameRole_in, true, actionTimeRole_in, 0, false, false, speed);
    await this.wait(100);
    await this.until(hidePoint.playInAni());
    this.entered = undefined;
  }

  override exit(): void {
    this.entity.inScene = true;
    if (this.entered) this.match.gameMgr.hidePointMStates[this.entered._index].removeUsedBy(this.entity._index);
    this.entered = undefined;
  }
}
