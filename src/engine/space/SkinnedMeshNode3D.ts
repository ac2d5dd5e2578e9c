import { MeshNode3D } from "./MeshNode3D.ts";

/** A node with a skinned mesh. */
export class SkinnedMeshNode3D extends MeshNode3D {}
