import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { AddDesktopViewUI } from "../../ui/item/AddDesktopViewUI.ts";
import { bindCloseButton } from "../buttons/bindCloseButton.ts";
import { showPromisedGoods } from "../rewards/showPromisedGoods.ts";

/** Shows the reward for a desktop shortcut. The lobby grants it. */
export class AddDesktopView extends AddDesktopViewUI {
  protected override onAwake(): void {
    super.onAwake();
    showPromisedGoods(this.rewardBox, ConfigMgr.instance.getShareRewardCfg().addDesktopAward.value);
    bindCloseButton(this, this.no, ScreenTable.AddDesktopView);
  }
}
