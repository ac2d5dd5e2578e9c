import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";

/** Scales backgrounds so that they cover the stage at any aspect ratio. */
export function keepCovering(screen: UIBaseView & { readonly contentRoot?: Node2D }, nodes: readonly Node2D[]): void {
  const cover = () => {
    for (const node of nodes) {
      const outer = node.parent === screen ? 1 : (screen.contentRoot?.scaleX ?? 1);
      node.scaleX = node.scaleY = Math.max(1, stage.width / node.width) / outer;
    }
  };
  cover();
  stage.on("resize", screen, cover);
}
