import { reportError } from "../base/reportError.ts";
import { loader } from "../device/loader.ts";
import { copyPrefab } from "./copyPrefab.ts";
import type { Node3D } from "./Node3D.ts";
import type { Prefab } from "./Prefab.ts";
import { Scene3D } from "./Scene3D.ts";

const missing = new Set<string>();

function find(address: string): Prefab | undefined {
  const prefab = loader.get<Prefab>(address);
  if (!prefab && !missing.has(address)) {
    missing.add(address);
    reportError("prefabs", `${address} isn't loaded`);
  }
  return prefab;
}

/** Makes nodes from loaded files. */
export const prefabs = {
  /** A fresh copy. Undefined, and reported once, when the file isn't loaded. */
  instantiate(address: string): Node3D | undefined {
    const prefab = find(address);
    return prefab && copyPrefab(prefab);
  },

  /** The same for a whole scene. */
  instantiateScene(address: string): Scene3D | undefined {
    const prefab = find(address);
    return prefab && copyPrefab(prefab, new Scene3D());
  },
};
