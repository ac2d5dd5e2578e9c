import { createCanvas, type Canvas, type SKRSContext2D } from "@napi-rs/canvas";
import { type Wear, weather } from "./weather.ts";

export type Brush = SKRSContext2D;
/** Paints an area of its own, from (0, 0) to its width and height. */
export type Paint = (brush: Brush, width: number, height: number) => void;

export interface Swatch {
  x: number;
  y: number;
  width: number;
  height: number;
  /** The light of the first surface that wears the swatch has been painted in. */
  shaded?: boolean;
  /** Never ages. */
  clean?: boolean;
}

const GUTTER = 3;

/** The one picture that a body wears; every part has its own area on it. */
export class Skin {
  readonly canvas: Canvas;
  /** What shines in the dark, on black. There is none until something does. */
  glowing?: Canvas;
  private readonly brush: Brush;
  /** Where a hider's face and anybody's eyeballs are, once they have been painted. */
  face?: Swatch;
  eyes?: Swatch;
  private readonly swatches: Swatch[] = [];
  private row = { x: GUTTER, y: GUTTER, height: 0 };

  /** `detail`: pixels of the picture for each unit in which areas are measured. */
  constructor(
    private readonly detail = 1.5,
    readonly size = 512,
  ) {
    this.canvas = createCanvas(size * detail, size * detail);
    this.brush = this.canvas.getContext("2d");
    this.brush.scale(detail, detail);
  }

  /** The whole picture in one pixel for each unit. */
  small(): Canvas {
    const canvas = createCanvas(this.size, this.size);
    canvas.getContext("2d").drawImage(this.canvas, 0, 0, this.size, this.size);
    return canvas;
  }

  /** Paints one thing over another. Areas are laid out in rows: ask for those of like height one after the other. */
  add(width: number, height: number, ...paints: readonly Paint[]): Swatch {
    const { size } = this;
    if (this.row.x + width + GUTTER > size) {
      this.row = { x: GUTTER, y: this.row.y + this.row.height + 2 * GUTTER, height: 0 };
    }
    const swatch: Swatch = { x: this.row.x, y: this.row.y, width, height };
    if (swatch.y + height + GUTTER > size) throw new Error("The skin picture is full");
    this.row.x += width + 2 * GUTTER;
    this.row.height = Math.max(this.row.height, height);
    this.swatches.push(swatch);
    for (const paint of paints) this.inside(swatch, this.brush, (brush) => paint(brush, width, height));
    return swatch;
  }

  /** Paints something on an area that shines by itself. */
  glow(swatch: Swatch, paint: Paint): Swatch {
    this.glowing ??= this.blackCanvas();
    for (const brush of [this.brush, this.glowing.getContext("2d")]) {
      this.inside(swatch, brush, (on) => paint(on, swatch.width, swatch.height));
    }
    return swatch;
  }

  /** Darkens an area by a grid of light values (1: fully lit), smoothed between them. */
  shade(swatch: Swatch, columns: number, rows: number, light: readonly number[]): void {
    const small = createCanvas(columns, rows);
    const brush = small.getContext("2d");
    const pixels = brush.createImageData(columns, rows);
    light.forEach((value, i) => {
      // Shadows are a little violet.
      const dark = 1 - value;
      pixels.data.set([(1 - dark) * 255, (1 - dark * 1.06) * 255, (1 - dark * 0.86) * 255, 255], i * 4);
    });
    brush.putImageData(pixels, 0, 0);
    const { width, height } = swatch;
    const shadow = createCanvas(width + 2 * GUTTER, height + 2 * GUTTER);
    const pen = shadow.getContext("2d");
    // First over the edges too, else a light seam would show where the area ends.
    for (const gutter of [0, GUTTER]) {
      pen.drawImage(small, 0.5, 0.5, columns - 1, rows - 1, gutter, gutter, shadow.width - 2 * gutter, shadow.height - 2 * gutter);
    }
    this.inside(swatch, this.brush, (on) => {
      on.globalCompositeOperation = "multiply";
      on.drawImage(shadow, -GUTTER, -GUTTER);
    });
  }

  /** Leaves an area as it was painted, whatever else grows old: faces are painted with all their years. */
  keep(swatch: Swatch): Swatch {
    swatch.clean = true;
    return swatch;
  }

  /** Makes all else old and worn. */
  age(wear: Wear): void {
    for (const [seed, swatch] of this.swatches.entries()) {
      if (swatch.clean) continue;
      const { x, y, width, height } = swatch;
      const [left, top, right, bottom] = [x - GUTTER, y - GUTTER, x + width + GUTTER, y + height + GUTTER].map((edge) => Math.round(edge * this.detail));
      weather(this.brush, left, top, right - left, bottom - top, seed, wear);
    }
  }

  private blackCanvas(): Canvas {
    const canvas = createCanvas(this.size, this.size);
    const brush = canvas.getContext("2d");
    brush.fillStyle = "#000000";
    brush.fillRect(0, 0, this.size, this.size);
    return canvas;
  }

  private inside(swatch: Swatch, brush: Brush, paint: (brush: Brush) => void): void {
    brush.save();
    brush.beginPath();
    brush.rect(swatch.x - GUTTER, swatch.y - GUTTER, swatch.width + 2 * GUTTER, swatch.height + 2 * GUTTER);
    brush.clip();
    brush.translate(swatch.x, swatch.y);
    paint(brush);
    brush.restore();
  }
}
