import { type Canvas, createCanvas, GlobalFonts, type SKRSContext2D } from "@napi-rs/canvas";
import { fileURLToPath } from "node:url";
import { TITLE_FONT } from "../../fonts/titleFont.ts";
import { type MaterialName, materials } from "./materials.ts";
import { shadeAsMaterial } from "./shadeAsMaterial.ts";
import { SYMBOL_SIZE, symbolPath } from "./symbolPath.ts";

const font = (weight: string): string => fileURLToPath(new URL(`../../../public/res/castle-${weight}.woff2`, import.meta.url));
GlobalFonts.registerFromPath(font("bold"), "Castle");

/** Supersampling factor. */
const SUPERSAMPLING = 2;

export type Shape = (context: SKRSContext2D) => void;

export interface Look {
  /** Colour and width of an outline. */
  outline?: readonly [colour: string, width: number];
  /** Size of the shadow to the lower right. */
  shadow?: number;
  opacity?: number;
}

export interface SymbolLook extends Look {
  /** Degrees clockwise. */
  turn?: number;
}

export interface Lettering extends Look {
  size?: number;
  /** Position of the text, by default the middle of the picture. */
  x?: number;
  y?: number;
  align?: "left" | "center" | "right";
  /** Maximum width: longer texts are scaled down. */
  width?: number;
  /** Uses the brush font of titles instead of the plain one. */
  title?: boolean;
}

type Circle = readonly [x: number, y: number, radius: number];

/** Draws one picture. All sizes are in pixels of the finished picture. */
export class Brush {
  readonly canvas: Canvas;
  /** For shapes without a material: light, smoke, flat colours. */
  readonly context: SKRSContext2D;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    [this.canvas, this.context] = this.layer();
  }

  /** Creates an empty canvas of the picture's size. */
  layer(): [Canvas, SKRSContext2D] {
    const canvas = createCanvas(this.width * SUPERSAMPLING, this.height * SUPERSAMPLING);
    const context = canvas.getContext("2d");
    context.scale(SUPERSAMPLING, SUPERSAMPLING);
    return [canvas, context];
  }

  /** Draws a canvas from `layer` onto the picture. */
  drawLayer(canvas: Canvas, { outline, shadow, opacity = 1 }: Look = {}): void {
    const { context } = this;
    context.save();
    context.resetTransform();
    context.globalAlpha = opacity;
    if (outline) this.drawOutline(canvas, ...outline);
    if (shadow) {
      context.shadowColor = "rgba(0, 0, 0, 0.7)";
      context.shadowBlur = shadow * SUPERSAMPLING * 1.5;
      context.shadowOffsetX = (shadow * SUPERSAMPLING) / 3;
      context.shadowOffsetY = (shadow * SUPERSAMPLING) / 2;
    }
    context.drawImage(canvas, 0, 0);
    context.restore();
  }

  private drawOutline(canvas: Canvas, colour: string, width: number): void {
    const [flat] = this.layer();
    const line = flat.getContext("2d");
    line.resetTransform();
    line.drawImage(canvas, 0, 0);
    line.globalCompositeOperation = "source-in";
    line.fillStyle = colour;
    line.fillRect(0, 0, flat.width, flat.height);
    const steps = Math.max(12, Math.ceil(width * 6));
    for (let i = 0; i < steps; i += 1) {
      const angle = (i / steps) * Math.PI * 2;
      this.context.drawImage(flat, Math.cos(angle) * width * SUPERSAMPLING, Math.sin(angle) * width * SUPERSAMPLING);
    }
  }

  /** Draws a shape in a material. */
  fill(material: MaterialName, shape: Shape, look?: Look): void {
    const [canvas, context] = this.layer();
    shape(context);
    shadeAsMaterial(canvas, materials[material], SUPERSAMPLING);
    this.drawLayer(canvas, look);
  }

  /** Draws a symbol of the icon set in a square of `size` round (x, y). */
  symbol(name: string, material: MaterialName, x: number, y: number, size: number, look: SymbolLook = {}): void {
    this.fill(material, (context) => drawSymbol(context, name, x, y, size, look.turn), look);
  }

  /** Draws a symbol whose holes are filled with a second material. */
  filledSymbol(name: string, material: MaterialName, ground: MaterialName, x: number, y: number, size: number, look: SymbolLook = {}): void {
    this.fill(ground, (context) => drawSymbol(context, name, x, y, size, look.turn, true), look);
    this.symbol(name, material, x, y, size, { turn: look.turn });
  }

  text(text: string, material: MaterialName, look: Lettering = {}): void {
    this.fill(material, (context) => this.write(context, text, look), look);
  }

  private write(context: SKRSContext2D, text: string, { size = this.height * 0.8, x, y, align = "center", width, title }: Lettering): void {
    // The title font has smaller glyphs, and no symbols.
    const face = (pixels: number): string => (title ? `400 ${pixels * 1.12}px ${TITLE_FONT}, Castle` : `700 ${pixels}px Castle`);
    context.font = face(size);
    const room = width ?? this.width * 0.96;
    const needed = context.measureText(text).width;
    const fitting = needed > room ? (size * room) / needed : size;
    context.font = face(fitting);
    context.textAlign = align;
    context.fillStyle = "white";
    // The baseline lies 0.36 of the size below the middle of a Chinese character.
    const place = [x ?? this.width / 2, (y ?? this.height / 2) + fitting * 0.36] as const;
    context.fillText(text, ...place);
    if (!title) return;
    // Small titles need thicker strokes.
    Object.assign(context, { strokeStyle: "white", lineWidth: 0.4 + fitting * 0.012 });
    context.strokeText(text, ...place);
  }

  /** Draws a light that fades out from (x, y). `flat`: its height as a share of its width. */
  glow(x: number, y: number, radius: number, colour: string, strength = 1, flat = 1): void {
    const { context } = this;
    context.save();
    context.translate(x, y);
    context.scale(1, flat);
    const shade = context.createRadialGradient(0, 0, 0, 0, 0, radius);
    for (let i = 0; i <= 8; i += 1) {
      const share = i / 8;
      const alpha = Math.round(255 * strength * (1 - share) ** 2);
      shade.addColorStop(share, colour + alpha.toString(16).padStart(2, "0"));
    }
    context.fillStyle = shade;
    context.fillRect(-radius, -radius, radius * 2, radius * 2);
    context.restore();
  }

  /** Draws a disc round the centre of the circle `to`, with a radial gradient between two circles. */
  shadedDisc(radius: number, from: Circle, to: Circle, colours: Readonly<Record<number, string>>): void {
    const { context } = this;
    const shade = context.createRadialGradient(...from, ...to);
    for (const [share, colour] of Object.entries(colours)) shade.addColorStop(Number(share), colour);
    context.fillStyle = shade;
    context.beginPath();
    context.arc(to[0], to[1], radius, 0, Math.PI * 2);
    context.fill();
  }

  /** Returns the picture at its own size or, for blurred pictures, a share of it. */
  finish(share = 1): Canvas {
    const canvas = createCanvas(Math.round(this.width * share), Math.round(this.height * share));
    const context = canvas.getContext("2d");
    context.imageSmoothingQuality = "high";
    context.drawImage(this.canvas, 0, 0, canvas.width, canvas.height);
    return canvas;
  }
}

/** Draws a symbol in white. `whole`: fills its holes. */
function drawSymbol(context: SKRSContext2D, name: string, x: number, y: number, size: number, turn = 0, whole = false): void {
  context.save();
  context.translate(x, y);
  context.rotate((turn * Math.PI) / 180);
  context.scale(size / SYMBOL_SIZE, size / SYMBOL_SIZE);
  context.translate(-SYMBOL_SIZE / 2, -SYMBOL_SIZE / 2);
  context.fillStyle = "white";
  context.fill(symbolPath(name));
  context.restore();
  if (whole) fillHoles(context);
}

/** Fills all pixels that can't be reached from the canvas's edge. */
function fillHoles(context: SKRSContext2D): void {
  const { width, height } = context.canvas;
  const image = context.getImageData(0, 0, width, height);
  const outside = new Uint8Array(width * height);
  const open: number[] = [];
  const reach = (i: number): void => {
    if (outside[i] || image.data[i * 4 + 3] > 100) return;
    outside[i] = 1;
    open.push(i);
  };
  for (let x = 0; x < width; x += 1) [x, (height - 1) * width + x].forEach(reach);
  for (let y = 0; y < height; y += 1) [y * width, y * width + width - 1].forEach(reach);
  for (let i = open.pop(); i !== undefined; i = open.pop()) {
    if (i % width > 0) reach(i - 1);
    if (i % width < width - 1) reach(i + 1);
    if (i >= width) reach(i - width);
    if (i < width * (height - 1)) reach(i + width);
  }
  for (let i = 0; i < outside.length; i += 1) if (!outside[i]) image.data.fill(255, i * 4, i * 4 + 4);
  context.putImageData(image, 0, 0);
}
