import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { RoleActionNode } from "../RoleActionNode.ts";

/** Reels; the player can't do anything meanwhile. */
export class StunAction extends RoleActionNode {
  override enter(): void {
    this.showControls(false);
    this.entity.playAniByName(ConfigMgr.instance.getBuffCfgById(BuffId.Stunned)!.continueAction);
  }

  /** Who comes to can run first: the next blow would be certain. */
  override exit(): void {
    this.entity.stateSystem.struckAt = matchTimer.now;
    this.showControls(true);
  }

  private showControls(show: boolean): void {
    if (!this.isMainRole()) return;
    const hud = this.match.gameViewMgr;
    hud.showRocker(show);
    hud.showBtnBox(show);
    hud.showSneakBtn(show);
    hud.showPropBox(show);
  }
}
