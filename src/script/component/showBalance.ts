import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { Label } from "../../engine/stage/Label.ts";
import { countTo } from "./countTo.ts";

type BalanceEvent = "RefreshGold" | "RefreshDiamond" | "RefreshJetton" | "RefreshPass";

/** Keeps a label equal to one of the player's balances until its owner goes. */
export function showBalance(owner: object, label: Label, event: BalanceEvent, read: () => number): void {
  const show = () => countTo(label, read());
  GlobalEvents.instance.on(event, owner, show);
  show();
}
