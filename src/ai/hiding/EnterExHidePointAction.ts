import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { StagedAction } from "../StagedAction.ts";
import { leaveHidePoint } from "./leaveHidePoint.ts";

/** ms until the camera has passed the hider, and until it is back. */
const CAMERA_LEAVES = 400;
const CAMERA_BACK = 600;
/** ms for which the door creaks: then it breathes out. */
const CREAK = 800;

/** The player's character climbs out of its hide point, and the camera comes back. */
export class EnterExHidePointAction extends StagedAction {
  private readonly hidePoint = this.slot("ExTargetHidePoint");

  protected override async act(): Promise<void> {
    const { entity, match } = this;
    const { cameraScript } = match.mapMgr;
    const hidePoint = this.hidePoint.value;
    // It was out already: a catcher had called it, and let go in this very tick.
    if (!hidePoint) return;
    const { speed } = hidePoint.cfg;
    // Its head would fill the picture.
    entity.model.active = false;
    entity.transform.position = hidePoint.sp.transform.position;
    faceAlong(entity.transform, hidePoint.camera.transform.forward);

    await this.wait(100 / speed);
    SoundMgr.instance.playSoundByName("openCupboardSound", 100 / speed, 1, 1, { ducksOthers: true });
    SoundMgr.instance.playSoundByName("hideLeave", 100 / speed + CREAK);
    SoundMgr.instance.playSoundByName("closeCupboardSound", 3600 / speed, 1, 1, { ducksOthers: true });
    void hidePoint.playOutAni();

    await this.wait(200 - 100 / speed);
    cameraScript.removeControl();
    match.mapMgr.playCameraMaskAni(false);
    // One looks on into the room.
    const { x, z } = hidePoint.camera.transform.forward;
    cameraScript.setCameraRotaion(true, 180 - (Math.atan2(x, z) * 180) / Math.PI);
    cameraScript.clearFixedAni();
    await this.wait(CAMERA_LEAVES);
    entity.model.active = true;
    entity.playAni(AnimationTable.role.leave, false, 0, false, false, speed);
    // Not until the camera says so: a blow that is warded off stops it on its way.
    await this.wait(CAMERA_BACK - CAMERA_LEAVES);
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
