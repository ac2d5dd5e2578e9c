import { MeshRenderer } from "./MeshRenderer.ts";

/** Draws a mesh that follows bones. */
export class SkinnedMeshRenderer extends MeshRenderer {}
