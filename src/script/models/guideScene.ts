import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Folder } from "../../core/Folder.ts";
import { ScenePrefabPath } from "../../core/ScenePrefabPath.ts";
import type { LoadItem } from "../../engine/device/loader.ts";

/** Scene file of the first choice of a character. */
export const guideScene = ScenePrefabPath.scene;

/** The scene, its characters and their clips. The data tables must be loaded. */
export function guideSceneFiles(): LoadItem[] {
  const { value: skins } = ConfigMgr.instance.getGlobalCfg().noviceGuide_roleExperience;
  const models = skins.map((skin) => ConfigMgr.instance.getSkinModelUrl(skin));
  return [guideScene, `${Folder.prefabs}clips_hider.lh`, ...models].map((url) => ({ url, type: "prefab" }));
}
