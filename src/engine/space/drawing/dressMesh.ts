import { type Material, Mesh, SkinnedMesh } from "three";
import { assign } from "../../base/assign.ts";
import type { Material3D } from "../Material3D.ts";
import type { MeshRenderer } from "../MeshRenderer.ts";
import { glassOf } from "./glassOf.ts";
import { MaterialDrawing } from "./MaterialDrawing.ts";
import { standAt } from "./standAt.ts";

/** What a part of a body wears now: a mesh for each pass. */
interface Dress {
  materials: readonly Material[];
  queue: number;
  meshes: readonly Mesh[];
}

const worn = new WeakMap<Mesh, Dress>();

/** Bends with the same bones. */
export function copySkinned(
  { geometry, skeleton, bindMatrix, bindMatrixInverse }: SkinnedMesh,
  material: Material,
): SkinnedMesh {
  const copy = new SkinnedMesh(geometry, material);
  copy.bind(skeleton, bindMatrix);
  // Else the library would bend every corner to find out how large it is.
  copy.boundingSphere = geometry.boundingSphere;
  return assign(copy, { bindMatrixInverse });
}

const wear = (part: Mesh, material: Material): Mesh =>
  standAt(part instanceof SkinnedMesh ? copySkinned(part, material) : new Mesh(part.geometry, material), part);

/** The meshes that show a part of a body in a material. `picture` counts up with each picture. */
export function dressPart(part: Mesh, look: Material3D, picture: number): readonly Mesh[] {
  const drawing = MaterialDrawing.of(look);
  drawing.update(picture);
  const { materials } = drawing;
  const queue = look.renderQueue;
  const dress = worn.get(part);
  if (dress?.materials === materials && dress.queue === queue) return dress.meshes;
  const meshes = materials.map((material, i) => {
    // What thins out changes its material again and again.
    const mesh = dress?.meshes[i] ?? wear(part, material);
    // Only of a list of materials does the library draw the geometry's groups.
    mesh.material = part.geometry.groups.length ? [material] : material;
    // A pass is drawn for all meshes of a queue before the next one.
    mesh.renderOrder = queue + i / 100;
    return mesh;
  });
  worn.set(part, { materials, queue, meshes });
  return meshes;
}

/** The same for one of a body's parts in its present material, as opaque as it is now. */
export function dressMesh(
  { parts, materials, opacity }: MeshRenderer,
  index: number,
  picture: number,
): readonly Mesh[] {
  const part = parts[index];
  const look = materials[index] ?? materials[0];
  return dressPart(part, opacity < 1 ? glassOf(look, opacity, part instanceof SkinnedMesh) : look, picture);
}
