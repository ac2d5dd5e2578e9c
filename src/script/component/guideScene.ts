import { ScenePrefabPath } from "../../core/ScenePrefabPath.ts";
import type { LoadItem } from "../../engine/device/loader.ts";

/** Where a newcomer chooses his character. */
export const guideScene: LoadItem[] = Object.values(ScenePrefabPath).map((url) => ({ url, type: "prefab" }));
