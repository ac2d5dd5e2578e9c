/*
 * Repaints a picture in flat patches of colour while keeping its silhouette. The decoded pixels
 * first become a table of running sums, from which the sums over a rectangle of whatever size take
 * four lookups, so a larger stroke costs no more per pixel. The table must be complete before the
 * filter starts, because the results go back into the pixel array that it was built from. Alpha is
 * left as it was.
 */
import { type Canvas, createCanvas, loadImage } from "@napi-rs/canvas";

/** Numbers for each pixel of the summed-area table: red, green, blue, alpha, brightness and its square. */
const SUM_COUNT = 6;

/** A summed-area table of the picture. */
function summedAreaTable(data: Uint8ClampedArray, width: number, height: number): Float64Array {
  const across = (width + 1) * SUM_COUNT;
  const sums = new Float64Array(across * (height + 1));
  const row = new Float64Array(SUM_COUNT);
  for (let y = 0; y < height; y += 1) {
    row.fill(0);
    for (let x = 0; x < width; x += 1) {
      const i = (y * width + x) * 4;
      const alpha = data[i + 3] / 255;
      const light = (data[i] * 0.3 + data[i + 1] * 0.59 + data[i + 2] * 0.11) * alpha;
      row[0] += data[i] * alpha;
      row[1] += data[i + 1] * alpha;
      row[2] += data[i + 2] * alpha;
      row[3] += alpha;
      row[4] += light;
      row[5] += light * light;
      // Row 0 and column 0 of the table stay zero, so pixel (x, y) is stored at (x + 1, y + 1) and
      // the top and left edges need no special case.
      const at = (y + 1) * across + (x + 1) * SUM_COUNT;
      for (let part = 0; part < SUM_COUNT; part += 1) sums[at + part] = sums[at - across + part] + row[part];
    }
  }
  return sums;
}

/**
 * A Kuwahara filter, which turns a photograph into brush strokes of `size` pixels: each pixel takes the mean colour of
 * the neighbouring square with the least variance.
 */
export async function brushwork(photograph: Buffer, size: number): Promise<Canvas> {
  const image = await loadImage(photograph);
  const { width, height } = image;
  const canvas = createCanvas(width, height);
  const context = canvas.getContext("2d");
  context.drawImage(image, 0, 0);
  const picture = context.getImageData(0, 0, width, height);
  const { data } = picture;
  const sums = summedAreaTable(data, width, height);
  const across = (width + 1) * SUM_COUNT;
  const mean = new Float64Array(SUM_COUNT);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const i = (y * width + x) * 4;
      if (data[i + 3] === 0) continue;
      let calmest = Infinity;
      for (let corner = 0; corner < 4; corner += 1) {
        // With `size` 2 the four squares measure 3 by 3 pixels, have this pixel as their common
        // corner, and shrink at the picture's edges. `right` and `bottom` are exclusive.
        const left = Math.max(0, corner % 2 ? x : x - size);
        const top = Math.max(0, corner < 2 ? y - size : y);
        const right = Math.min(width, (corner % 2 ? x + size : x) + 1);
        const bottom = Math.min(height, (corner < 2 ? y : y + size) + 1);
        const [a, b, c, d] = [
          top * across + left * SUM_COUNT,
          top * across + right * SUM_COUNT,
          bottom * across + left * SUM_COUNT,
          bottom * across + right * SUM_COUNT,
        ];
        const count = (right - left) * (bottom - top);
        for (let part = 0; part < SUM_COUNT; part += 1)
          mean[part] = (sums[d + part] - sums[b + part] - sums[c + part] + sums[a + part]) / count;
        // Variance of the brightness is the mean square less the squared mean: values 10 and 20
        // give 250 - 225 = 25.
        const unrest = mean[5] - mean[4] ** 2;
        // Nearly empty squares are passed over, which also keeps the division by the mean alpha
        // away from zero. If this happens to all four, the pixel keeps its colour. On a tie the
        // earlier square stays.
        if (unrest >= calmest || mean[3] < 0.05) continue;
        calmest = unrest;
        // The sums hold colours multiplied by alpha, so dividing by the mean alpha stops
        // transparent neighbours from darkening the edge of a figure.
        for (let part = 0; part < 3; part += 1) data[i + part] = mean[part] / mean[3];
      }
    }
  }
  context.putImageData(picture, 0, 0);
  return canvas;
}
