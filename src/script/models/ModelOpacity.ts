/*
 * Fades a model by swapping the materials of its renderers: full opacity uses the original ones,
 * lower values use transparent clones.
 */
import type { Material3D } from "../../engine/space/Material3D.ts";
import type { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { renderersBelow } from "../../engine/space/renderersBelow.ts";

/** Opacity of one model. Other copies with the same materials are not affected. */
export class ModelOpacity {
  /**
   * `solid` and `clear` list the same parts in the same order.
   */
  private readonly bodies: { renderer: MeshRenderer; solid: Material3D[]; clear: Material3D[] }[];

  constructor(model: Node3D) {
    this.bodies = renderersBelow(model).map((renderer) => ({
      renderer,
      solid: renderer.materials,
      clear: renderer.materials.map((material) => {
        const clear = material.clone();
        clear.renderMode = "transparent";
        // Keeps nearer parts hiding those behind them.
        clear.depthWrite = true;
        return clear;
      }),
    }));
  }

  /** `opacity`: from 0 to 1. */
  set(opacity: number): void {
    for (const { renderer, solid, clear } of this.bodies) {
      renderer.materials = opacity === 1 ? solid : clear;
      // Starts from the original alpha, so calls don't add up: 0.8 at opacity 0.5 gives 0.4.
      for (const [part, material] of clear.entries()) material.albedoColor.w = solid[part].albedoColor.w * opacity;
    }
  }
}
