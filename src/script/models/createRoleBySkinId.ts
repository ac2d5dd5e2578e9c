import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { pool } from "../../engine/base/pool.ts";
import { loader } from "../../engine/device/loader.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

/**
 * Takes the model of a character from the pool; undefined until its file is loaded. Return it to the pool under its
 * name.
 */
export function createRoleBySkinId(skinId: number): Node3D | undefined {
  const name = ConfigMgr.instance.getSkinCfgById(skinId)?.model;
  const address = ConfigMgr.instance.getSkinModelUrl(skinId);
  if (!name || !loader.isLoaded(address)) return undefined;
  const model = pool.take(name, () => prefabs.instantiate(address)!);
  model.name = name;
  model.transform.localPosition = new Vector3();
  model.transform.localRotationEuler = new Vector3();
  model.active = true;
  return model;
}
