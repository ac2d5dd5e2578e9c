import type { UIBaseView } from "../../core/UIBaseView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";

/** On a narrow stage a screen's content is smaller; what covers the stage behind it isn't. */
export function keepCovering(screen: UIBaseView & { readonly contentRoot: Node2D }, nodes: readonly Node2D[]): void {
  const cover = () => {
    const scale = 1 / screen.contentRoot.scaleX;
    for (const node of nodes) node.scaleX = node.scaleY = scale;
  };
  cover();
  stage.on("resize", screen, cover);
}
