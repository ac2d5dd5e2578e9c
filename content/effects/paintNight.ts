import { createCanvas, type SKRSContext2D } from "@napi-rs/canvas";
import { Color, MathUtils } from "three";
import { randomAt, fractalNoise, noise } from "../noise.ts";

const WIDTH = 384;
const HEIGHT = 468;
/** Distance from the top of the picture, in pixels. */
const HORIZON = 300;
const MOON = { x: 258, y: 104, radius: 23 };
const JPEG_QUALITY = 84;

const [ZENITH, LOW, CLOUD, LIT, MOONLIGHT, CRATER] = ["#050816", "#33436f", "#0b1022", "#93a8d8", "#eef1ff", "#a9b4d6"].map((colour) => new Color().setStyle(colour, "srgb-linear"));

/** Colour of a pixel of the sky: torn clouds before the moon. */
function skyAt(x: number, y: number): Color {
  const away = Math.hypot(x - MOON.x, y - MOON.y);
  const glow = Math.exp(-away / 85);
  const cloud = MathUtils.smoothstep(fractalNoise(x / 420, y / 190, 4, 5, 5), 0.44, 0.66);
  const sky = ZENITH.clone().lerp(LOW, (y / HORIZON) ** 1.8).lerp(LIT, glow * 0.55);
  const disc = 1 - MathUtils.smoothstep(away, MOON.radius - 1.2, MOON.radius + 0.6);
  sky.lerp(MOONLIGHT.clone().lerp(CRATER, MathUtils.smoothstep(noise(x / 64, y / 64, 5, 3), 0.5, 0.8)), disc);
  // Clouds are bright at their thin edges and dark inside.
  const veil = CLOUD.clone().lerp(LIT, Math.min(1, glow * (1.9 - cloud * 1.3) + (y / HORIZON) ** 3 * 0.2));
  return sky.lerp(veil, cloud * (disc ? 0.62 : 0.88));
}

/** Colour of a pixel of the ground: grass, and a path with puddles that reflect the sky. */
function groundAt(x: number, y: number): Color {
  const near = (y - HORIZON) / (HEIGHT - HORIZON);
  const middle = 205 + Math.sin(near * 5.2 + 0.4) * 34 * near ** 0.6 - near * 8;
  const wide = 5 + near * 74 + (noise(x / 64, y / 64, 9, 8) - 0.5) * 16 * near;
  const path = 1 - MathUtils.smoothstep(Math.abs(x - middle), wide * 0.72, wide);
  const tufts = fractalNoise(x / 200, (y / 200) * (3 - near * 2), 14, 11, 3);
  const puddle = path * MathUtils.smoothstep(fractalNoise(x / 300, (y / 300) * 3, 7, 21, 3), 0.56, 0.62);
  return new Color(0.13, 0.17, 0.3)
    .multiplyScalar((0.35 + 0.8 * tufts) * (1 - near * 0.62))
    .lerp(new Color(0.34, 0.41, 0.62).multiplyScalar((0.6 + 0.5 * tufts) * (1 - near * 0.55)), path * 0.8)
    .lerp(LIT, puddle * 0.55);
}

/** Draws a crooked branch with its twigs. `lean`: radians. */
function branch(pen: SKRSContext2D, x: number, y: number, length: number, lean: number, level: number, seed: number): void {
  const chance = (number: number): number => randomAt(Math.round(x * 7) + number, Math.round(y * 7), seed) - 0.5;
  const [tipX, tipY] = [x + Math.sin(lean) * length, y - Math.cos(lean) * length];
  pen.lineWidth = 0.35 + level ** 1.7 * length * 0.012;
  pen.beginPath();
  pen.moveTo(x, y);
  pen.quadraticCurveTo((x + tipX) / 2 + chance(1) * length * 0.5, (y + tipY) / 2, tipX, tipY);
  pen.stroke();
  if (level <= 1) return;
  for (const side of level > 4 ? [-1, 0.2, 1] : [-1, 1])
    branch(pen, tipX, tipY, length * (0.66 + chance(side * 5) * 0.3), lean * 0.8 + side * 0.5 + chance(side * 9) * 0.7, level - 1, seed);
}

/** Draws trees by the foot and the length of the trunk. */
function plant(pen: SKRSContext2D, colour: string, ...trees: [x: number, y: number, trunk: number][]): void {
  pen.strokeStyle = colour;
  pen.lineCap = "round";
  for (const [x, y, trunk] of trees) branch(pen, x, y, trunk, (WIDTH / 2 - x) * 0.0008, 7, Math.round(x));
}

/** Draws high grass, which covers the feet of trees and graves. */
function grass(pen: SKRSContext2D, colour: string, from: number, to: number, y: number, tall: number): void {
  pen.strokeStyle = colour;
  for (let x = from; x < to; x += 1.4) {
    const [lean, high] = [randomAt(Math.round(x * 5), y) - 0.5, tall * (0.4 + randomAt(Math.round(x * 5), y, 1)) * Math.sin((Math.PI * (x - from)) / (to - from)) ** 0.5];
    pen.lineWidth = 1.1;
    pen.beginPath();
    pen.moveTo(x, y + tall * 0.5);
    pen.quadraticCurveTo(x, y - high * 0.4, x + lean * high, y - high);
    pen.stroke();
  }
}

/** Draws a leaning gravestone or cross. `tall`: pixels. */
function grave(pen: SKRSContext2D, x: number, y: number, tall: number, lean: number, isCross: boolean): void {
  pen.save();
  pen.translate(x, y);
  pen.rotate(lean);
  pen.beginPath();
  if (isCross) {
    pen.rect(-tall * 0.07, -tall, tall * 0.14, tall);
    pen.rect(-tall * 0.27, -tall * 0.74, tall * 0.54, tall * 0.13);
  } else {
    pen.rect(-tall * 0.3, -tall * 0.6, tall * 0.6, tall * 0.64);
    pen.arc(0, -tall * 0.6, tall * 0.3, Math.PI, 0);
  }
  pen.fill();
  pen.restore();
}

/** Draws a strip of mist, thickest in its middle. */
function mist(pen: SKRSContext2D, from: number, to: number, strength: number): void {
  const gradient = pen.createLinearGradient(0, from, 0, to);
  for (const [place, share] of [[0, 0], [0.55, strength], [1, 0]]) gradient.addColorStop(place, `rgba(126, 146, 200, ${share})`);
  pen.fillStyle = gradient;
  pen.fillRect(0, from, WIDTH, to - from);
}

/** Paints the view through the open gate as a JPEG: a path past graves under a clouded moon. */
export function paintNight(): Uint8Array {
  const canvas = createCanvas(WIDTH, HEIGHT);
  const pen = canvas.getContext("2d");
  const picture = pen.createImageData(WIDTH, HEIGHT);
  for (let y = 0; y < HEIGHT; y += 1) {
    for (let x = 0; x < WIDTH; x += 1) {
      const { r, g, b } = y < HORIZON ? skyAt(x, y) : groundAt(x, y);
      picture.data.set([r * 255, g * 255, b * 255, 255], (y * WIDTH + x) * 4);
    }
  }
  pen.putImageData(picture, 0, 0);
  plant(pen, "#2a3862", ...Array.from({ length: 15 }, (_, i): [number, number, number] => [i * 27 + randomAt(i, 1) * 18, HORIZON + 4, 9 + randomAt(i, 2) * 9]));
  mist(pen, HORIZON - 50, HORIZON + 44, 0.72);
  plant(pen, "#18203e", [128, 326, 22], [286, 330, 25]);
  pen.fillStyle = "#141b36";
  grave(pen, 96, 340, 22, -0.08, false);
  grave(pen, 150, 334, 19, 0.1, true);
  grave(pen, 272, 346, 25, 0.14, false);
  grave(pen, 322, 338, 24, -0.1, true);
  mist(pen, HORIZON + 6, HORIZON + 76, 0.28);
  plant(pen, "#080b18", [44, 410, 54], [352, 424, 58]);
  pen.fillStyle = "#070a16";
  grave(pen, 84, 412, 48, -0.12, true);
  grave(pen, 318, 402, 40, 0.09, false);
  grass(pen, "#070a16", -20, 118, 414, 15);
  grass(pen, "#070a16", 290, 410, 424, 17);
  grass(pen, "#04060e", -90, 110, 462, 26);
  grass(pen, "#04060e", 268, 470, 464, 24);
  return canvas.toBuffer("image/jpeg", JPEG_QUALITY);
}
