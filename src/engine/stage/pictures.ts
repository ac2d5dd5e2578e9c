import { reportError } from "../base/reportError.ts";

export interface PictureSize {
  width: number;
  height: number;
}

/** x, y, width and height in pixels. */
type Box = readonly [number, number, number, number];

/** A picture as a part of an image. */
export interface PictureFrame extends PictureSize {
  image: ImageBitmap;
  x: number;
  y: number;
}

/** Part of an atlas with pictures that are used together. */
export interface AtlasPage {
  /** Position in the atlas's image. */
  box: Box;
  /** Position of each picture on the page, by address. */
  frames: Record<string, Box>;
}

export interface Atlas {
  /** Address of the image. */
  image: string;
  pages: readonly AtlasPage[];
}

const NONE: PictureSize = { width: 0, height: 0 };

const sizes = new Map<string, PictureSize>();
const frames = new Map<string, PictureFrame>();
const reported = new Set<string>();
const listeners = new Set<(path: string) => void>();

function setFrame(path: string, frame: PictureFrame): void {
  frames.set(path, frame);
  // The manifest's size counts, since pictures may be stored smaller.
  if (!sizes.has(path)) sizes.set(path, { width: frame.width, height: frame.height });
  for (const listener of listeners) listener(path);
}

/** Pictures by address. The manifest has their sizes, so that layouts can be built before pictures are loaded. */
export const pictures = {
  /** Called in each frame for a missing picture that should be drawn. */
  onMissing: (_path: string): void => {},
  /** Called for a loaded picture that will be drawn soon. */
  onSoon: (_path: string): void => {},
  /** Whether a 3D match is running, which needs texture memory. */
  besideWorld: false,

  /** `manifest`: width and height by address. */
  setManifest(manifest: Record<string, readonly [number, number]>): void {
    for (const [path, [width, height]] of Object.entries(manifest)) sizes.set(path, { width, height });
  },

  /** Zero for an unknown picture, which is reported once. */
  size(path: string): PictureSize {
    const size = sizes.get(path);
    if (!size && path && !reported.has(path)) {
      reported.add(path);
      reportError("pictures", `unknown picture ${path}`);
    }
    return size ?? NONE;
  },

  addImage(path: string, image: ImageBitmap): void {
    setFrame(path, { image, x: 0, y: 0, width: image.width, height: image.height });
  },

  addPage({ frames }: AtlasPage, image: ImageBitmap): void {
    for (const [path, [x, y, width, height]] of Object.entries(frames)) setFrame(path, { image, x, y, width, height });
  },

  /** Undefined for a picture that isn't loaded. */
  frame(path: string): PictureFrame | undefined {
    return frames.get(path);
  },

  /** All loaded images. */
  images(): Set<ImageBitmap> {
    return new Set([...frames.values()].map((frame) => frame.image));
  },

  /** Releases a picture. Its size remains known. */
  release(path: string): void {
    if (!frames.delete(path)) return;
    for (const listener of listeners) listener(path);
  },

  /** Calls the listener when a picture is loaded or released. */
  watch(listener: (path: string) => void): void {
    listeners.add(listener);
  },
};
