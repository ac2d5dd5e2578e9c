import { Extension } from "@gltf-transform/core";

/** Marks files whose corners are stored as whole numbers. Nothing but the mark has to be written. */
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
