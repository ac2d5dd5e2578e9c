/*
 * Turns loaded picture frames into Pixi textures and caches them by path, while pictures cut from
 * the same bitmap share one image source. `get` and `getGrey` fill the caches on demand, and the
 * listener passed to `pictures.watch` drops a path's entries when its picture comes or goes.
 * `onSoon` queues bitmaps, which `takeUpcoming` hands out one per call for upload before they are
 * drawn.
 */
import { ImageSource, Rectangle, Texture, type TextureSource } from "pixi.js";
import { cutPicture } from "../cutPicture.ts";
import { type PictureFrame, pictures } from "../pictures.ts";
import { dirtyDrawings } from "./dirtyDrawings.ts";

const sources = new Map<ImageBitmap, ImageSource>();
const byPath = new Map<string, Texture>();
const greyTextures = new Map<string, Texture>();
const placeholders = new Map<string, Texture>();
/** Longer side of a placeholder in pixels. */
const MAX_PLACEHOLDER_SIZE = 256;

function sourceOf(image: ImageBitmap): ImageSource {
  let source = sources.get(image);
  if (!source) {
    source = new ImageSource({ resource: image, alphaMode: "premultiply-alpha-on-upload" });
    sources.set(image, source);
  }
  return source;
}

/** A frame in the size of a missing picture, for designers. */
function makePlaceholder(path: string): Texture {
  const { width, height } = pictures.size(path);
  // Only ever shrinks: 1024 x 512 gets the factor 0.25 and becomes 256 x 128. The 1 prevents a
  // division by zero for a picture of unknown size.
  const scale = Math.min(1, MAX_PLACEHOLDER_SIZE / Math.max(width, height, 1));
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

/** A copy in shades of grey. */
function makeGrey(frame: PictureFrame): Texture {
  const context = cutPicture(frame, true);
  const pixels = context.getImageData(0, 0, frame.width, frame.height);
  const { data } = pixels;
  // Four bytes per pixel, of which alpha stays as it is: 30, 60, 90 becomes 60, 60, 60.
  for (let i = 0; i < data.length; i += 4)
    data[i] = data[i + 1] = data[i + 2] = (data[i] + data[i + 1] + data[i + 2]) / 3;
  context.putImageData(pixels, 0, 0);
  return Texture.from(context.canvas);
}

pictures.watch((path) => {
  dirtyDrawings.all = true;
  // Keeps the source, since other pictures may share it. A grey copy has a canvas of its own, so
  // its source is destroyed with it.
  byPath.get(path)?.destroy();
  byPath.delete(path);
  greyTextures.get(path)?.destroy(true);
  greyTextures.delete(path);
  if (pictures.frame(path)) return;
  // A source goes only when no loaded picture is cut from its image any more.
  const inUse = pictures.images();
  for (const [image, source] of sources) {
    if (inUse.has(image)) continue;
    source.destroy();
    sources.delete(image);
  }
});

/** Images that will be drawn soon, each with one of its pictures. */
const upcoming = new Map<ImageBitmap, string>();
pictures.onSoon = (path) => {
  const frame = pictures.frame(path);
  // Keyed by image, so that several pictures of one atlas are queued as a single upload.
  if (frame) upcoming.set(frame.image, path);
};

/** Textures of the pictures. */
export const textures = {
  /** Whether missing pictures are shown as frames. */
  showMissing: false,

  get(path: string): Texture | undefined {
    let texture = byPath.get(path);
    if (texture) return texture;
    const frame = pictures.frame(path);
    if (!frame) {
      // Makes the next frame draw everything again, and so ask for this picture again until it is
      // there.
      dirtyDrawings.all = true;
      pictures.onMissing(path);
      return this.showMissing ? placeholder(path) : undefined;
    }
    const { image, x, y, width, height } = frame;
    texture = new Texture({ source: sourceOf(image), frame: new Rectangle(x, y, width, height) });
    byPath.set(path, texture);
    return texture;
  },

  /** The picture in shades of grey. */
  getGrey(path: string): Texture | undefined {
    const frame = pictures.frame(path);
    if (!frame) return this.get(path);
    let texture = greyTextures.get(path);
    if (!texture) greyTextures.set(path, (texture = makeGrey(frame)));
    return texture;
  },

  /** Next texture that will be drawn soon, for uploading ahead of time. */
  takeUpcoming(): TextureSource | undefined {
    for (const [image, path] of upcoming) {
      upcoming.delete(image);
      // The picture may have been released or replaced since it was queued. Such an entry is
      // dropped and the next one tried.
      if (pictures.frame(path)?.image === image) return sourceOf(image);
    }
    return undefined;
  },
};
