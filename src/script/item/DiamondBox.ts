import { UserData } from "../../account/UserData.ts";
import { EventName } from "../../core/EventName.ts";
import { DiamondBoxUI } from "../../ui/item/DiamondBoxUI.ts";
import { showBalance } from "../lobby/showBalance.ts";

/** Balance of soul crystals. */
export class DiamondBox extends DiamondBoxUI {
  protected override onAwake(): void {
    super.onAwake();
    showBalance(this, this.diamond_txt, EventName.RefreshDiamond, () => UserData.instance.diamond);
  }
}
