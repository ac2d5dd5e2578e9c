import type { Material3D } from "../../engine/space/Material3D.ts";

/** "DefaultMat" is the model's own look, "PerXrayMat" the one seen through walls. */
export type MaterialKind = "DefaultMat" | "PerspectiveMat" | "SeeThroughMat" | "PerXrayMat";

export type MaterialSet = Partial<Record<MaterialKind, Material3D>>;

/** The looks of each model by its name. Who loads a model fills in its set. */
export const modelMaterialSets = new Map<string, MaterialSet>();
