import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Folder } from "../../core/Folder.ts";
import { ScenePrefabPath } from "../../core/ScenePrefabPath.ts";
import type { LoadItem } from "../../engine/device/loader.ts";

/** Where a newcomer chooses his character. */
export const guideScene = ScenePrefabPath.scene;

/** It comes with those who stand in it and the clips that they share. The tables must be there. */
export function guideSceneFiles(): LoadItem[] {
  const { value: skins } = ConfigMgr.instance.getGlobalCfg().noviceGuide_roleExperience;
  const models = skins.map((skin) => ConfigMgr.instance.getSkinModelUrl(skin));
  return [guideScene, `${Folder.prefabs}clips_hider.lh`, ...models].map((url) => ({ url, type: "prefab" }));
}
