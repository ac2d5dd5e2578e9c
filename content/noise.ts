/** Noise that repeats after 1 in both directions, for tileable pictures. */

const hash = (x: number, y: number, seed: number): number => {
  let value = Math.imul(x, 374761393) ^ Math.imul(y, 668265263) ^ Math.imul(seed, 2246822519);
  value = Math.imul(value ^ (value >>> 13), 1274126177);
  return ((value ^ (value >>> 16)) >>> 0) / 4294967296;
};

const smooth = (share: number): number => share * share * (3 - 2 * share);
const wrap = (value: number, size: number): number => ((value % size) + size) % size;

/** Value noise from 0 to 1 with `cells` cells along each side. */
export function noise(u: number, v: number, cells: number, seed = 0): number {
  const [x, y] = [u * cells, v * cells];
  const [x0, y0] = [Math.floor(x), Math.floor(y)];
  const at = (dx: number, dy: number): number => hash(wrap(x0 + dx, cells), wrap(y0 + dy, cells), seed);
  const [sx, sy] = [smooth(x - x0), smooth(y - y0)];
  const top = at(0, 0) + (at(1, 0) - at(0, 0)) * sx;
  const bottom = at(0, 1) + (at(1, 1) - at(0, 1)) * sx;
  return top + (bottom - top) * sy;
}

/** Fractal noise from 0 to 1. */
export function fractalNoise(u: number, v: number, cells: number, seed = 0, octaves = 4): number {
  let [sum, weight, total] = [0, 1, 0];
  for (let i = 0; i < octaves; i += 1) {
    sum += noise(u, v, cells * 2 ** i, seed + i) * weight;
    total += weight;
    weight /= 2;
  }
  return sum / total;
}

/** A pseudorandom value from 0 to 1 for a cell. */
export const randomAt = (x: number, y: number, seed = 0): number => hash(x, y, seed);
