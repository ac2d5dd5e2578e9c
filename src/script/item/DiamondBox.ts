import { UserData } from "../../account/UserData.ts";
import { EventName } from "../../core/EventName.ts";
import { DiamondBoxUI } from "../../ui/item/DiamondBoxUI.ts";
import { showBalance } from "../lobby/showBalance.ts";

/** How many soul crystals the player has. */
export class DiamondBox extends DiamondBoxUI {
  protected override onAwake(): void {
    super.onAwake();
    showBalance(this, this.diamond_txt, EventName.RefreshDiamond, () => UserData.instance.diamond);
  }
}
