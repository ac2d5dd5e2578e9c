import type { Node3D } from "../../engine/space/Node3D.ts";
import { SkinnedMeshNode3D } from "../../engine/space/SkinnedMeshNode3D.ts";

/** The skinned mesh of a character's model: the last child of its root, or the one before. */
export function bodyOf(model: Node3D | undefined): SkinnedMeshNode3D | undefined {
  const parts = model?.children[0]?.children ?? [];
  return [parts.at(-1), parts.at(-2)].find((part) => part instanceof SkinnedMeshNode3D);
}
