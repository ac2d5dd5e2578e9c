import { CommonUtils } from "../../core/CommonUtils.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";
import { fetchPlace, openPlace } from "../../world/openPlace.ts";
import { loadModel } from "../models/loadModel.ts";
import type { GrantedRewards, RewardEntry } from "../../account/grantRewards.ts";
import { revealRewards } from "./revealRewards.ts";

/** ms */
const NEW_CHARACTER_DELAY = 500;

interface Presentation {
  entries: readonly RewardEntry[];
  /** Result of the grant. */
  granted: GrantedRewards;
  row: Node2D;
  /** Shown after the last reward. */
  buttons: readonly Node2D[];
  /** Mastery points of a match. */
  mastery?: number;
}

/** Reveals rewards, and presents a new character at the end. */
export async function presentRewards(
  screen: UIBaseView,
  { entries, granted, row, buttons, mastery }: Presentation,
): Promise<void> {
  const { exchanged, newSkin } = granted;
  // Load the new character and its screen in time.
  if (newSkin !== undefined) void Promise.all([loadModel(newSkin), fetchPlace(ScreenTable.GetRoleView)]);
  await revealRewards(
    screen,
    row,
    entries.map((entry) => exchanged.get(entry) ?? entry),
    mastery,
  );
  if (newSkin !== undefined) await timer.wait(NEW_CHARACTER_DELAY, screen);
  for (const button of buttons) {
    button.visible = true;
    CommonUtils.showDialog(button, 1);
  }
  if (newSkin !== undefined) await openPlace(ScreenTable.GetRoleView, { id: newSkin });
}
