import { type Material, Mesh, SkinnedMesh } from "three";
import { assign } from "../../base/assign.ts";
import type { Material3D } from "../Material3D.ts";
import type { MeshRenderer } from "../MeshRenderer.ts";
import { transparentCopy } from "./transparentCopy.ts";
import { MaterialDrawing } from "./MaterialDrawing.ts";
import { followObject } from "./followObject.ts";

/** The meshes for a part, one for each pass, with the settings they were made for. */
interface CachedMeshes {
  materials: readonly Material[];
  queue: number;
  meshes: readonly Mesh[];
}

const cache = new WeakMap<Mesh, CachedMeshes>();

/** A mesh with the same geometry and skeleton. */
export function copySkinned(
  { geometry, skeleton, bindMatrix, bindMatrixInverse }: SkinnedMesh,
  material: Material,
): SkinnedMesh {
  const copy = new SkinnedMesh(geometry, material);
  copy.bind(skeleton, bindMatrix);
  // Copied, since the library would compute it from all vertices.
  copy.boundingSphere = geometry.boundingSphere;
  return assign(copy, { bindMatrixInverse });
}

const makeMesh = (part: Mesh, material: Material): Mesh =>
  followObject(part instanceof SkinnedMesh ? copySkinned(part, material) : new Mesh(part.geometry, material), part);

/** Meshes that draw a part in a material, one for each pass. `frame`: increases with each picture. */
export function passMeshesOf(part: Mesh, material3D: Material3D, frame: number): readonly Mesh[] {
  const drawing = MaterialDrawing.of(material3D);
  drawing.update(frame);
  const { materials } = drawing;
  const queue = material3D.renderQueue;
  const cached = cache.get(part);
  if (cached?.materials === materials && cached.queue === queue) return cached.meshes;
  const meshes = materials.map((material, i) => {
    // Reused, since materials of fading bodies change often.
    const mesh = cached?.meshes[i] ?? makeMesh(part, material);
    // The library draws groups only for lists of materials.
    mesh.material = part.geometry.groups.length ? [material] : material;
    // Each pass is drawn for all meshes of a queue before the next pass.
    mesh.renderOrder = queue + i / 100;
    return mesh;
  });
  cache.set(part, { materials, queue, meshes });
  return meshes;
}

/** Meshes that draw a part of a renderer with its current material and opacity. */
export function passMeshes({ parts, materials, opacity }: MeshRenderer, index: number, frame: number): readonly Mesh[] {
  const part = parts[index];
  const material3D = materials[index] ?? materials[0];
  return passMeshesOf(
    part,
    opacity < 1 ? transparentCopy(material3D, opacity, part instanceof SkinnedMesh) : material3D,
    frame,
  );
}
