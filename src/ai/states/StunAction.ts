import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { RoleActionNode } from "../RoleActionNode.ts";

const STUN = 20302;

/** Reels; the player can't do anything meanwhile. */
export class StunAction extends RoleActionNode {
  override enter(): void {
    this.showControls(false);
    this.entity.playAniByName(ConfigMgr.instance.getBuffCfgById(STUN)!.continueAction);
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
  }
}
