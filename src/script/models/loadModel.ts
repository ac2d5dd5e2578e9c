import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { loader } from "../../engine/device/loader.ts";

/** Fetches the model of a character in this skin. */
export function loadModel(skinId: number): Promise<boolean> {
  return loader.load([{ url: ConfigMgr.instance.getSkinModelUrl(skinId), type: "prefab" }]);
}
