import type { Brush, Paint } from "./Skin.ts";

const MARGIN = 4;

/** Fills an area to beyond its edges. */
export function fill(brush: Brush, width: number, height: number, colour: string): void {
  brush.fillStyle = colour;
  brush.fillRect(-MARGIN, -MARGIN, width + 2 * MARGIN, height + 2 * MARGIN);
}

export const plain =
  (colour: string): Paint =>
  (brush, width, height) =>
    fill(brush, width, height, colour);

/** Paints one thing over another. */
export const layers =
  (...paints: readonly Paint[]): Paint =>
  (brush, width, height) => {
    for (const paint of paints) {
      brush.save();
      paint(brush, width, height);
      brush.restore();
    }
  };

/** A band across, from and to as shares of the height. */
export const band =
  (from: number, to: number, colour: string): Paint =>
  (brush, width, height) => {
    brush.fillStyle = colour;
    brush.fillRect(
      -MARGIN,
      height * from - (from === 0 ? MARGIN : 0),
      width + 2 * MARGIN,
      height * (to - from) + (from === 0 || to === 1 ? MARGIN : 0),
    );
  };

/** A strip along the part, from and to as shares of the way round. */
export const strip =
  (from: number, to: number, colour: string, top = 0, bottom = 1): Paint =>
  (brush, width, height) => {
    brush.fillStyle = colour;
    brush.fillRect(width * from, height * top, width * (to - from), height * (bottom - top));
  };

/** Soft folds that fall along the part; `depth` 0 to 1. */
export const folds =
  (count: number, depth = 0.25, top = 0): Paint =>
  (brush, width, height) => {
    for (let i = 0; i < count; i += 1) {
      const x = ((i + 0.5 + Math.sin(i * 2.4) * 0.22) / count) * width;
      const half = (width / count) * 0.42;
      const shade = brush.createLinearGradient(x - half, 0, x + half, 0);
      shade.addColorStop(0, "rgba(20,10,30,0)");
      shade.addColorStop(0.55, `rgba(20,10,30,${depth})`);
      shade.addColorStop(0.7, `rgba(255,245,230,${depth * 0.4})`);
      shade.addColorStop(1, "rgba(255,245,230,0)");
      brush.fillStyle = shade;
      const start = height * (top + 0.1 * Math.abs(Math.sin(i * 1.7)));
      brush.beginPath();
      brush.moveTo(x, start);
      brush.lineTo(x + half, height + MARGIN);
      brush.lineTo(x - half, height + MARGIN);
      brush.fill();
    }
  };

/** Strands that run along the part, for hair, fur and straw. */
export const strands =
  (count: number, dark: string, light: string): Paint =>
  (brush, width, height) => {
    brush.lineCap = "round";
    for (let i = 0; i < count; i += 1) {
      const x = ((i * 0.618034) % 1) * width;
      const bend = Math.sin(i * 3.1) * width * 0.02;
      brush.strokeStyle = i % 3 === 0 ? light : dark;
      brush.globalAlpha = 0.25 + 0.3 * ((i * 0.37) % 1);
      brush.lineWidth = 1 + 2 * ((i * 0.73) % 1);
      brush.beginPath();
      brush.moveTo(x, height * ((i * 0.41) % 1) * 0.5 - MARGIN);
      brush.quadraticCurveTo(x + bend, height * 0.5, x - bend, height * (0.7 + 0.35 * ((i * 0.29) % 1)));
      brush.stroke();
    }
  };

/** A row of dots along the front. */
export const buttons =
  (count: number, colour: string, at = 0.5, top = 0.15, bottom = 0.85, size = 3): Paint =>
  (brush, width, height) => {
    for (let i = 0; i < count; i += 1) {
      const y = height * (top + ((bottom - top) * i) / Math.max(1, count - 1));
      brush.fillStyle = "rgba(0,0,0,0.4)";
      brush.beginPath();
      brush.arc(width * at + 0.8, y + 1, size, 0, Math.PI * 2);
      brush.fill();
      brush.fillStyle = colour;
      brush.beginPath();
      brush.arc(width * at, y, size, 0, Math.PI * 2);
      brush.fill();
    }
  };

/** Crossing stripes. */
export const checks =
  (across: number, down: number, colour: string, thick = 0.3): Paint =>
  (brush, width, height) => {
    brush.fillStyle = colour;
    brush.globalAlpha = 0.5;
    for (let i = 0; i < across; i += 1) brush.fillRect((i / across) * width, -MARGIN, (width / across) * thick, height + 2 * MARGIN);
    for (let i = 0; i < down; i += 1) brush.fillRect(-MARGIN, (i / down) * height, width + 2 * MARGIN, (height / down) * thick);
  };

/** A V-shaped opening at the front, with a border. */
export const neckline =
  (colour: string, edge: string, deep = 0.35, wide = 0.13): Paint =>
  (brush, width, height) => {
    brush.beginPath();
    brush.moveTo(width * (0.5 - wide), -MARGIN);
    brush.lineTo(width * 0.5, height * deep);
    brush.lineTo(width * (0.5 + wide), -MARGIN);
    brush.fillStyle = colour;
    brush.fill();
    brush.strokeStyle = edge;
    brush.lineWidth = 4;
    brush.stroke();
  };

/** A sheen along the part, for metal. */
export const polished =
  (dark: string, middle: string, bright: string): Paint =>
  (brush, width, height) => {
    const shine = brush.createLinearGradient(0, 0, width, 0);
    for (const [at, colour] of [
      [0, dark],
      [0.32, middle],
      [0.46, bright],
      [0.62, middle],
      [1, dark],
    ] as const)
      shine.addColorStop(at, colour);
    brush.fillStyle = shine;
    brush.fillRect(-MARGIN, -MARGIN, width + 2 * MARGIN, height + 2 * MARGIN);
  };
