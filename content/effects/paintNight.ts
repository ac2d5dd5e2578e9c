import { createCanvas, type SKRSContext2D } from "@napi-rs/canvas";

const WIDTH = 384;
const HEIGHT = 468;
/** Pixels from above. */
const HORIZON = 300;
const MOON = { x: 262, y: 96, radius: 25 };
const QUALITY = 82;

/** A bare tree: each branch ends in two thinner ones. `lean`: radians. */
function branch(pen: SKRSContext2D, x: number, y: number, length: number, lean: number, level: number): void {
  const [tipX, tipY] = [x + Math.sin(lean) * length, y - Math.cos(lean) * length];
  pen.lineWidth = level * 1.5;
  pen.beginPath();
  pen.moveTo(x, y);
  pen.lineTo(tipX, tipY);
  pen.stroke();
  if (level <= 1) return;
  branch(pen, tipX, tipY, length * 0.72, lean - 0.42, level - 1);
  branch(pen, tipX, tipY, length * 0.66, lean + 0.5, level - 1);
}

/** Trees, each by its foot and the length of its trunk. */
function plant(pen: SKRSContext2D, colour: string, ...trees: [x: number, y: number, trunk: number][]): void {
  pen.strokeStyle = colour;
  for (const [x, y, trunk] of trees) branch(pen, x, y, trunk, (WIDTH / 2 - x) * 0.0006, 6);
}

function fade(pen: SKRSContext2D, from: number, to: number, ...colours: string[]): void {
  const gradient = pen.createLinearGradient(0, from, 0, to);
  colours.forEach((colour, i) => gradient.addColorStop(i / (colours.length - 1), colour));
  pen.fillStyle = gradient;
  pen.fillRect(0, from, WIDTH, to - from);
}

function shine(pen: SKRSContext2D, radius: number, colour: string): void {
  const halo = pen.createRadialGradient(MOON.x, MOON.y, 0, MOON.x, MOON.y, radius);
  halo.addColorStop(0, colour);
  halo.addColorStop(1, "#a8c0ff00");
  pen.fillStyle = halo;
  pen.fillRect(0, 0, WIDTH, HEIGHT);
}

/** What is seen through the open gate: a path under the moon, between bare trees. A JPEG. */
export function paintNight(): Uint8Array {
  const canvas = createCanvas(WIDTH, HEIGHT);
  const pen = canvas.getContext("2d");
  fade(pen, 0, HORIZON, "#0a1030", "#22357a", "#7f97d6");
  shine(pen, 210, "#a8c0ff90");
  pen.fillStyle = "#f2f4ff";
  pen.beginPath();
  pen.arc(MOON.x, MOON.y, MOON.radius, 0, Math.PI * 2);
  pen.fill();
  fade(pen, HORIZON, HEIGHT, "#4a5fa0", "#131a3c");
  const path = pen.createLinearGradient(0, HORIZON, 0, HEIGHT);
  path.addColorStop(0, "#a8bcf0");
  path.addColorStop(1, "#3c4c86");
  pen.fillStyle = path;
  pen.beginPath();
  pen.moveTo(200, HORIZON);
  pen.bezierCurveTo(150, 350, 215, 380, 60, HEIGHT);
  pen.lineTo(330, HEIGHT);
  pen.bezierCurveTo(250, 380, 190, 350, 210, HORIZON);
  pen.fill();
  plant(pen, "#33457e", [150, 308, 26], [246, 310, 30]);
  fade(pen, HORIZON - 40, HORIZON + 60, "#a8b8f000", "#a8b8f070", "#a8b8f000");
  plant(pen, "#1a2450", [92, 346, 50], [318, 354, 56]);
  plant(pen, "#0a0e24", [22, 440, 96], [372, 452, 100]);
  return canvas.toBuffer("image/jpeg", QUALITY);
}
