import { CommonUtils } from "../../core/CommonUtils.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";
import { fetchPlace, openPlace } from "../../world/openPlace.ts";
import { loadModel } from "../models/loadModel.ts";
import type { GrantedRewards, RewardEntry } from "../../account/grantRewards.ts";
import { revealRewards } from "./revealRewards.ts";

/** ms until a new character comes forward. */
const NEW_ROLE = 500;

interface Presentation {
  entries: readonly RewardEntry[];
  /** What became of them. */
  granted: GrantedRewards;
  row: Node2D;
  /** Spring up when everything is on show. */
  buttons: readonly Node2D[];
  /** Points that a match gave. */
  mastery?: number;
}

/** Shows what the player has got. A new character comes forward at the end. */
export async function presentRewards(screen: UIBaseView, { entries, granted, row, buttons, mastery }: Presentation): Promise<void> {
  const { exchanged, newSkin } = granted;
  // Who comes forward at the end must be there by then, and the hall, too.
  if (newSkin !== undefined) void Promise.all([loadModel(newSkin), fetchPlace(ScreenTable.GetRoleView)]);
  await revealRewards(screen, row, entries.map((entry) => exchanged.get(entry) ?? entry), mastery);
  if (newSkin !== undefined) await timer.wait(NEW_ROLE, screen);
  for (const button of buttons) {
    button.visible = true;
    CommonUtils.showDialog(button, 1);
  }
  if (newSkin !== undefined) await openPlace(ScreenTable.GetRoleView, { id: newSkin });
}
