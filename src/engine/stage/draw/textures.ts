import { ImageSource, Rectangle, Texture, type TextureSource } from "pixi.js";
import { cutPicture } from "../cutPicture.ts";
import { type PictureFrame, pictures } from "../pictures.ts";
import { staleDrawings } from "./staleDrawings.ts";

const sources = new Map<ImageBitmap, ImageSource>();
const byPath = new Map<string, Texture>();
const grey = new Map<string, Texture>();
const placeholders = new Map<string, Texture>();
/** Pixels of the longer side. */
const MOST_PLACEHOLDER = 256;

function sourceOf(image: ImageBitmap): ImageSource {
  let source = sources.get(image);
  if (!source) {
    source = new ImageSource({ resource: image, alphaMode: "premultiply-alpha-on-upload" });
    sources.set(image, source);
  }
  return source;
}

/** Stands for a picture that isn't there, so that a designer sees its size. */
function makePlaceholder(path: string): Texture {
  const { width, height } = pictures.size(path);
  const scale = Math.min(1, MOST_PLACEHOLDER / Math.max(width, height, 1));
  const canvas = document.createElement("canvas");
  canvas.width = Math.max(2, Math.round(width * scale));
  canvas.height = Math.max(2, Math.round(height * scale));
  const context = canvas.getContext("2d")!;
  context.fillStyle = "rgb(70 76 88 / 40%)";
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.strokeStyle = "rgb(160 170 190 / 40%)";
  context.strokeRect(0.5, 0.5, canvas.width - 1, canvas.height - 1);
  return Texture.from(canvas);
}

function placeholder(path: string): Texture {
  let texture = placeholders.get(path);
  if (!texture) placeholders.set(path, (texture = makePlaceholder(path)));
  return texture;
}

/** A copy without colours. */
function makeGrey(frame: PictureFrame): Texture {
  const context = cutPicture(frame, true);
  const pixels = context.getImageData(0, 0, frame.width, frame.height);
  const { data } = pixels;
  for (let i = 0; i < data.length; i += 4)
    data[i] = data[i + 1] = data[i + 2] = (data[i] + data[i + 1] + data[i + 2]) / 3;
  context.putImageData(pixels, 0, 0);
  return Texture.from(context.canvas);
}

pictures.watch((path) => {
  staleDrawings.all = true;
  byPath.get(path)?.destroy();
  byPath.delete(path);
  grey.get(path)?.destroy(true);
  grey.delete(path);
  if (pictures.frame(path)) return;
  const inUse = pictures.images();
  for (const [image, source] of sources) {
    if (inUse.has(image)) continue;
    source.destroy();
    sources.delete(image);
  }
});

/** Images, each with one of its pictures. */
const soon = new Map<ImageBitmap, string>();
pictures.onSoon = (path) => {
  const frame = pictures.frame(path);
  if (frame) soon.set(frame.image, path);
};

/** The pictures as the graphics card has them. */
export const textures = {
  /** Whether pictures that aren't loaded show as plain frames. */
  showMissing: false,

  get(path: string): Texture | undefined {
    let texture = byPath.get(path);
    if (texture) return texture;
    const frame = pictures.frame(path);
    if (!frame) {
      staleDrawings.all = true;
      pictures.onMissing(path);
      return this.showMissing ? placeholder(path) : undefined;
    }
    const { image, x, y, width, height } = frame;
    texture = new Texture({ source: sourceOf(image), frame: new Rectangle(x, y, width, height) });
    byPath.set(path, texture);
    return texture;
  },

  /** The same picture without colours. */
  getGrey(path: string): Texture | undefined {
    const frame = pictures.frame(path);
    if (!frame) return this.get(path);
    let texture = grey.get(path);
    if (!texture) grey.set(path, (texture = makeGrey(frame)));
    return texture;
  },

  /** One that will be drawn soon. The card gets it ahead of time: a large picture would hold up its screen's first frame. */
  takeSoon(): TextureSource | undefined {
    for (const [image, path] of soon) {
      soon.delete(image);
      if (pictures.frame(path)?.image === image) return sourceOf(image);
    }
    return undefined;
  },
};
