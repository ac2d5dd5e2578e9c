import { assign } from "../base/assign.ts";
import type { PictureFrame } from "./pictures.ts";

/** Copies a part of an image to a new canvas. `isRead`: whether its pixels will be read. */
export function cutPicture({ image, x, y, width, height }: PictureFrame, isRead = false): CanvasRenderingContext2D {
  const canvas = assign(document.createElement("canvas"), { width, height });
  const context = canvas.getContext("2d", { willReadFrequently: isRead })!;
  context.drawImage(image, -x, -y);
  return context;
}
