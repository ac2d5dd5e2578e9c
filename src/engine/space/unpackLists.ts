/*
 * Supplies a plugin through which the GLTF loader restores number lists stored as differences. For
 * a marked view it fetches the containing buffer, rebuilds each column by running sum and hands
 * back ordinary interleaved bytes.
 */
import type { GLTFLoaderPlugin, GLTFParser } from "three/examples/jsm/loaders/GLTFLoader.js";

const WORDS = { 1: Uint8Array, 2: Uint16Array, 4: Uint32Array } as const;

interface View {
  buffer: number;
  byteOffset?: number;
  byteLength: number;
  byteStride?: number;
  /** Bytes of a number, in lists that the build has packed. */
  extras?: { word: keyof typeof WORDS };
}

/** Lets the library read models as players get them, whose lists are packed: see `scripts/packLists.ts`. */
export const unpackLists = (parser: GLTFParser): GLTFLoaderPlugin => ({
  name: "packed lists",
  loadBufferView(index) {
    const {
      buffer,
      byteOffset = 0,
      byteLength,
      byteStride,
      extras,
    } = (parser.json as { bufferViews: View[] }).bufferViews[index];
    // Returning null leaves an unmarked view to the loader's own reading.
    if (!extras) return null;
    const { word } = extras;
    return parser.getDependency("buffer", buffer).then((file: ArrayBuffer) => {
      // The slice starts a fresh buffer, so the offset needn't be a multiple of the word size.
      const steps = new WORDS[word](file.slice(byteOffset, byteOffset + byteLength));
      const values = new WORDS[word](steps.length);
      const columns = (byteStride ?? word) / word;
      const rows = steps.length / columns;
      for (let column = 0; column < columns; column++) {
        let value = 0;
        for (let row = 0; row < rows; row++) {
          // Packed data holds whole columns one after another; the output goes back to row order.
          const step = steps[column * rows + row];
          // Even steps count up and odd ones down: 4 adds 2, 3 subtracts 2.
          value = (value + ((step >>> 1) ^ -(step & 1))) | 0;
          values[row * columns + column] = value;
        }
      }
      return values.buffer;
    });
  },
});
