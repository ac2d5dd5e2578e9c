import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { loader } from "../../engine/device/loader.ts";

/** Loads the model of a skin. */
export function loadModel(skinId: number): Promise<boolean> {
  return loader.load([{ url: ConfigMgr.instance.getSkinModelUrl(skinId), type: "prefab" }]);
}
