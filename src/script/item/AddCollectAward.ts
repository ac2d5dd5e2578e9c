import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { AddCollectAwardUI } from "../../ui/item/AddCollectAwardUI.ts";
import { bindCloseButton } from "../buttons/bindCloseButton.ts";
import { showPromisedGoods } from "../rewards/showPromisedGoods.ts";

/** Shows the reward for adding the game to the platform's favourites. The lobby grants it. */
export class AddCollectAward extends AddCollectAwardUI {
  protected override onAwake(): void {
    super.onAwake();
    showPromisedGoods(this.img_reward, ConfigMgr.instance.getShareRewardCfg().addCollectAward.value);
    bindCloseButton(this, this.no, ScreenTable.AddCollectAward);
  }
}
