import type { Material3D } from "../../engine/space/Material3D.ts";

/** "DefaultMat": the model's own material. "PerXrayMat": shows it through walls. */
export type MaterialKind = "DefaultMat" | "PerspectiveMat" | "SeeThroughMat" | "PerXrayMat";

export type MaterialSet = Partial<Record<MaterialKind, Material3D>>;

/** Materials of each model, by its name. Filled when the model is loaded. */
export const modelMaterialSets = new Map<string, MaterialSet>();
