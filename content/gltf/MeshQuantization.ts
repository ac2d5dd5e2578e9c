import { Extension } from "@gltf-transform/core";

/** The extension KHR_mesh_quantization: marks files whose vertices are stored as integers. */
export class MeshQuantization extends Extension {
  static override readonly EXTENSION_NAME = "KHR_mesh_quantization";
  override readonly extensionName = MeshQuantization.EXTENSION_NAME;

  override read(): this {
    return this;
  }

  override write(): this {
    return this;
  }
}
