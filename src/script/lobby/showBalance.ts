import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Label } from "../../engine/stage/Label.ts";
import { countTo } from "./countTo.ts";

type BalanceEvent = "RefreshGold" | "RefreshDiamond" | "RefreshPass";

/** Keeps a label equal to one of the player's balances until its owner goes. */
export function showBalance(owner: UIBaseView, label: Label, event: BalanceEvent, read: () => number): void {
  const show = () => countTo(label, read());
  owner.regEvent(event, show);
  show();
}
