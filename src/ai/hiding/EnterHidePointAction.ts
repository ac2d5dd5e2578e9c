import { SoundMgr } from "../../core/SoundMgr.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { StagedAction } from "../StagedAction.ts";

/** The player's hider enters a hide point, and the screen gets dark. */
export class EnterHidePointAction extends StagedAction {
  private readonly target = this.slot("TargetHidePoint");

  protected override async act(): Promise<void> {
    const { entity, match } = this;
    const { cameraScript } = match.mapMgr;
    const hidePoint = this.target.value!;
    entity.playAniAtPace(AnimationTable.role.hide, hidePoint.cfg.speed);
    faceAlong(entity.transform, hidePoint.camera.transform.forward.negate());
    entity.checkOb = false;
    void hidePoint.playInAni();

    await this.wait(100);
    SoundMgr.instance.playSoundByName("hideEnter", 0, 1, 1, { ducksOthers: true });

    await this.wait(200);
    match.mapMgr.playCameraMaskAni(true);
    cameraScript.clearFixedAni();
    cameraScript.removeControl();
  }

  override exit(): void {
    this.entity.inScene = this.entity.checkOb = true;
  }
}
