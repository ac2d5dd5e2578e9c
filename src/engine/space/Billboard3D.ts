import { Component3D } from "./Component3D.ts";

/** Turns its node's +z to the camera. */
export class Billboard3D extends Component3D {
  /** Turns only about the vertical axis. */
  upright = false;

  override onEnable(): void {
    this.node.scene?.billboards.add(this);
  }

  override onDisable(): void {
    this.node.scene?.billboards.delete(this);
  }
}
