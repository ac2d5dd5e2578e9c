/*
 * Turns four portrait images into a wall surface. While the module loads, `hang` paints them on
 * dark grounds into one canvas of two by two squares and keeps its pixels in `hung`. `colour` then
 * looks up a pixel for `u` and `v`, displaced by noise to look like brush strokes, and mutes and
 * yellows it.
 */
import { createCanvas, loadImage } from "@napi-rs/canvas";
import { fractalNoise, noise } from "../../noise.ts";
import type { Surface } from "./surfaces.ts";

/** Hunters whose portraits the texture contains, two in each row. */
const SITTERS = ["2001", "2002", "2004", "2005"] as const;
const BACKGROUND_COLOURS = ["#3c2a20", "#22302a", "#2a2434", "#3a2026"] as const;
/** Pixels of a painting. */
const PAINTING_PIXELS = 240;

async function hang(): Promise<{ data: Uint8ClampedArray; width: number }> {
  const canvas = createCanvas(PAINTING_PIXELS * 2, PAINTING_PIXELS * 2);
  const brush = canvas.getContext("2d");
  for (const [i, sitter] of SITTERS.entries()) {
    const [x, y] = [(i % 2) * PAINTING_PIXELS, Math.floor(i / 2) * PAINTING_PIXELS];
    const person = await loadImage(`public/headIconiii/vs_${sitter}.png`);
    brush.save();
    brush.beginPath();
    brush.rect(x, y, PAINTING_PIXELS, PAINTING_PIXELS);
    brush.clip();
    const ground = brush.createRadialGradient(x + PAINTING_PIXELS * 0.42, y + PAINTING_PIXELS * 0.38, 10, x + PAINTING_PIXELS / 2, y + PAINTING_PIXELS / 2, PAINTING_PIXELS * 0.75);
    ground.addColorStop(0, "#7a6448");
    ground.addColorStop(0.5, BACKGROUND_COLOURS[i] ?? "#000");
    ground.addColorStop(1, "#0c0808");
    brush.fillStyle = ground;
    brush.fillRect(x, y, PAINTING_PIXELS, PAINTING_PIXELS);
    // A painting is 1.36 times as high as wide, but fills a square of the texture.
    const wide = PAINTING_PIXELS * 1.2;
    // Squashes the portrait by 1.36 to make up for the later stretching. At 288 pixels wide, it
    // loses 24 on either side to the clip.
    const high = (wide / 1.36) * (person.height / person.width);
    brush.drawImage(person, x + (PAINTING_PIXELS - wide) / 2, y + PAINTING_PIXELS * 0.08, wide, high);
    brush.restore();
  }
  return { data: brush.getImageData(0, 0, canvas.width, canvas.height).data, width: canvas.width };
}

/**
 * Modules that import this one wait until the portraits are loaded; a missing image makes the
 * import fail.
 */
const hung = await hang();

/** Four portraits in broad brush strokes, with fine cracks in the varnish. */
export const paintings: Surface = {
  relief: 0.35,
  polish: 0.45,
  // Cracks are the thin lines where the second noise passes through 0.5; they lower the height by
  // 0.3.
  height: (u, v) => 0.4 + fractalNoise(u, v, 70, 111, 2) * 0.4 + (Math.abs(fractalNoise(u, v, 20, 112, 2) - 0.5) < 0.008 ? -0.3 : 0),
  colour(u, v) {
    const [bentX, bentY] = [noise(u, v, 60, 113) - 0.5, noise(u, v, 60, 114) - 0.5];
    // A stroke stays within its painting.
    const at = (share: number, bent: number): number => {
      // Limits the displaced position to its own half: column 238 is the last of the left
      // painting, 241 the first of the right one.
      const half = share < 0.5 ? 0 : 0.5;
      return Math.floor(Math.min(half + 0.497, Math.max(half + 0.003, share + bent * 0.016)) * hung.width);
    };
    const place = (at(v, bentY) * hung.width + at(u, bentX)) * 4;
    const [red = 0, green = 0, blue = 0] = hung.data.subarray(place, place + 3);
    const grey = red * 0.3 + green * 0.59 + blue * 0.11;
    const varnish = 0.72 + fractalNoise(u, v, 5, 115, 3) * 0.3;
    return [(red * 0.62 + grey * 0.38) * 1.04 * varnish, (green * 0.62 + grey * 0.38) * 0.9 * varnish, (blue * 0.55 + grey * 0.3) * 0.78 * varnish];
  },
};
