import type { FileReader } from "../device/loader.ts";
import { Texture3D } from "./Texture3D.ts";

/** Reads textures for materials. Without a screen they stay empty. */
export const textureReader: FileReader = {
  async read(bytes) {
    if (typeof createImageBitmap === "undefined") return new Texture3D();
    return new Texture3D(
      await createImageBitmap(new Blob([bytes]), { premultiplyAlpha: "none", colorSpaceConversion: "none" }),
    );
  },
  release: (texture) => (texture as Texture3D).dispose(),
};
