import { MeshRenderer } from "./MeshRenderer.ts";
import type { Node3D } from "./Node3D.ts";

/** Renderers of a node and all its descendants. */
export function renderersBelow(node: Node3D): MeshRenderer[] {
  const own = node.getComponent(MeshRenderer);
  return [...(own ? [own] : []), ...node.children.flatMap(renderersBelow)];
}
