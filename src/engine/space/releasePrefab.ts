import type { Mesh } from "three";
import type { Prefab } from "./Prefab.ts";

/** Frees the graphics memory of a file. Remaining copies allocate it again when they are drawn. */
export function releasePrefab(prefab: Prefab): void {
  prefab.root.traverse((object) => (object as Partial<Mesh>).geometry?.dispose());
  for (const look of prefab.materials.values()) {
    for (const texture of [look.albedoTexture, look.emissionTexture, look.reliefTexture]) texture?.dispose();
  }
}
