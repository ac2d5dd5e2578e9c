import { CommonUtils } from "../../core/CommonUtils.ts";
import type { ScreenEntry } from "../../core/ScreenTable.ts";
import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stepBack } from "./stepBack.ts";
import { widenTouch } from "./widenTouch.ts";

/** Binds the close button of a dialog, with its entrance animation and sound. */
export function bindCloseButton(screen: UIBaseView, button: Node2D, entry: ScreenEntry): void {
  screen.regClick(button, () => stepBack(entry));
  widenTouch(button);
  CommonUtils.showDialog(button, 1);
}
