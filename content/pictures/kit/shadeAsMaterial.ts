/*
 * Recolours what is drawn on a canvas so that it looks like lit, rough material. The alpha channel
 * alone gives the form: once blurred, it serves as a height field whose slopes turn light or dark,
 * and noise adds the grain. The resulting brightness picks a colour from the material's gradient.
 * Work is limited to a box round the drawn pixels, and the noise tile is computed once and shared
 * by later calls.
 */
import type { Canvas } from "@napi-rs/canvas";
import { fractalNoise } from "../../noise.ts";
import type { Material } from "./materials.ts";
import { rgb } from "./Rgb.ts";

const TILE_SIZE = 512;
const SHADE_COUNT = 256;

let spots: Float32Array | undefined;

/** A tile of noise from 0 to 1, which repeats every TILE_SIZE pixels. */
function noiseTile(): Float32Array {
  return (spots ??= Float32Array.from({ length: TILE_SIZE * TILE_SIZE }, (_, i) => fractalNoise((i % TILE_SIZE) / TILE_SIZE, Math.floor(i / TILE_SIZE) / TILE_SIZE, 8, 5, 5)));
}

/** RGB values of a gradient through a material's colours, in SHADE_COUNT steps. */
function gradientOf(colours: readonly string[]): Uint8ClampedArray {
  const parts = colours.map(rgb);
  return Uint8ClampedArray.from({ length: SHADE_COUNT * 3 }, (_, i) => {
    const place = (Math.floor(i / 3) / (SHADE_COUNT - 1)) * (parts.length - 1);
    // The last step lies on the last colour, so the lower index stops one before it: with three
    // colours, step 255 gives place 2, index 1 and a full share of the third. At least two colours
    // are needed.
    const low = Math.min(Math.floor(place), parts.length - 2);
    const [from, to] = [parts[low][i % 3], parts[low + 1][i % 3]];
    return from + (to - from) * (place - low);
  });
}

/** A box blur along rows that also transposes the field: two calls blur it in both directions. */
function blurRows(from: Float32Array, to: Float32Array, width: number, height: number, reach: number): void {
  // Pixels beyond the row count as zero while the divisor stays the same, so the field fades at
  // its borders. With a reach of 2, the first pixel is a sum of three values divided by 5.
  const share = 1 / (reach * 2 + 1);
  for (let y = 0; y < height; y += 1) {
    const row = y * width;
    let sum = 0;
    for (let x = 0; x < Math.min(reach, width); x += 1) sum += from[row + x];
    // The sum slides along, gaining one pixel and losing one, so the cost doesn't grow with the
    // reach.
    for (let x = 0; x < width; x += 1) {
      if (x + reach < width) sum += from[row + x + reach];
      if (x - reach > 0) sum -= from[row + x - reach - 1];
      to[x * height + y] = sum * share;
    }
  }
}

function blur(field: Float32Array, width: number, height: number, radius: number): Float32Array {
  // Works on a copy, since the caller still needs the sharp field. Repeating the box blur brings
  // it close to a Gaussian one.
  const [result, other] = [Float32Array.from(field), new Float32Array(field.length)];
  const reach = Math.max(1, Math.round(radius / 2));
  for (let round = 0; round < 3; round += 1) {
    blurRows(result, other, width, height, reach);
    // The field lies on its side after the first call, hence the swapped sizes; this call turns it
    // back.
    blurRows(other, result, height, width, reach);
  }
  return result;
}

/** Bounding box of the opaque pixels with a margin: left, top, width and height. Undefined for an empty canvas. */
function opaqueBounds({ width, height, data }: ImageData, margin: number): [number, number, number, number] | undefined {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      if (data[(y * width + x) * 4 + 3] === 0) continue;
      [left, right] = [Math.min(left, x), Math.max(right, x)];
      [top, bottom] = [Math.min(top, y), y];
    }
  }
  if (right < 0) return undefined;
  [left, top] = [Math.max(0, left - margin), Math.max(0, top - margin)];
  return [left, top, Math.min(width, right + margin + 1) - left, Math.min(height, bottom + margin + 1) - top];
}

/**
 * Shades the opaque pixels of a canvas as a material, whatever their colour. `scale`: canvas pixels for each pixel of
 * the picture.
 */
export function shadeAsMaterial(canvas: Canvas, material: Material, scale: number): void {
  const context = canvas.getContext("2d");
  const margin = Math.ceil((material.edge + 2) * scale);
  const part = opaqueBounds(context.getImageData(0, 0, canvas.width, canvas.height) as ImageData, margin);
  if (!part) return;
  const [left, top, width, height] = part;
  const image = context.getImageData(left, top, width, height);
  const { data } = image;
  const tile = noiseTile();
  const shades = gradientOf(material.colours);
  // A larger `scale` gives smaller steps through the tile, so the grain keeps its size relative to
  // the picture.
  const step = (TILE_SIZE / 8 / material.spots / scale) * 2;
  // Adding `left` and `top` ties the noise to the canvas rather than to the cropped box.
  const spot = (x: number, y: number, finer: number): number =>
    tile[(Math.floor((y + top) * step * finer) % TILE_SIZE) * TILE_SIZE + (Math.floor((x + left) * step * finer) % TILE_SIZE)];

  let cover: Float32Array = Float32Array.from({ length: width * height }, (_, i) => data[i * 4 + 3] / 255);
  if (material.worn) {
    const soft = blur(cover, width, height, material.worn * scale);
    cover = cover.map((alpha, i) => {
      // Wear eats the rim and spares the inside. At a straight edge `soft` is about 0.5: noise of
      // 0.5 leaves the pixel whole, noise of 0.8 gives -0.12 and an opacity of 0.02. Where `soft`
      // is 1, even the highest noise removes nothing.
      const eaten = soft[i] - 0.35 - (spot(i % width, Math.floor(i / width), 6) - 0.5) * 0.9;
      return Math.min(alpha, Math.max(0, Math.min(1, eaten * 4 + 0.5)));
    });
  }
  const bulge = blur(cover, width, height, material.edge * scale);
  // A wider blur has gentler slopes, so they are multiplied by its width to keep the relief
  // equally strong.
  const steep = material.relief * material.edge * scale * 0.9;
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const i = y * width + x;
      const alpha = cover[i];
      data[i * 4 + 3] = alpha * 255;
      if (alpha === 0) continue;
      // Differences are positive where the form rises to the right or downwards, so left and upper
      // edges catch the light. At the borders of the box the pixel itself stands in for its
      // missing neighbour.
      const across = bulge[i + (x < width - 1 ? 1 : 0)] - bulge[i - (x > 0 ? 1 : 0)];
      const down = bulge[i + (y < height - 1 ? width : 0)] - bulge[i - (y > 0 ? width : 0)];
      const slope = Math.max(-0.45, Math.min(0.5, (across * 0.55 + down * 0.85) * steep));
      const rough = (spot(x, y, 1) - 0.5) * material.grain + (spot(x, y, 7) - 0.5) * material.grain * 0.45;
      // A flat place with middling noise gives 0.5, step 128 and thus offset 384. Thin places and
      // rims, where `bulge` is below 1, get darker.
      const shade = Math.max(0, Math.min(SHADE_COUNT - 1, Math.round((0.5 + slope + rough - (1 - bulge[i]) * 0.12) * SHADE_COUNT))) * 3;
      for (let part = 0; part < 3; part += 1) data[i * 4 + part] = shades[shade + part];
    }
  }
  context.putImageData(image, left, top);
}
