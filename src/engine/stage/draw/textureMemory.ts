import { ImageSource, type TextureSource, type WebGLRenderer } from "pixi.js";
import { pictures } from "../pictures.ts";

/** Texture memory for pictures in bytes. Exceeded only if more are visible at once. */
const MAX_BYTES = 46 * 2 ** 20;
/** Limit while a match's 3D scene needs memory, too. */
const MAX_BYTES_BESIDE_WORLD = 24 * 2 ** 20;
/** Time after which a picture counts as unused, in ms. */
const UNUSED_TIME = 1000;

const bytesOf = ({ pixelWidth, pixelHeight }: TextureSource) => pixelWidth * pixelHeight * 4;

/** Unloads the least recently used pictures until there is room. Returns whether it succeeded. */
function free(bytes: number, { texture, gc }: WebGLRenderer): boolean {
  const held = texture.managedTextures.filter((source) => source instanceof ImageSource);
  let excess = held.reduce(
    (sum, source) => sum + bytesOf(source),
    bytes - (pictures.besideWorld ? MAX_BYTES_BESIDE_WORLD : MAX_BYTES),
  );
  if (excess <= 0) return true;
  for (const source of held.sort((a, b) => a._gcLastUsed - b._gcLastUsed)) {
    if (gc.now - source._gcLastUsed < UNUSED_TIME) return false;
    excess -= bytesOf(source);
    source.unload();
    if (excess <= 0) return true;
  }
  return false;
}

/** Limits the texture memory of 2D pictures. */
export const textureMemory = {
  /** Makes room for a picture. Returns whether it fits. */
  reserve(source: TextureSource, renderer: WebGLRenderer): boolean {
    return renderer.texture.managedTextures.includes(source) || free(bytesOf(source), renderer);
  },

  /** Frees memory beyond the limit. */
  trim(renderer: WebGLRenderer): void {
    free(0, renderer);
  },
};
