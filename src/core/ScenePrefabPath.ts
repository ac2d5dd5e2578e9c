import { prefabPaths } from "./prefabPaths.ts";

/** Scene of the character selection for new players. */
export const ScenePrefabPath = prefabPaths(["scene"]);
