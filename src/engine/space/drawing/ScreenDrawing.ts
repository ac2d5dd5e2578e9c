import { Camera, Scene, type WebGLRenderer } from "three";
import type { ScreenPass } from "./ScreenPass.ts";

/** Draws a row of passes at once: one by one the library would prepare itself for a whole scene each time. */
export class ScreenDrawing {
  private readonly scene = new Scene();
  private readonly camera = new Camera();

  constructor(private readonly renderer: WebGLRenderer) {
    this.scene.matrixWorldAutoUpdate = false;
    this.camera.matrixWorldAutoUpdate = false;
  }

  /** In this order. Each one is in it once. */
  draw(passes: ScreenPass[]): void {
    passes.forEach((pass, i) => (pass.renderOrder = i));
    this.scene.children = passes;
    this.renderer.render(this.scene, this.camera);
  }
}
