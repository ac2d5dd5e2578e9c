import type { Brush } from "./Brush.ts";
import type { Rgb } from "./Rgb.ts";

/** Sets each pixel of the canvas. `shade` maps shares of the width and height to a colour and its opacity. */
export function perPixel({ context }: Brush, shade: (u: number, v: number) => readonly [Rgb, number]): void {
  const { width, height } = context.canvas;
  const image = context.createImageData(width, height);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const [colour, density] = shade((x + 0.5) / width, (y + 0.5) / height);
      image.data.set([...colour, Math.max(0, Math.min(1, density)) * 255], (y * width + x) * 4);
    }
  }
  context.putImageData(image, 0, 0);
}
