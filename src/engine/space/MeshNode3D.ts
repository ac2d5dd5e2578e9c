import { BufferAttribute, BufferGeometry, Mesh, type Object3D } from "three";
import type { Material3D } from "./Material3D.ts";
import type { MeshData } from "./MeshData.ts";
import { meshDataOf } from "./meshDataOf.ts";
import { MeshRenderer } from "./MeshRenderer.ts";
import { Node3D } from "./Node3D.ts";

/** A node with a mesh. */
export class MeshNode3D extends Node3D {
  readonly renderer: MeshRenderer;

  /** `object` contains the renderer's parts, or is the only one. */
  constructor(name: string, object: Object3D, renderer: MeshRenderer) {
    super(name, object);
    this.renderer = this.attach(renderer);
  }

  static fromData(name: string, data: MeshData, material: Material3D): MeshNode3D {
    const geometry = new BufferGeometry();
    geometry.setAttribute("position", new BufferAttribute(Float32Array.from(data.positions), 3));
    if (data.uvs.length) geometry.setAttribute("uv", new BufferAttribute(Float32Array.from(data.uvs), 2));
    geometry.setIndex(Array.from(data.indices));
    geometry.computeVertexNormals();
    const mesh = new Mesh(geometry);
    return new MeshNode3D(name, mesh, new MeshRenderer([mesh], [material]));
  }

  /** A copy of the geometry. */
  get mesh(): MeshData {
    return meshDataOf(this.renderer.parts.map(({ geometry }) => geometry));
  }
}
