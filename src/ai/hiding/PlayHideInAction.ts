import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { StagedAction } from "../StagedAction.ts";

/** Slips into the hide point at which it stands. */
export class PlayHideInAction extends StagedAction {
  private readonly target = this.slot("TargetHidePoint");

  protected override async act(): Promise<void> {
    const { entity } = this;
    const hidePoint = this.target.value!;
    const { actionNameRole_in, actionTimeRole_in, speed } = hidePoint.cfg;
    this.match.gameMgr.hidePointMStates[hidePoint._index].addUsedBy(entity._index);
    entity.inScene = false;
    entity.transform.position = hidePoint.sp.transform.position;
    faceAlong(entity.transform, hidePoint.camera.transform.forward.negate());
    entity.playAniByName(actionNameRole_in, true, actionTimeRole_in, 0, false, false, speed);
    await this.wait(100);
    await this.until(hidePoint.playInAni());
  }

  override exit(): void {
    this.entity.inScene = true;
  }
}
