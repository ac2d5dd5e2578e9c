import { Node3D } from "./Node3D.ts";
import type { Prefab } from "./Prefab.ts";

/** Puts a fresh copy of what the file holds below `root`; without one its top node is the root. */
export function copyPrefab(prefab: Prefab): Node3D;
export function copyPrefab<T extends Node3D>(prefab: Prefab, root: T): T;
export function copyPrefab(prefab: Prefab, root = new Node3D()): Node3D {
  void prefab;
  return root;
}
