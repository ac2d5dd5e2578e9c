import { MeshNode3D } from "./MeshNode3D.ts";

/** A node whose body follows bones; its renderer is a `SkinnedMeshRenderer`. */
export class SkinnedMeshNode3D extends MeshNode3D {}
