import { RenderContainer, type Renderer, type WebGLRenderer } from "pixi.js";
import { assign } from "../../base/assign.ts";
import type { SceneDrawer } from "../SceneDrawer.ts";
import type { SceneNode } from "../SceneNode.ts";
import { stage } from "../stage.ts";
import type { Layer } from "./Layer.ts";

/** Draws a 3D scene between 2D nodes, on their canvas. */
export class SceneLayer implements Layer {
  /** Draws all scenes. */
  static drawer: SceneDrawer | undefined;
  /** See `Viewport.detail`. */
  static detail = 1;

  readonly view: RenderContainer;
  private readonly node: SceneNode;

  constructor(node: SceneNode) {
    this.node = node;
    this.view = new RenderContainer({
      render: (renderer: Renderer) => this.draw(renderer as WebGLRenderer),
      addBounds: (bounds) => assign(bounds, { minX: 0, minY: 0, maxX: stage.width, maxY: stage.height }),
    });
  }

  update(): void {}

  private draw(renderer: WebGLRenderer): void {
    const { scene, camera } = this.node;
    if (!scene || !SceneLayer.drawer) return;
    const target = renderer.renderTarget.getBindState();
    const { width, height } = renderer.canvas;
    // Filters draw to a texture that may cover only a part of the stage.
    const { offset } = renderer.globalUniforms.globalUniformData;
    const { gl } = renderer;
    gl.disable(gl.STENCIL_TEST);
    gl.colorMask(true, true, true, true);
    SceneLayer.drawer.render(scene, camera, { x: -offset.x, y: -offset.y, width, height, detail: SceneLayer.detail });
    // Restores the defaults that the 2D renderer assumes.
    gl.disable(gl.SCISSOR_TEST);
    gl.disable(gl.STENCIL_TEST);
    gl.bindVertexArray(null);
    gl.clearColor(0, 0, 0, 0);
    gl.pixelStorei(gl.UNPACK_ALIGNMENT, 4);
    gl.pixelStorei(gl.UNPACK_COLORSPACE_CONVERSION_WEBGL, gl.BROWSER_DEFAULT_WEBGL);
    renderer.resetState();
    // Skips a reset of all texture units, which is only needed for integer textures.
    renderer.texture["_integerUnits"] = 0;
    renderer.renderTarget.bind(target);
  }
}
