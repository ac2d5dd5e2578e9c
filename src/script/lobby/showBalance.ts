import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Label } from "../../engine/stage/Label.ts";
import { countTo } from "./countTo.ts";

type BalanceEvent = "RefreshGold" | "RefreshDiamond" | "RefreshPass";

/** Keeps a label up to date with a balance of the player until its owner is destroyed. */
export function showBalance(owner: UIBaseView, label: Label, event: BalanceEvent, read: () => number): void {
  const show = () => countTo(label, read());
  owner.regEvent(event, show);
  show();
}
