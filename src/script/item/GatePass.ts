import { gatePass } from "../../account/gatePass.ts";
import { UserData } from "../../account/UserData.ts";
import { EventName } from "../../core/EventName.ts";
import { GatePassUI } from "../../ui/item/GatePassUI.ts";
import { showBalance } from "../lobby/showBalance.ts";

/** Balance of gate passes. */
export class GatePass extends GatePassUI {
  protected override onAwake(): void {
    super.onAwake();
    showBalance(this, this.gold_txt, EventName.RefreshPass, () => UserData.instance.getPropNum(gatePass));
  }
}
