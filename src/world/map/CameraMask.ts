import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Material3D } from "../../engine/space/Material3D.ts";
import { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";

/** A picture before the camera that covers the whole view. */
export class CameraMask {
  private readonly look: Material3D;

  /** `fitted`: the camera for whose view the size of the picture is adjusted. */
  constructor(
    readonly node: Node3D,
    private readonly fitted?: Camera3D,
  ) {
    this.look = GeometryUtils.getComponet(node, MeshRenderer)!.sharedMaterial;
    this.show(false);
  }

  /** Shows or hides the picture without a transition. */
  show(visible: boolean, strength = 1): void {
    matchTweens.stopAll(this.look.albedoColor);
    this.look.albedoColor.w = strength;
    this.node.active = visible;
  }

  /** Fades the picture in or out. `ms` is the duration. */
  fade(visible: boolean, strength: number, ms: number): void {
    if (!visible && !this.node.active) return;
    const { albedoColor } = this.look;
    matchTweens.stopAll(albedoColor);
    if (!this.node.active) albedoColor.w = 0;
    this.node.active = true;
    if (this.fitted) matchTimer.frameLoop(1, this, this.fit);
    matchTweens.to(albedoColor, { w: visible ? strength : 0 }, ms, { onDone: () => (this.node.active = visible) });
  }

  private fit(): void {
    if (!this.node.active) return matchTimer.clear(this, this.fit);
    const { fieldOfView, viewportWidth, viewportHeight } = this.fitted!;
    const high = Math.tan((fieldOfView * Math.PI) / 360);
    this.node.transform.localScale = new Vector3((high * viewportWidth) / viewportHeight, high, 1);
  }
}
