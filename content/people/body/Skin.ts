import { createCanvas, type Canvas, type SKRSContext2D } from "@napi-rs/canvas";
import { type Wear, addWear } from "./addWear.ts";

export type Brush = SKRSContext2D;
/** Paints an area with the origin at its upper left corner. */
export type Paint = (brush: Brush, width: number, height: number) => void;

export interface Swatch {
  x: number;
  y: number;
  width: number;
  height: number;
  /** Whether the shadows of the first surface with this swatch have been baked in. */
  shaded?: boolean;
  /** Exempt from wear. */
  clean?: boolean;
}

const GUTTER_WIDTH = 3;

/** The texture atlas of a body. Each part has an area of its own in it. */
export class Skin {
  readonly canvas: Canvas;
  /** Picture of the emitted light on black. Undefined while nothing glows. */
  glowing?: Canvas;
  private readonly brush: Brush;
  /** Area of a hider's face, once it has been painted. */
  face?: Swatch;
  /** Area of the eyeballs, once they have been painted. */
  eyes?: Swatch;
  private readonly swatches: Swatch[] = [];
  private row = { x: GUTTER_WIDTH, y: GUTTER_WIDTH, height: 0 };

  /** `detail`: pixels for each unit in which areas are measured. */
  constructor(
    private readonly detail = 1.5,
    readonly size = 512,
  ) {
    this.canvas = createCanvas(size * detail, size * detail);
    this.brush = this.canvas.getContext("2d");
    this.brush.scale(detail, detail);
  }

  /** The picture scaled to one pixel for each unit. */
  small(): Canvas {
    const canvas = createCanvas(this.size, this.size);
    canvas.getContext("2d").drawImage(this.canvas, 0, 0, this.size, this.size);
    return canvas;
  }

  /**
   * Adds an area and paints layers on it. Areas are laid out in rows, so areas of similar height should follow each
   * other.
   */
  add(width: number, height: number, ...paints: readonly Paint[]): Swatch {
    const { size } = this;
    if (this.row.x + width + GUTTER_WIDTH > size) {
      this.row = { x: GUTTER_WIDTH, y: this.row.y + this.row.height + 2 * GUTTER_WIDTH, height: 0 };
    }
    const swatch: Swatch = { x: this.row.x, y: this.row.y, width, height };
    if (swatch.y + height + GUTTER_WIDTH > size) throw new Error("The skin picture is full");
    this.row.x += width + 2 * GUTTER_WIDTH;
    this.row.height = Math.max(this.row.height, height);
    this.swatches.push(swatch);
    for (const paint of paints) this.inside(swatch, this.brush, (brush) => paint(brush, width, height));
    return swatch;
  }

  /** Paints emitted light on an area. */
  glow(swatch: Swatch, paint: Paint): Swatch {
    this.glowing ??= this.blackCanvas();
    for (const brush of [this.brush, this.glowing.getContext("2d")]) {
      this.inside(swatch, brush, (on) => paint(on, swatch.width, swatch.height));
    }
    return swatch;
  }

  /** Darkens an area by a grid of light values (1: fully lit), interpolated between them. */
  shade(swatch: Swatch, columns: number, rows: number, light: readonly number[]): void {
    const small = createCanvas(columns, rows);
    const brush = small.getContext("2d");
    const pixels = brush.createImageData(columns, rows);
    light.forEach((value, i) => {
      // Shadows are slightly violet.
      const dark = 1 - value;
      pixels.data.set([(1 - dark) * 255, (1 - dark * 1.06) * 255, (1 - dark * 0.86) * 255, 255], i * 4);
    });
    brush.putImageData(pixels, 0, 0);
    const { width, height } = swatch;
    const shadow = createCanvas(width + 2 * GUTTER_WIDTH, height + 2 * GUTTER_WIDTH);
    const pen = shadow.getContext("2d");
    // First with the gutter, since unshaded pixels there would show as a bright seam.
    for (const gutter of [0, GUTTER_WIDTH]) {
      pen.drawImage(small, 0.5, 0.5, columns - 1, rows - 1, gutter, gutter, shadow.width - 2 * gutter, shadow.height - 2 * gutter);
    }
    this.inside(swatch, this.brush, (on) => {
      on.globalCompositeOperation = "multiply";
      on.drawImage(shadow, -GUTTER_WIDTH, -GUTTER_WIDTH);
    });
  }

  /** Exempts an area from wear, such as a face that has its wrinkles painted. */
  keep(swatch: Swatch): Swatch {
    swatch.clean = true;
    return swatch;
  }

  /** Adds dirt and wear to all other areas. */
  age(wear: Wear): void {
    for (const [seed, swatch] of this.swatches.entries()) {
      if (swatch.clean) continue;
      const { x, y, width, height } = swatch;
      const [left, top, right, bottom] = [x - GUTTER_WIDTH, y - GUTTER_WIDTH, x + width + GUTTER_WIDTH, y + height + GUTTER_WIDTH].map((edge) => Math.round(edge * this.detail));
      addWear(this.brush, left, top, right - left, bottom - top, seed, wear);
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
    brush.rect(swatch.x - GUTTER_WIDTH, swatch.y - GUTTER_WIDTH, swatch.width + 2 * GUTTER_WIDTH, swatch.height + 2 * GUTTER_WIDTH);
    brush.clip();
    brush.translate(swatch.x, swatch.y);
    paint(brush);
    brush.restore();
  }
}
