import { prefabPaths } from "./prefabPaths.ts";

/** The 3D scene in which a new player chooses a character. */
export const ScenePrefabPath = prefabPaths(["scene"]);
