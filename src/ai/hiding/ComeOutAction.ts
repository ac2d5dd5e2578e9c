import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { StagedAction } from "../StagedAction.ts";
import { leaveHidePoint } from "./leaveHidePoint.ts";
import { setHidden } from "./setHidden.ts";

/** Base class for coming out of a hide point. After an early interruption the hider stays hidden. */
export abstract class ComeOutAction extends StagedAction {
  protected readonly hidePoint = this.slot("ExTargetHidePoint");
  private isOut = false;

  override enter(): void {
    this.isOut = false;
    setHidden(this.entity, true);
    super.enter();
  }

  override exit(): void {
    this.entity.stateSystem.isComingOut = false;
    if (!this.isOut) return;
    leaveHidePoint(this.entity, this.hidePoint.value);
    this.hidePoint.value = undefined;
  }

  /** Plays the clips. `time` is their duration at normal speed, in ms. */
  protected async comeOut(time: number): Promise<void> {
    const { entity } = this;
    const hidePoint = this.hidePoint.value;
    this.isOut = true;
    if (!hidePoint) return;
    const { actionNameRole_out, actionTimeRole_out, speed } = hidePoint.cfg;
    entity.transform.position = hidePoint.sp.transform.position;
    faceAlong(entity.transform, hidePoint.camera.transform.forward);
    entity.model.active = entity.stateSystem.isComingOut = true;
    playFrom(entity, "openCupboardSound", { ducksOthers: true });
    entity.playAniByName(actionNameRole_out, false, actionTimeRole_out, 0, false, false, speed);
    await this.wait(100);
    void hidePoint.playOutAni();
    await this.wait(time / speed);
  }
}
