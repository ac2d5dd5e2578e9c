import { DataTexture, LinearFilter, LinearMipmapLinearFilter, MathUtils, RedFormat } from "three";
import type { ParticlePicture } from "../ParticleSettings.ts";

/** Side of each picture in pixels. They lie in one row. */
const PICTURE_SIZE = 64;

const clamp = (value: number): number => MathUtils.clamp(value, 0, 1);
/** 1 up to `from`, 0 beyond `to`, smooth in between. */
const fade = (value: number, from: number, to: number): number => 1 - MathUtils.smoothstep(value, from, to);
const line = (value: number, width: number): number => fade(Math.abs(value), 0, width);
/** x, y and radius of the circles that form a cloud. */
const PUFFS = [
  [0, 0, 0.75],
  [-0.35, 0.2, 0.5],
  [0.38, 0.12, 0.48],
  [0.1, -0.38, 0.5],
  [-0.25, -0.3, 0.42],
  [0.12, 0.42, 0.45],
] as const;
const cloud = (x: number, y: number): number =>
  PUFFS.reduce((sum, [left, up, size]) => sum + 0.7 * size * fade(Math.hypot(x - left, y - up), 0, size), 0);

function rune(x: number, y: number, r: number): number {
  const rim = Math.max(line(r - 0.85, 0.07), line(r - 0.68, 0.05));
  const star = [0, 1, 2].map((i) => {
    const angle = (i * Math.PI * 2) / 3 + Math.PI / 2;
    return line(x * Math.cos(angle) + y * Math.sin(angle) + 0.34, 0.06);
  });
  return Math.max(rim, r < 0.68 ? Math.max(...star) : 0);
}

/** A tongue of flame with a curved tip. */
function flame(x: number, y: number): number {
  const up = clamp((y + 0.85) / 1.75);
  const wide = 0.85 * Math.sqrt(up) * (1 - up) ** 0.9 + 0.001;
  const middle = 0.3 * up * Math.sin(up * 4.4);
  return fade(Math.abs(x - middle) / wide, 0.25, 1) * (0.45 + 0.55 * fade(up, 0.2, 0.9));
}

/** Opacity at a point from -1 to 1, with y up; `r` is the distance from the centre. */
const DRAWINGS: Record<ParticlePicture, (x: number, y: number, r: number) => number> = {
  soft: (_x, _y, r) => fade(r, 0, 1) ** 1.5,
  spark: (x, y, r) =>
    clamp(fade(r, 0, 0.35) + fade(Math.abs(x) * 9 + Math.abs(y), 0, 1) + fade(Math.abs(y) * 9 + Math.abs(x), 0, 1)),
  smoke: (x, y, r) => clamp(cloud(x, y)) * fade(r, 0.3, 1),
  ring: (_x, _y, r) => line(r - 0.78, 0.2),
  flame,
  rune,
  leaf: (x, y) => fade(Math.abs(x) * 2.4 + y * y, 0.75, 0.95) * (Math.abs(x) < 0.04 ? 0.6 : 1),
  drop: (x, y) => fade(Math.hypot(x * (1.8 + Math.max(0, y) * 3), y * 0.9 + 0.15), 0.5, 0.8),
};

const names = Object.keys(DRAWINGS) as ParticlePicture[];
let texture: DataTexture | undefined;

/** All pictures side by side. The red channel is the opacity. */
export function particlePictures(): DataTexture {
  if (texture) return texture;
  const pixels = new Uint8Array(PICTURE_SIZE * PICTURE_SIZE * names.length);
  names.forEach((name, place) => {
    for (let row = 0; row < PICTURE_SIZE; row++) {
      for (let column = 0; column < PICTURE_SIZE; column++) {
        const [x, y] = [((column + 0.5) / PICTURE_SIZE) * 2 - 1, ((row + 0.5) / PICTURE_SIZE) * 2 - 1];
        const edge = fade(Math.max(Math.abs(x), Math.abs(y)), 0.85, 0.97);
        pixels[row * PICTURE_SIZE * names.length + place * PICTURE_SIZE + column] =
          255 * clamp(DRAWINGS[name](x, y, Math.hypot(x, y)) * edge);
      }
    }
  });
  texture = new DataTexture(pixels, PICTURE_SIZE * names.length, PICTURE_SIZE, RedFormat);
  texture.magFilter = LinearFilter;
  texture.minFilter = LinearMipmapLinearFilter;
  texture.generateMipmaps = true;
  texture.needsUpdate = true;
  return texture;
}

/** Start and width of a picture, as shares of the texture. */
export function pictureShare(name: ParticlePicture): [start: number, width: number] {
  return [names.indexOf(name) / names.length, 1 / names.length];
}
