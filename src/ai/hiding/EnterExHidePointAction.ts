import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { StagedAction } from "../StagedAction.ts";
import { leaveHidePoint } from "./leaveHidePoint.ts";

/** Time until the camera has passed the hider, in ms. */
const CAMERA_PASS_TIME = 400;
/** Time until the camera is back behind the hider, in ms. */
const CAMERA_RETURN_TIME = 600;
/** Time from the sound of the door to the hider's breath, in ms. */
const BREATH_DELAY = 800;

/** The player's hider leaves its hide point, and the camera returns behind it. */
export class EnterExHidePointAction extends StagedAction {
  private readonly hidePoint = this.slot("ExTargetHidePoint");

  protected override async act(): Promise<void> {
    const { entity, match } = this;
    const { cameraScript } = match.mapMgr;
    const hidePoint = this.hidePoint.value;
    // A catcher's call may have ended it in this tick.
    if (!hidePoint) return;
    const { speed } = hidePoint.cfg;
    // The head would cover the view.
    entity.model.active = false;
    entity.transform.position = hidePoint.sp.transform.position;
    faceAlong(entity.transform, hidePoint.camera.transform.forward);

    await this.wait(100 / speed);
    SoundMgr.instance.playSoundByName("openCupboardSound", 100 / speed, 1, 1, { ducksOthers: true });
    SoundMgr.instance.playSoundByName("hideLeave", 100 / speed + BREATH_DELAY);
    SoundMgr.instance.playSoundByName("closeCupboardSound", 3600 / speed, 1, 1, { ducksOthers: true });
    void hidePoint.playOutAni();

    await this.wait(200 - 100 / speed);
    cameraScript.removeControl();
    match.mapMgr.playCameraMaskAni(false);
    // The view keeps its direction into the room.
    const { x, z } = hidePoint.camera.transform.forward;
    cameraScript.setCameraRotaion(true, 180 - (Math.atan2(x, z) * 180) / Math.PI);
    cameraScript.clearFixedAni();
    await this.wait(CAMERA_PASS_TIME);
    entity.model.active = true;
    entity.playAni(AnimationTable.role.leave, false, 0, false, false, speed);
    // Not by the camera's event, since a blow may cancel it.
    await this.wait(CAMERA_RETURN_TIME - CAMERA_PASS_TIME);
  }

  override exit(): void {
    const { cameraScript } = this.match.mapMgr;
    leaveHidePoint(this.entity, this.hidePoint.value);
    this.hidePoint.value = undefined;
    cameraScript.clearFixedAni();
    cameraScript.addControl();
    GlobalEvents.instance.event(EventName.RoleExHideSuc);
  }
}
