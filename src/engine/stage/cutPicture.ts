import { assign } from "../base/assign.ts";
import type { PictureFrame } from "./pictures.ts";

/** Draws a piece of a picture onto a canvas of its own. `isRead`: its pixels are wanted, not only its look. */
export function cutPicture({ image, x, y, width, height }: PictureFrame, isRead = false): CanvasRenderingContext2D {
  const canvas = assign(document.createElement("canvas"), { width, height });
  const context = canvas.getContext("2d", { willReadFrequently: isRead })!;
  context.drawImage(image, -x, -y);
  return context;
}
