import { DataTexture, LinearFilter, LinearMipmapLinearFilter, RedFormat, RepeatWrapping } from "three";
import { assign } from "../../base/assign.ts";

const TEXTURE_SIZE = 128; // pixels
/** Cells along a side in the coarsest octave. */
const COARSEST_PERIOD = 4;
const OCTAVES = 5;

let texture: DataTexture | undefined;

/** Pseudorandom number from 0 to 1 for a grid point. */
function hash(x: number, y: number, layer: number): number {
  const value = Math.sin(x * 127.1 + y * 311.7 + layer * 74.7) * 43758.5453;
  return value - Math.floor(value);
}

function valueNoise(u: number, v: number, count: number, layer: number): number {
  const [x, y] = [Math.floor(u * count), Math.floor(v * count)];
  const [a, b] = [u * count - x, v * count - y].map((part) => part * part * (3 - 2 * part));
  const corner = (dx: number, dy: number): number => hash((x + dx) % count, (y + dy) % count, layer);
  return (corner(0, 0) * (1 - a) + corner(1, 0) * a) * (1 - b) + (corner(0, 1) * (1 - a) + corner(1, 1) * a) * b;
}

/** Tileable texture of dirt: value noise in several octaves. */
export function grime(): DataTexture {
  if (texture) return texture;
  const pixels = new Uint8Array(TEXTURE_SIZE * TEXTURE_SIZE);
  pixels.forEach((_, i) => {
    const [u, v] = [(i % TEXTURE_SIZE) / TEXTURE_SIZE, Math.floor(i / TEXTURE_SIZE) / TEXTURE_SIZE];
    let sum = 0;
    for (let layer = 0; layer < OCTAVES; layer++)
      sum += valueNoise(u, v, COARSEST_PERIOD * 2 ** layer, layer) / 2 ** (layer + 1);
    pixels[i] = 255 * Math.min(1, Math.max(0, (sum - 0.28) * 2.3));
  });
  texture = new DataTexture(pixels, TEXTURE_SIZE, TEXTURE_SIZE, RedFormat);
  assign(texture, {
    wrapS: RepeatWrapping,
    wrapT: RepeatWrapping,
    magFilter: LinearFilter,
    minFilter: LinearMipmapLinearFilter,
  });
  texture.generateMipmaps = true;
  texture.needsUpdate = true;
  return texture;
}
