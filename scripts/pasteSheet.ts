import { mkdirSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import { createCanvas, loadImage } from "@napi-rs/canvas";

const CAPTION_HEIGHT = 16;

export interface Shot {
  caption: string;
  /** A PNG file or data URL. */
  picture: Buffer | string;
}

/** Writes a contact sheet of pictures of equal size. */
export async function pasteSheet(path: string, columns: number, shots: readonly Shot[]): Promise<void> {
  const pictures = await Promise.all(shots.map(({ picture }) => loadImage(picture)));
  const [{ width, height }] = pictures;
  const sheet = createCanvas(
    Math.min(columns, shots.length) * width,
    Math.ceil(shots.length / columns) * (height + CAPTION_HEIGHT),
  );
  const pen = sheet.getContext("2d");
  pen.fillRect(0, 0, sheet.width, sheet.height);
  pen.fillStyle = "white";
  pen.font = "13px sans-serif";
  for (const [i, picture] of pictures.entries()) {
    const [x, y] = [(i % columns) * width, Math.floor(i / columns) * (height + CAPTION_HEIGHT)];
    pen.fillText(shots[i].caption, x + 3, y + 13);
    pen.drawImage(picture, x, y + CAPTION_HEIGHT);
  }
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, sheet.toBuffer("image/png"));
  console.log(path);
}
