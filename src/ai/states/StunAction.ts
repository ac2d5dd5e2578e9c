import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { RoleActionNode } from "../RoleActionNode.ts";

/** Reels, and takes the controls from the player. */
export class StunAction extends RoleActionNode {
  override enter(): void {
    this.showControls(false);
    this.entity.playAniByName(ConfigMgr.instance.getBuffCfgById(BuffId.Stunned)!.continueAction);
  }

  override exit(): void {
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
