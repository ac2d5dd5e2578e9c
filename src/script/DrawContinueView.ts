/*
 * Opens as a dialog with a single way out, its back button. `showSignProgress` fills in the
 * progress and gets the whole view for it, so the layout must keep the parts which that function
 * expects.
 */
import { CommonUtils } from "../core/CommonUtils.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { DrawConstellationViewUI } from "../ui/view/DrawConstellationViewUI.ts";
import { showSignProgress } from "./divination/showSignProgress.ts";

/** Dialog after a divination: progress of the sign's character. */
export class DrawContinueView extends DrawConstellationViewUI {
  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    this.regClick(this.headBackBtn, () => UIManager.closeUI(ScreenTable.DrawContinueView));
    CommonUtils.showDialog(this.headBackBtn, 1);
    showSignProgress(this);
  }
}
