import { mkdirSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import { createCanvas, loadImage } from "@napi-rs/canvas";

const CAPTION = 16;

export interface Shot {
  caption: string;
  /** A PNG file, or its data address. */
  picture: Buffer | string;
}

/** Writes pictures of one size as a single one, side by side in rows. */
export async function pasteSheet(path: string, columns: number, shots: readonly Shot[]): Promise<void> {
  const pictures = await Promise.all(shots.map(({ picture }) => loadImage(picture)));
  const [{ width, height }] = pictures;
  const sheet = createCanvas(
    Math.min(columns, shots.length) * width,
    Math.ceil(shots.length / columns) * (height + CAPTION),
  );
  const pen = sheet.getContext("2d");
  pen.fillRect(0, 0, sheet.width, sheet.height);
  pen.fillStyle = "white";
  pen.font = "13px sans-serif";
  for (const [i, picture] of pictures.entries()) {
    const [x, y] = [(i % columns) * width, Math.floor(i / columns) * (height + CAPTION)];
    pen.fillText(shots[i].caption, x + 3, y + 13);
    pen.drawImage(picture, x, y + CAPTION);
  }
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, sheet.toBuffer("image/png"));
  console.log(path);
}
