import { CommonUtils } from "../../core/CommonUtils.ts";
import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";

/** On long phones a box that is as wide as the stage leaves so many pixels free at both sides. */
export function keepOffNotch(screen: UIBaseView, box: Node2D, margin: number): void {
  const fit = () => {
    box.left = box.right = CommonUtils.isWideScreen() ? margin : 0;
  };
  fit();
  stage.on("resize", screen, fit);
}
