/*
 * Encodes a finished canvas and stores it under the public folder, creating missing folders on the
 * way. Paths ending in `.jpg` become JPEG, which has no transparency; every other path gets a PNG
 * with a reduced palette.
 */
import type { Canvas } from "@napi-rs/canvas";
import { pngQuantize } from "@napi-rs/image";
import { mkdir, writeFile } from "node:fs/promises";
import { dirname } from "node:path";
import { fileURLToPath } from "node:url";

/** Writes a picture to its own file, compressed without visible loss. */
export async function writePicture(path: string, canvas: Canvas): Promise<void> {
  const file = fileURLToPath(new URL(`../../../public/${path}`, import.meta.url));
  const bytes = path.endsWith(".jpg")
    ? canvas.toBuffer("image/jpeg", 82)
    : await pngQuantize(canvas.toBuffer("image/png"), { minQuality: 60, maxQuality: 95, speed: 2 });
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, bytes);
}
