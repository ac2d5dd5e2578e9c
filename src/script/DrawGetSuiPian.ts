/*
 * Shows the progress of the sign through the shared `showSignProgress`, whose result also selects
 * the fragment's picture.
 */
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { DrawGetSuipianUI } from "../ui/view/DrawGetSuipianUI.ts";
import { bindCloseButton } from "./buttons/bindCloseButton.ts";
import { showSignProgress } from "./divination/showSignProgress.ts";

/** Variant of `DrawContinueView` with the picture of the fragment. Nothing opens it. */
export class DrawGetSuiPian extends DrawGetSuipianUI {
  get contentRoot() {
    return this.contentView;
  }

  protected override onAwake(): void {
    super.onAwake();
    bindCloseButton(this, this.headBackBtn, ScreenTable.DrawGetSuiPian);
    const fragment = showSignProgress(this);
    // Without a fragment the icon keeps the picture it already had.
    if (fragment !== undefined) this.piecesIcon.skin = ConfigMgr.instance.getGoodsImageUrlById(fragment);
  }
}
