import type { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { renderersBelow } from "../../engine/space/renderersBelow.ts";

const known = new WeakMap<Node3D, readonly MeshRenderer[]>();

/** All meshes of a character or thing. They are cached. */
export function bodiesOf(thing: Node3D): readonly MeshRenderer[] {
  let bodies = known.get(thing);
  if (!bodies) known.set(thing, (bodies = renderersBelow(thing)));
  return bodies;
}
