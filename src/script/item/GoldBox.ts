import { UserData } from "../../account/UserData.ts";
import { EventName } from "../../core/EventName.ts";
import { GoldBoxUI } from "../../ui/item/GoldBoxUI.ts";
import { showBalance } from "../lobby/showBalance.ts";

/** Balance of gold. */
export class GoldBox extends GoldBoxUI {
  protected override onAwake(): void {
    super.onAwake();
    showBalance(this, this.gold_txt, EventName.RefreshGold, () => UserData.instance.gold);
  }
}
