import { type Canvas, createCanvas, loadImage } from "@napi-rs/canvas";

/** Sums of everything above and to the left of each place, for the four colour parts, their brightness and its square. */
const PARTS = 6;

function sumUp(data: Uint8ClampedArray, width: number, height: number): Float64Array {
  const across = (width + 1) * PARTS;
  const sums = new Float64Array(across * (height + 1));
  const row = new Float64Array(PARTS);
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
      const at = (y + 1) * across + (x + 1) * PARTS;
      for (let part = 0; part < PARTS; part += 1) sums[at + part] = sums[at - across + part] + row[part];
    }
  }
  return sums;
}

/** Turns a photograph into strokes of a brush that is `size` pixels wide: each place takes the colour of its calmest neighbourhood. */
export async function brushwork(photograph: Buffer, size: number): Promise<Canvas> {
  const image = await loadImage(photograph);
  const { width, height } = image;
  const canvas = createCanvas(width, height);
  const context = canvas.getContext("2d");
  context.drawImage(image, 0, 0);
  const picture = context.getImageData(0, 0, width, height);
  const { data } = picture;
  const sums = sumUp(data, width, height);
  const across = (width + 1) * PARTS;
  const mean = new Float64Array(PARTS);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const i = (y * width + x) * 4;
      if (data[i + 3] === 0) continue;
      let calmest = Infinity;
      for (let corner = 0; corner < 4; corner += 1) {
        const left = Math.max(0, corner % 2 ? x : x - size);
        const top = Math.max(0, corner < 2 ? y - size : y);
        const right = Math.min(width, (corner % 2 ? x + size : x) + 1);
        const bottom = Math.min(height, (corner < 2 ? y : y + size) + 1);
        const [a, b, c, d] = [
          top * across + left * PARTS,
          top * across + right * PARTS,
          bottom * across + left * PARTS,
          bottom * across + right * PARTS,
        ];
        const count = (right - left) * (bottom - top);
        for (let part = 0; part < PARTS; part += 1)
          mean[part] = (sums[d + part] - sums[b + part] - sums[c + part] + sums[a + part]) / count;
        const unrest = mean[5] - mean[4] ** 2;
        if (unrest >= calmest || mean[3] < 0.05) continue;
        calmest = unrest;
        for (let part = 0; part < 3; part += 1) data[i + part] = mean[part] / mean[3];
      }
    }
  }
  context.putImageData(picture, 0, 0);
  return canvas;
}
