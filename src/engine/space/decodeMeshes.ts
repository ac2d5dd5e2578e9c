import type { GLTFLoaderPlugin, GLTFParser } from "three/examples/jsm/loaders/GLTFLoader.js";

const INTEGER_ARRAYS = { 1: Uint8Array, 2: Uint16Array, 4: Uint32Array } as const;

interface View {
  buffer: number;
  byteOffset?: number;
  byteLength: number;
  byteStride?: number;
  /** Bytes of a number, in views that `encodeMeshes` has encoded. */
  extras?: { integerSize: keyof typeof INTEGER_ARRAYS };
}

/** Plugin for glTF files of the build, whose meshes are delta-encoded. See `scripts/encodeMeshes.ts`. */
export const decodeMeshes = (parser: GLTFParser): GLTFLoaderPlugin => ({
  name: "delta-encoded meshes",
  loadBufferView(index) {
    const {
      buffer,
      byteOffset = 0,
      byteLength,
      byteStride,
      extras,
    } = (parser.json as { bufferViews: View[] }).bufferViews[index];
    if (!extras) return null;
    const { integerSize } = extras;
    return parser.getDependency("buffer", buffer).then((file: ArrayBuffer) => {
      const deltas = new INTEGER_ARRAYS[integerSize](file.slice(byteOffset, byteOffset + byteLength));
      const values = new INTEGER_ARRAYS[integerSize](deltas.length);
      const columns = (byteStride ?? integerSize) / integerSize;
      const rows = deltas.length / columns;
      for (let column = 0; column < columns; column++) {
        let value = 0;
        for (let row = 0; row < rows; row++) {
          const delta = deltas[column * rows + row];
          value = (value + ((delta >>> 1) ^ -(delta & 1))) | 0;
          values[row * columns + column] = value;
        }
      }
      return values.buffer;
    });
  },
});
