import { ImageSource, Rectangle, Texture } from "pixi.js";
import { reportError } from "../../base/reportError.ts";
import { pictures } from "../pictures.ts";

const sources = new Map<ImageBitmap, ImageSource>();
const byPath = new Map<string, Texture>();
const missing = new Set<string>();
let placeholder: Texture | undefined;

function sourceOf(image: ImageBitmap): ImageSource {
  let source = sources.get(image);
  if (!source) {
    source = new ImageSource({ resource: image, alphaMode: "premultiply-alpha-on-upload" });
    sources.set(image, source);
  }
  return source;
}

/** Stands for a picture that isn't there, so that a designer sees its size. */
function makePlaceholder(): Texture {
  const canvas = document.createElement("canvas");
  canvas.width = canvas.height = 16;
  const context = canvas.getContext("2d")!;
  context.fillStyle = "rgb(70 76 88 / 40%)";
  context.fillRect(0, 0, 16, 16);
  context.strokeStyle = "rgb(160 170 190 / 40%)";
  context.strokeRect(0.5, 0.5, 15, 15);
  return Texture.from(canvas);
}

pictures.watch((path) => {
  byPath.get(path)?.destroy();
  byPath.delete(path);
  if (pictures.frame(path)) return;
  const inUse = pictures.images();
  for (const [image, source] of sources) {
    if (inUse.has(image)) continue;
    source.destroy();
    sources.delete(image);
  }
});

/** The pictures as the graphics card has them. */
export const textures = {
  /** Whether pictures that aren't loaded show as plain frames. */
  showMissing: false,

  get(path: string): Texture | undefined {
    let texture = byPath.get(path);
    if (texture) return texture;
    const frame = pictures.frame(path);
    if (!frame) return this.showMissing ? this.reportMissing(path) : undefined;
    const { image, x, y, width, height } = frame;
    texture = new Texture({ source: sourceOf(image), frame: new Rectangle(x, y, width, height) });
    byPath.set(path, texture);
    return texture;
  },

  reportMissing(path: string): Texture {
    if (!missing.has(path)) {
      missing.add(path);
      reportError("pictures", `${path} isn't loaded`);
    }
    return this.placeholder;
  },

  get placeholder(): Texture {
    return (placeholder ??= makePlaceholder());
  },
};
