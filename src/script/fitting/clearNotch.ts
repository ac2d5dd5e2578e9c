import { CommonUtils } from "../../core/CommonUtils.ts";
import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";

/** Keeps what stands at the left edge of the content clear of the notch of long phones: places of its edge, in pixels. */
export function clearNotch(screen: UIBaseView, node: Node2D, usual: number, besideNotch: number): void {
  const fit = () => (node.left = CommonUtils.isWideScreen() ? Math.max(usual, besideNotch - stage.cutLeft) : usual);
  fit();
  stage.on("resize", screen, fit);
}
