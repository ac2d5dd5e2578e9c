import { CommonUtils } from "../../core/CommonUtils.ts";
import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";

/** Keeps a margin at both sides of a full-width box on long phones, wider where a cut-out needs it. `margin`: pixels. */
export function keepOffNotch(screen: UIBaseView, box: Node2D, margin: number): void {
  const fit = () => {
    const usual = CommonUtils.isWideScreen() ? margin : 0;
    box.left = Math.max(usual, stage.cutLeft);
    box.right = Math.max(usual, stage.cutRight);
  };
  fit();
  stage.on("resize", screen, fit);
}
