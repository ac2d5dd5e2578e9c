import { type Material, Mesh, SkinnedMesh } from "three";
import type { MeshRenderer } from "../MeshRenderer.ts";
import { MaterialDrawing } from "./MaterialDrawing.ts";
import { standAt } from "./standAt.ts";

/** What a part of a body wears now: a mesh for each pass. */
interface Dress {
  materials: readonly Material[];
  meshes: readonly Mesh[];
}

const worn = new WeakMap<Mesh, Dress>();

/** Bends with the same bones. */
export function copySkinned({ geometry, skeleton, bindMatrix, bindMatrixInverse }: SkinnedMesh, material: Material): SkinnedMesh {
  const copy = new SkinnedMesh(geometry, material);
  copy.bind(skeleton, bindMatrix);
  // Else the library would bend every corner to find out how large it is.
  copy.boundingSphere = geometry.boundingSphere;
  return Object.assign(copy, { bindMatrixInverse });
}

const wear = (part: Mesh, material: Material): Mesh =>
  standAt(part instanceof SkinnedMesh ? copySkinned(part, material) : new Mesh(part.geometry, material), part);

/** The meshes that show one part of a body in its present materials. `picture` counts up with each picture. */
export function dressMesh(renderer: MeshRenderer, part: Mesh, picture: number): readonly Mesh[] {
  const look = renderer.materials[renderer.parts.indexOf(part)] ?? renderer.sharedMaterial;
  const drawing = MaterialDrawing.of(look);
  drawing.update(picture);
  const { materials } = drawing;
  let dress = worn.get(part);
  if (dress?.materials !== materials) worn.set(part, (dress = { materials, meshes: materials.map((material) => wear(part, material)) }));
  // A pass is drawn for all meshes of a queue before the next one.
  dress.meshes.forEach((mesh, i) => (mesh.renderOrder = look.renderQueue + i / 100));
  return dress.meshes;
}
