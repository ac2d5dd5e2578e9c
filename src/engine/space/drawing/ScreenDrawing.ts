import { Camera, Scene, type WebGLRenderer } from "three";
import type { ScreenPass } from "./ScreenPass.ts";

/** Draws several screen passes in a single call of the renderer, which is faster than one by one. */
export class ScreenDrawing {
  private readonly scene = new Scene();
  private readonly camera = new Camera();

  constructor(private readonly renderer: WebGLRenderer) {
    this.scene.matrixWorldAutoUpdate = false;
    this.camera.matrixWorldAutoUpdate = false;
  }

  /** Draws the passes in order. Each may occur once. */
  draw(passes: ScreenPass[]): void {
    passes.forEach((pass, i) => (pass.renderOrder = i));
    this.scene.children = passes;
    this.renderer.render(this.scene, this.camera);
  }
}
