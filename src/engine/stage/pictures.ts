import { reportError } from "../base/reportError.ts";

export interface PictureSize {
  width: number;
  height: number;
}

/** x, y, width, height in pixels. */
type Box = readonly [number, number, number, number];

/** Part of an image that holds several pictures. */
export interface PictureFrame extends PictureSize {
  image: ImageBitmap;
  x: number;
  y: number;
}

/** Pictures that are seen together: only the pages in sight take room on the graphics card. */
export interface AtlasPage {
  /** Where it stands in the atlas's image. */
  box: Box;
  /** Where each picture stands on the page, by its address. */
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

function put(path: string, frame: PictureFrame): void {
  frames.set(path, frame);
  // A picture may be stored smaller than the layouts show it.
  if (!sizes.has(path)) sizes.set(path, { width: frame.width, height: frame.height });
  for (const listener of listeners) listener(path);
}

/** All pictures by their address. Sizes are known from the start, so that layouts can be built before pictures arrive. */
export const pictures = {
  /** Called for each tick in which a picture should be drawn that isn't loaded. */
  onMissing: (_path: string): void => {},
  /** Called for a loaded picture that will be drawn soon. */
  onSoon: (_path: string): void => {},
  /** Whether a whole world needs the graphics card: pictures that nobody sees leave it early then. */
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
    put(path, { image, x: 0, y: 0, width: image.width, height: image.height });
  },

  addPage({ frames }: AtlasPage, image: ImageBitmap): void {
    for (const [path, [x, y, width, height]] of Object.entries(frames)) put(path, { image, x, y, width, height });
  },

  /** Undefined while it isn't loaded. */
  frame(path: string): PictureFrame | undefined {
    return frames.get(path);
  },

  /** All images in use. */
  images(): Set<ImageBitmap> {
    return new Set([...frames.values()].map((frame) => frame.image));
  },

  /** Frees the picture; its size stays known. */
  release(path: string): void {
    if (!frames.delete(path)) return;
    for (const listener of listeners) listener(path);
  },

  /** Tells whenever a picture arrives or goes. */
  watch(listener: (path: string) => void): void {
    listeners.add(listener);
  },
};
