import { ImageSource, type TextureSource, type WebGLRenderer } from "pixi.js";

/** Bytes of the graphics card that pictures may fill, unless more of them are seen at once. A match needs the rest. */
const MOST = 46 * 2 ** 20;
/** ms after which a picture counts as unseen. */
const UNSEEN = 1000;

const bytesOf = ({ pixelWidth, pixelHeight }: TextureSource) => pixelWidth * pixelHeight * 4;

const heldBy = ({ texture }: WebGLRenderer) => texture.managedTextures.filter((source) => source instanceof ImageSource);
const sum = (sources: readonly TextureSource[]) => sources.reduce((total, source) => total + bytesOf(source), 0);

/** How much of the graphics card pictures take. */
export const pictureRoom = {
  /** Whether one more fits in that isn't seen yet. */
  isFor(source: TextureSource, renderer: WebGLRenderer): boolean {
    return sum(heldBy(renderer)) + bytesOf(source) <= MOST;
  },

  /** Frees what has been unseen for longest, until the others fit in. */
  keep(renderer: WebGLRenderer): void {
    const held = heldBy(renderer);
    let excess = sum(held) - MOST;
    if (excess <= 0) return;
    for (const source of held.toSorted((a, b) => a._gcLastUsed - b._gcLastUsed)) {
      if (excess <= 0 || renderer.gc.now - source._gcLastUsed < UNSEEN) return;
      excess -= bytesOf(source);
      source.unload();
    }
  },
};
