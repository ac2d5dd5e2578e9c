import { DataTexture, SRGBColorSpace } from "three";

let texture: DataTexture | undefined;

/** Replaces missing textures. */
export function whiteTexture(): DataTexture {
  if (texture) return texture;
  texture = new DataTexture(new Uint8Array([255, 255, 255, 255]), 1, 1);
  texture.colorSpace = SRGBColorSpace;
  texture.needsUpdate = true;
  return texture;
}
