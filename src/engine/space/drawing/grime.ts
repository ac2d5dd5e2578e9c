import { DataTexture, LinearFilter, LinearMipmapLinearFilter, RedFormat, RepeatWrapping } from "three";
import { assign } from "../../base/assign.ts";

/** Pixels along a side, and how often the coarsest blots repeat. */
const SIZE = 128;
const BLOTS = 4;
const LAYERS = 5;

let made: DataTexture | undefined;

/** A number from 0 to 1 that is always the same for one corner of the grid. */
function chance(x: number, y: number, layer: number): number {
  const value = Math.sin(x * 127.1 + y * 311.7 + layer * 74.7) * 43758.5453;
  return value - Math.floor(value);
}

function blots(u: number, v: number, count: number, layer: number): number {
  const [x, y] = [Math.floor(u * count), Math.floor(v * count)];
  const [a, b] = [u * count - x, v * count - y].map((part) => part * part * (3 - 2 * part));
  const corner = (dx: number, dy: number): number => chance((x + dx) % count, (y + dy) % count, layer);
  return (corner(0, 0) * (1 - a) + corner(1, 0) * a) * (1 - b) + (corner(0, 1) * (1 - a) + corner(1, 1) * a) * b;
}

/** Blots and streaks that repeat without a seam: dirt on old walls. Made on the device, so nobody downloads it. */
export function grime(): DataTexture {
  if (made) return made;
  const pixels = new Uint8Array(SIZE * SIZE);
  pixels.forEach((_, i) => {
    const [u, v] = [(i % SIZE) / SIZE, Math.floor(i / SIZE) / SIZE];
    let sum = 0;
    for (let layer = 0; layer < LAYERS; layer++) sum += blots(u, v, BLOTS * 2 ** layer, layer) / 2 ** (layer + 1);
    pixels[i] = 255 * Math.min(1, Math.max(0, (sum - 0.28) * 2.3));
  });
  made = new DataTexture(pixels, SIZE, SIZE, RedFormat);
  assign(made, {
    wrapS: RepeatWrapping,
    wrapT: RepeatWrapping,
    magFilter: LinearFilter,
    minFilter: LinearMipmapLinearFilter,
  });
  made.generateMipmaps = true;
  made.needsUpdate = true;
  return made;
}
