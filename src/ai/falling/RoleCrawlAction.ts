import { ReportedAction } from "../../core/ReportedAction.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { clipSpeed } from "../../framework/entity/clipSpeed.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { followStick } from "../player/followStick.ts";
import { dropProps } from "../props/dropProps.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { pullOn } from "../walking/pullOn.ts";
import { getUpAtDoll } from "./getUpAtDoll.ts";
import { lieDown } from "./lieDown.ts";

/** The player's hider is down: it drops what it carries, and crawls where the stick points. */
export class RoleCrawlAction extends RoleActionNode {
  private readonly input = this.slot("KeyBoradInput");

  override enter(): void {
    const { entity, match } = this;
    if (entity.isMainRole) this.trackEvent(ReportedAction.fall, entity.roleData.skinCfg.id);
    entity.stateSystem.isSneak = false;
    if (getUpAtDoll(entity)) return;
    match.mapMgr.cameraScript.setTarget(entity.model, "fall");
    this.showSkills(false);
    dropProps(entity);
    lieDown(entity);
  }

  override execute(): BTStatus {
    const { entity } = this;
    const { stateSystem, roleData } = entity;
    const input = this.input.value!;
    const isHeld = stateSystem.isBeTreat || stateSystem.isStruggling;
    stateSystem.isMove = !isHeld && input.rockerPer > 0;
    const pull = isHeld ? undefined : pullOn(entity);
    const speed = entity.getSpeed() * (pull ? roleData.cfg.tractionRatio1 : 1);
    if (stateSystem.isMove) entity.playAniAtPace(AnimationTable.role.walk_crawl, clipSpeed(speed, "roleCrawl"));
    else entity.playAni(AnimationTable.role.fall);
    if (!isHeld) followStick(entity, input, speed, pull);
    return BTStatus.Running;
  }

  override exit(): void {
    const { entity } = this;
    entity.stateSystem.isFall = entity.stateSystem.skillFall = false;
    this.match.mapMgr.cameraScript.setTarget(entity.model);
    // Who was lost has nothing more to press but the way out.
    if (!entity.stateSystem.isOut) this.showSkills(true);
  }

  private showSkills(show: boolean): void {
    const hud = this.match.gameViewMgr;
    hud.showSkillBtn(show);
    hud.showroleSelfSkillBtn(show);
    hud.showSneakBtn(show);
    hud.showPropBox(show);
  }
}
