import { CommonUtils } from "../../core/CommonUtils.ts";
import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";

/** Moves a part at the left edge away from the notch of long phones. Positions in pixels. */
export function clearNotch(screen: UIBaseView, node: Node2D, usual: number, besideNotch: number): void {
  const fit = () => (node.left = CommonUtils.isWideScreen() ? Math.max(usual, besideNotch - stage.cutLeft) : usual);
  fit();
  stage.on("resize", screen, fit);
}
