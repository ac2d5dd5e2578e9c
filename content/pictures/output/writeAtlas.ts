import { type Canvas, createCanvas, type SKRSContext2D } from "@napi-rs/canvas";
import { mkdir, writeFile } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import potpack from "potpack";

interface Member {
  path: string;
  canvas: Canvas;
}

/** The widest image that every phone can show. */
const WIDEST = 4096;
/** Keeps neighbours out of each other's soft edges. */
const MARGIN = 2;

/** Repeats the picture's border around it, so that its edge stays sharp when it is drawn larger. */
function place(context: SKRSContext2D, canvas: Canvas, x: number, y: number): void {
  const { width, height } = canvas;
  context.drawImage(canvas, 0, 0, width, 1, x, y - 1, width, 1);
  context.drawImage(canvas, 0, height - 1, width, 1, x, y + height, width, 1);
  context.drawImage(canvas, 0, 0, 1, height, x - 1, y, 1, height);
  context.drawImage(canvas, width - 1, 0, 1, height, x + width, y, 1, height);
  context.drawImage(canvas, x, y);
}

export async function writeAtlas(name: string, members: readonly Member[]): Promise<void> {
  const boxes = members.map(({ path, canvas }) => ({
    path,
    canvas,
    w: canvas.width + MARGIN * 2,
    h: canvas.height + MARGIN * 2,
    x: 0,
    y: 0,
  }));
  const sheetSize = potpack(boxes);
  if (Math.max(sheetSize.w, sheetSize.h) > WIDEST) throw new Error(`The pictures of ${name} don't fit into one image.`);
  const sheet = createCanvas(sheetSize.w, sheetSize.h);
  const context = sheet.getContext("2d");
  const frames: Record<string, number[]> = {};
  for (const { path, canvas, x, y } of boxes) {
    place(context, canvas, x + MARGIN, y + MARGIN);
    frames[path] = [x + MARGIN, y + MARGIN, canvas.width, canvas.height];
  }
  const folder = fileURLToPath(new URL("../../../public/res/atlas/", import.meta.url));
  await mkdir(folder, { recursive: true });
  const bytes = sheet.toBuffer("image/webp", 90);
  await writeFile(`${folder}${name}.webp`, bytes);
  const entries = Object.entries(frames).toSorted(([a], [b]) => a.localeCompare(b));
  const lines = entries.map(([path, frame]) => `    ${JSON.stringify(path)}: ${JSON.stringify(frame)}`);
  await writeFile(`${folder}${name}.atlas`, `{\n  "image": "res/atlas/${name}.webp",\n  "frames": {\n${lines.join(",\n")}\n  }\n}\n`);
  console.log(`${name}: ${members.length} pictures, ${sheet.width} × ${sheet.height}, ${Math.round(bytes.length / 1024)} kB`);
}
