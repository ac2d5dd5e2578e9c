import { ImageSource, type TextureSource, type WebGLRenderer } from "pixi.js";
import { pictures } from "../pictures.ts";

/** Bytes of the graphics card that pictures may fill, unless more of them are seen at once; and beside a world, which needs the rest. */
const MOST = 46 * 2 ** 20;
const BESIDE_WORLD = 24 * 2 ** 20;
/** ms after which a picture counts as unseen. */
const UNSEEN = 1000;

const bytesOf = ({ pixelWidth, pixelHeight }: TextureSource) => pixelWidth * pixelHeight * 4;

/** Frees what has been unseen for longest, until so many bytes are free. */
function free(bytes: number, { texture, gc }: WebGLRenderer): boolean {
  const held = texture.managedTextures.filter((source) => source instanceof ImageSource);
  let excess = held.reduce(
    (sum, source) => sum + bytesOf(source),
    bytes - (pictures.besideWorld ? BESIDE_WORLD : MOST),
  );
  if (excess <= 0) return true;
  for (const source of held.sort((a, b) => a._gcLastUsed - b._gcLastUsed)) {
    if (gc.now - source._gcLastUsed < UNSEEN) return false;
    excess -= bytesOf(source);
    source.unload();
    if (excess <= 0) return true;
  }
  return false;
}

/** How much of the graphics card pictures take. */
export const pictureRoom = {
  /** Whether the card holds this one or has room for it, after others had to go. */
  makeFor(source: TextureSource, renderer: WebGLRenderer): boolean {
    return renderer.texture.managedTextures.includes(source) || free(bytesOf(source), renderer);
  },

  /** For pictures that came because they were seen. */
  keep(renderer: WebGLRenderer): void {
    free(0, renderer);
  },
};
