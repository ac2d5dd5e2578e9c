import type { Bone, Mesh, SkinnedMesh } from "three";
import type { Material3D } from "./Material3D.ts";
import { MeshRenderer } from "./MeshRenderer.ts";

/** Draws a skinned mesh. Its shadow is a soft disc on the ground at the node. */
export class SkinnedMeshRenderer extends MeshRenderer {
  constructor(parts?: readonly Mesh[], materials?: readonly Material3D[]) {
    super(parts, materials);
    this.castShadow = true;
  }

  /** The root bone. Only for the engine. */
  get hips(): Bone | undefined {
    return (this.parts[0] as SkinnedMesh | undefined)?.skeleton.bones[0];
  }

  override onEnable(): void {
    super.onEnable();
    this.node.scene?.figures.add(this);
  }

  override onDisable(): void {
    super.onDisable();
    this.node.scene?.figures.delete(this);
  }

  /** Disposes of the copy's own skeleton; the geometry belongs to the file. */
  override onDestroy(): void {
    for (const part of this.parts) (part as SkinnedMesh).skeleton.dispose();
  }
}
