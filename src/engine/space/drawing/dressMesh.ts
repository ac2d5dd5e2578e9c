import { type Material, Mesh, SkinnedMesh } from "three";
import type { MeshRenderer } from "../MeshRenderer.ts";
import { MaterialDrawing } from "./MaterialDrawing.ts";

/** What a mesh wears now, and the meshes that repeat it for the further passes. */
interface Dress {
  materials: readonly Material[];
  repeats: Mesh[];
}

const worn = new WeakMap<Mesh, Dress>();

function repeat(mesh: Mesh, material: Material): Mesh {
  if (!(mesh instanceof SkinnedMesh)) return new Mesh(mesh.geometry, material);
  const copy = new SkinnedMesh(mesh.geometry, material);
  copy.bind(mesh.skeleton, mesh.bindMatrix);
  return copy;
}

function change(mesh: Mesh, materials: readonly Material[]): Dress {
  mesh.remove(...(worn.get(mesh)?.repeats ?? []));
  const [first, ...others] = materials;
  mesh.material = first;
  const repeats = others.map((material) => repeat(mesh, material));
  for (const copy of repeats) mesh.add(copy);
  const dress = { materials, repeats };
  worn.set(mesh, dress);
  return dress;
}

/** Puts the present materials on a mesh. `picture` counts up with each picture. */
export function dressMesh(renderer: MeshRenderer, picture: number): void {
  renderer.parts.forEach((mesh, i) => {
    const look = renderer.materials[i] ?? renderer.sharedMaterial;
    const drawing = MaterialDrawing.of(look);
    drawing.update(picture);
    const dress = worn.get(mesh);
    const { repeats } = dress?.materials === drawing.materials ? dress : change(mesh, drawing.materials);
    mesh.renderOrder = look.renderQueue;
    repeats.forEach((copy, i) => {
      // A pass is drawn for all meshes of a queue before the next one.
      copy.renderOrder = look.renderQueue + (i + 1) / 100;
      // What hides the mesh hides its repeats.
      copy.layers.mask = mesh.layers.mask;
    });
  });
}
